using System.Text.Json.Serialization;

namespace Quarrowfall.Engine.Hosting;

/// <summary>How preferences become JSON, worked out beforehand: the window's place is among them, and nothing can be seen before it is known.</summary>
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(IEnumerable<KeyValuePair<string, string>>))]
internal sealed partial class PreferencesJson : JsonSerializerContext;
