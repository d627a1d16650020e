using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orlenta.Engine;

/// <summary>Numbers and texts by key that belong to the device. Every change is saved at once.</summary>
public sealed class Preferences(DataFolder files)
{
    const string FileName = "preferences.json";

    static readonly JsonSerializerOptions indented = new() { WriteIndented = true };

    readonly Dictionary<string, JsonValue?> values = files.Recover(FileName, Parse) ?? [];

    public bool Has(string key) => values.ContainsKey(key);

    public int GetInt(string key, int otherwise = 0) => Get(key, otherwise);
    public string GetString(string key, string otherwise = "") => Get(key, otherwise);

    public void SetInt(string key, int value) => Set(key, JsonValue.Create(value));
    public void SetString(string key, string value) => Set(key, JsonValue.Create(value));

    public void Delete(string key)
    {
        if (values.Remove(key)) Save();
    }

    T Get<T>(string key, T otherwise) =>
        values.GetValueOrDefault(key) is { } stored && stored.TryGetValue(out T? value) ? value : otherwise;

    void Set(string key, JsonValue value)
    {
        if (JsonNode.DeepEquals(values.GetValueOrDefault(key), value)) return;
        values[key] = value;
        Save();
    }

    void Save() => files.Write(FileName, JsonSerializer.Serialize(values, indented));

    static Dictionary<string, JsonValue?>? Parse(string text)
    {
        try { return JsonSerializer.Deserialize<Dictionary<string, JsonValue?>>(text); }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException) { return null; }
    }
}
