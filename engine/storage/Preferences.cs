/*
 * Answers reads from memory and hands a copy of all values to the DataFolder after each real
 * change. The constructor loads them through Recover, or starts empty. While the file can't be
 * read, the folder drops writes, so changes are also noted apart, and ReadAgain replays them over
 * what it then loads.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orlenta.Engine;

/// <summary>Numbers and texts by key that belong to the device. Every change is saved at once.</summary>
public sealed class Preferences
{
    const string FileName = "preferences.json";

    static readonly JsonSerializerOptions indented = new() { WriteIndented = true };

    readonly DataFolder files;

    // What was set while the file couldn't be read, and null for what was deleted.
    readonly Dictionary<string, JsonValue?> setMeanwhile = [];
    Dictionary<string, JsonValue?> values;

    public Preferences(DataFolder files)
    {
        this.files = files;
        values = Read();
    }

    public bool Has(string key) => values.ContainsKey(key);

    public int GetInt(string key, int otherwise = 0) => Get(key, otherwise);
    public string GetString(string key, string otherwise = "") => Get(key, otherwise);

    public void SetInt(string key, int value) => Set(key, JsonValue.Create(value));
    public void SetString(string key, string value) => Set(key, JsonValue.Create(value));

    public void Delete(string key) => Set(key, null);

    /// <summary>
    /// A text asked for as a number gives the fallback, not an error.
    /// </summary>
    T Get<T>(string key, T otherwise) =>
        values.GetValueOrDefault(key) is { } stored && stored.TryGetValue(out T? value) ? value : otherwise;

    void Set(string key, JsonValue? value)
    {
        // Noted before the check for a change: deleting "a" from empty values alters nothing here,
        // yet must later remove it from what the file holds.
        if (files.IsUnread(FileName)) setMeanwhile[key] = value;
        if (value == null ? !values.Remove(key) : JsonNode.DeepEquals(values.GetValueOrDefault(key), value)) return;
        if (value != null) values[key] = value;
        files.Write(FileName, Copy);
    }

    Dictionary<string, JsonValue?> Read() => files.Recover(FileName, Parse, ReadAgain) ?? [];

    void ReadAgain()
    {
        values = Read();
        foreach (var (key, value) in setMeanwhile.ToArray()) Set(key, value);
    }

    Func<byte[]> Copy()
    {
        // Taken now, because the returned function may run on another thread while values changes.
        var copy = values.ToArray();
        return () => JsonSerializer.SerializeToUtf8Bytes(new Dictionary<string, JsonValue?>(copy), indented);
    }

    static Dictionary<string, JsonValue?>? Parse(string text)
    {
        // Null makes Recover set this version aside and go on to the twin; empty text ends so too.
        try { return JsonSerializer.Deserialize<Dictionary<string, JsonValue?>>(text); }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException) { return null; }
    }
}
