/*
 * Turns the XML of a screen file into scene objects with components and settings, in passes that
 * must keep their order. Fill walks the elements, takes in used files first, sets plain values at
 * once and collects references in links. Build then follows those links, when every object exists,
 * and only after that checks for needed settings, which a link may have filled. Sketch stops after
 * Fill, and ReadAhead builds nothing but loads the files and assets that a screen names. One
 * instance serves one build, since its lists and its stack of open files are never cleared.
 */
using System.Xml.Linq;

namespace Orlenta.Engine;

/// <summary>Builds the objects of a screen file, not yet awake. The format is told in docs/engine.md.</summary>
sealed class SceneFile(World world)
{
    static readonly XElement noEffect = new("Object", new XElement(nameof(Effect)));

    // What waits until every object of the file stands.
    readonly List<(XObject Where, Action<SceneLinks> Make)> links = [];

    // Components and records, with the last place that names each: a used file may leave settings to its user.
    readonly Dictionary<object, XElement> made = new(ReferenceEqualityComparer.Instance);

    // What is only likely to be a slip.
    readonly List<FileFault> doubts = [];

    readonly List<SceneObject> roots = [];

    // The files that are being read, each used by the one below it.
    readonly Stack<XElement> open = [];

    public static List<SceneObject> Build(World world, string path, SceneObject? parent)
    {
        var file = new SceneFile(world);
        file.Fill(path);
        foreach (var doubt in file.doubts) Log.Warning(doubt.Message);
        var links = new SceneLinks(world, file.roots, parent);
        // Links run in the order they were met. Those of a used file come before its user's, so
        // the user's value is the one that stays.
        foreach (var (where, make) in file.links) FileFault.Guard(where, () => make(links));
        foreach (var (owner, where) in file.made)
        {
            if (Unset(owner) is { } setting) throw new FileFault(where, $"{owner.GetType().Name} needs its \"{setting.Name}\"");
            if (owner is not Component component) continue;
            // Component.Refresh needs this place to blame a later NotFound on the file, so it is
            // set before anything wakes.
            component.WrittenAt = where;
            // Without a file or a thing beside it, one part of a screen may fail, but the others work.
            if (component.Missing is { } missing) world.Fault(new FileFault(where, $"{owner.GetType().Name} needs {missing}"));
            if (component.Doubt is { } doubt) Log.Warning(new FileFault(where, doubt).Message);
        }
        return file.roots;
    }

    /// <summary>The objects as they will look, but without the references that make them work.</summary>
    public static List<SceneObject> Sketch(World world, string path)
    {
        var file = new SceneFile(world);
        file.Fill(path);
        return file.roots;
    }

    public static void ReadAhead(Assets assets, string path) => ReadAhead(assets, path, []);

    static void ReadAhead(Assets assets, string path, HashSet<XElement> done)
    {
        var top = Read(assets, path);
        // Ends circles as well as repeats. Elements compare by reference, so this relies on Load
        // giving the same element for the same file.
        if (!done.Add(top)) return;
        foreach (var attribute in top.DescendantsAndSelf().Attributes())
        {
            // Which setting takes which asset isn't known here, so each part of a value is tried
            // both as a picture and as a clip.
            if (attribute.Name == "use") ReadAhead(assets, attribute.Value, done);
            else if (attribute.Name == "role") Cast.Of(assets).ReadAhead(attribute.Value);
            else foreach (var item in attribute.Value.Split(',', StringSplitOptions.TrimEntries))
            {
                (assets.Picture(item) as SvgPicture)?.ReadAhead();
                _ = assets.Clip(item)?.Length;
            }
        }
    }

    static XElement Read(Assets assets, string path) =>
        assets.Load(path, Load, ".xml")
        ?? throw assets.Lacks("screen file", path, ".xml");

    static XElement Load(string file)
    {
        var top = XmlFile.Load(file);
        if (top.DescendantNodes().OfType<XText>().FirstOrDefault() is { } loose)
            throw new FileFault(loose.Parent!, $"\"{loose.Value.Trim()}\" would show nowhere; a <Text> has its words as value");
        // In a scene each element at the top has to be an object; in any other file the top itself
        // has to be one.
        if ((top.Name == "Scene" ? top.Elements() : [top]).FirstOrDefault(root => root.Name != "Object") is { } other)
            throw new FileFault(other, $"<{other.Name}> can't stand alone, only in an <Object>");
        return top;
    }

    // A damaged effect is left out like a damaged picture: nothing that it goes with may end for it.
    XElement Read(string path)
    {
        try { return Read(world.Resources, path); }
        catch (Exception fault) when (path.StartsWith(Effects.Folder, StringComparison.Ordinal) && world.Forgives(fault))
        {
            return noEffect;
        }
    }

    void Fill(string path)
    {
        var top = Read(path);
        // It is not popped, so a used file that leads back to the screen itself is noticed too.
        open.Push(top);
        foreach (var element in top.Name == "Scene" ? top.Elements().Where(root => !IsKept(root)) : [top])
        {
            var root = new SceneObject(world, "");
            roots.Add(root);
            Fill(element, new Origin(root, root));
        }
    }

    // Two scenes may share a root: whichever comes first brings it.
    bool IsKept(XElement root) => (string?)root.Attribute("keep") == "true"
        && world.RootList.Exists(known => known.Keep && known.Name == (string?)root.Attribute("name"));

    void Fill(XElement element, Origin origin)
    {
        var thing = origin.Object;
        // The used file goes first so that the element's own attributes overwrite it: a used size
        // of 100, 50 gives way to a written 200, 50.
        if (element.Attribute("use") is { } use) FileFault.Guard(use, () => Use(use.Value, thing));
        Placement.Apply(thing, element);

        // Naming again what a used file brought changes it, instead of making a second one.
        var (usedChildren, usedComponents) = (thing.Children.ToList(), thing.Components.ToList());
        // Both lists were copied before this loop, so only what the used file brought is matched.
        // Two new objects of one name in the same element stay two.
        foreach (var inner in element.Elements())
        {
            if (inner.Name == "Object") Fill(inner, origin with { Object = Child(inner, thing, usedChildren) });
            else FileFault.Guard(inner, () => Give(Component(inner, thing, usedComponents), inner, origin));
        }
        // It has to follow the loop, which gives the image its picture. A 64 by 32 picture makes
        // the size 64, 32, but with the anchor "fill" the two anchors differ and the size stays
        // zero.
        if (thing.Get<Image>() is { Picture: { } picture } && thing.AnchorMin == thing.AnchorMax && thing.SizeDelta == default)
            thing.SizeDelta = picture.Size;
    }

    void Use(string path, SceneObject thing)
    {
        var top = Read(path);
        if (top.Name == "Scene") throw new FormatException($"\"{path}\" is a scene; only an object can be used");
        // Only files still open count: a used by b used by a is refused, while the same file used
        // twice side by side passes, since each use is popped.
        if (open.Contains(top)) throw new FormatException($"\"{path}\" would lie inside itself without end");
        open.Push(top);
        Fill(top, new Origin(thing, thing));
        open.Pop();
    }

    SceneObject Child(XElement element, SceneObject parent, List<SceneObject> used)
    {
        // An exact match changes the used child; a near miss makes a new one and a warning. "Item"
        // beside "Items" gives none, as both are the same without the final s.
        var name = (string?)element.Attribute("name") ?? "";
        if (used.Find(child => child.Name == name) is { } changed) return changed;
        // One and many of a thing may well lie side by side.
        if (used.Find(child => Spelling.IsAlmost(name, child.Name) && name.TrimEnd('s') != child.Name.TrimEnd('s')) is { } almost)
            doubts.Add(new FileFault(element, $"\"{name}\" is new beside \"{almost.Name}\" of the used file; was that one meant?"));
        var child = new SceneObject(world, "");
        child.Attach(parent);
        return child;
    }

    static Component Component(XElement element, SceneObject thing, List<Component> used)
    {
        var type = ComponentTypes.Named(element.Name.LocalName)
            ?? throw new FormatException($"there is no component {element.Name}" + (ComponentTypes.IsHidden(element.Name.LocalName)
                ? "; its class has to be public" : Spelling.Help(element.Name.LocalName, ComponentTypes.Names.Prepend("Object"))));
        // Only the exact class matches, so a subclass of a used component is added beside it.
        return used.Find(component => component.GetType() == type) ?? thing.Add((Component)Activator.CreateInstance(type)!);
    }

    /// <summary>
    /// A plain value type is never null, so only settings that can hold null are found here.
    /// </summary>
    internal static Setting? Unset(object owner) =>
        Array.Find(Setting.Of(owner.GetType()), setting => setting.IsNeeded && setting.Get(owner) is null);

    object Give(object owner, XElement element, Origin origin)
    {
        made[owner] = element;
        foreach (var attribute in element.Attributes())
            FileFault.Guard(attribute, () => Give(owner, attribute, origin));
        foreach (var group in element.Elements().GroupBy(inner => inner.Name.LocalName))
        {
            var setting = SettingOf(owner, group.Key, group.First());
            if (!IsRecord(setting.ItemType ?? setting.Type))
                throw new FileFault(group.First(), $"{owner.GetType().Name} takes \"{group.Key}\" as an attribute");
            if (setting.ItemType == null && group.Skip(1).FirstOrDefault() is { } second)
                throw new FileFault(second, $"{owner.GetType().Name} takes only one <{group.Key}>");
            // Nothing is made yet: the records come into being as SetItems or Single goes through
            // the sequence, and a second pass would make new ones.
            var items = group.Select(inner => Give(Activator.CreateInstance(setting.ItemType ?? setting.Type)!, inner, origin));
            if (setting.ItemType != null) setting.SetItems(owner, items);
            else setting.Set(owner, items.Single());
        }
        return owner;
    }

    void Give(object owner, XAttribute attribute, Origin origin)
    {
        var setting = SettingOf(owner, attribute.Name.LocalName, attribute);
        var type = setting.ItemType ?? setting.Type;
        // A reference may lead to an object further down the file, so it waits for Build; other
        // values are read now.
        if (SceneLinks.LeadTo(type)) links.Add((attribute, links => Set(text => links.Follow(text, type, origin))));
        else Set(text => Values.Read(type, text));

        void Set(Func<string, object?> read)
        {
            // The place holds only while this value is read and is cleared even after a failure.
            // Deferred links come through here too and set it again.
            world.ReadsAt = attribute;
            try
            {
                // A list takes its items from the split text and hands them over in one call. The
                // case below it can set null, but only for reference types other than string; the
                // rest goes through the reader.
                if (setting.ItemType != null) setting.SetItems(owner, Values.Items(type, attribute.Value).Select(read));
                else if (attribute.Value == "" && !type.IsValueType && type != typeof(string)) setting.Set(owner, null);
                else setting.Set(owner, read(attribute.Value));
            }
            finally { world.ReadsAt = null; }
        }
    }

    // What is written as an element, with settings of its own.
    static bool IsRecord(Type type) => type.GetConstructor([]) != null && !type.IsAssignableTo(typeof(Living));

    static Setting SettingOf(object owner, string name, XObject where) =>
        Setting.Named(owner.GetType(), name) ?? throw new FileFault(where, $"{owner.GetType().Name} has no setting \"{name}\""
            + (Setting.Closed(owner.GetType(), name) is { } closed ? $"; {closed} has to be a public property, with a public set"
                : Spelling.Help(name, Setting.Of(owner.GetType()).Select(setting => setting.Name))));
}
