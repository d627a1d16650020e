namespace Orlenta.Data;

/// <summary>A yes or no that lasts. A screen file names it as the code does, such as "ChildSetting.Hint".</summary>
public abstract class StoredFlag
{
    /// <summary>As it is stored now: a child's is the current child's.</summary>
    public abstract bool Value { get; set; }

    public static StoredFlag FromText(string name) => StoredKeys.Named<StoredFlag>(name);
}

/// <summary>The tables in which every stored value is declared, once.</summary>
static class StoredKeys
{
    static readonly Type[] tables =
        [typeof(Device), typeof(ChildSetting), typeof(VisibleMode), typeof(ChildPreference), typeof(ChildScore), typeof(FirstHelp)];

    /// <summary>What every child's document holds.</summary>
    public static readonly ChildEntry[] OfChild =
    [
        .. tables.SelectMany(table => table.GetFields()).Select(field => field.GetValue(null)).Select(key => key switch
        {
            ChildFlag flag => flag.Entry,
            ChildNumber number => number.Entry,
            ChildText text => text.Entry,
            _ => null,
        }).OfType<ChildEntry>(),
    ];

    public static T Named<T>(string name) where T : class =>
        name.Split('.') is [var table, var key]
            && Array.Find(tables, type => type.Name == table)?.GetField(key)?.GetValue(null) is T found
                ? found
                : throw new FormatException($"there is no {typeof(T).Name} \"{name}\"{Spelling.Help(name, Names)}");

    static IEnumerable<string> Names => tables.SelectMany(table => table.GetFields().Select(key => $"{table.Name}.{key.Name}"));
}
