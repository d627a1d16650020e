namespace Orlenta.Data;

/// <param name="name">How it is spelled in the preferences.</param>
public sealed class DeviceFlag(string name, bool first = false) : StoredFlag
{
    public override bool Value
    {
        get => World.Current.Preferences.GetInt(name, first ? 1 : 0) == 1;
        set => World.Current.Preferences.SetInt(name, value ? 1 : 0);
    }

    public static new DeviceFlag FromText(string name) => StoredKeys.Named<DeviceFlag>(name);
}

/// <inheritdoc cref="DeviceFlag"/>
public sealed class DeviceNumber(string name, int first = 0)
{
    public int Value
    {
        get => World.Current.Preferences.GetInt(name, first);
        set => World.Current.Preferences.SetInt(name, value);
    }

    /// <summary>For a value that each reader begins at another number.</summary>
    public int Or(int first) => World.Current.Preferences.GetInt(name, first);
}

/// <inheritdoc cref="DeviceFlag"/>
public sealed class DeviceText(string name, string first = "")
{
    public string Value
    {
        get => World.Current.Preferences.GetString(name, first);
        set => World.Current.Preferences.SetString(name, value);
    }
}
