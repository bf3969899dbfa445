using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quarrowfall.Player.Store;

/// <summary>Reads the name of a product's picture. Downloaded descriptions may name anything, but only pictures of the shop are shown.</summary>
internal sealed class ShopPicture : JsonConverter<string>
{
    public const string Default = "store/default";

    public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        ConfigReader.ReadPart<Table>(ref reader, options)?.Text("name") is { } name && PlainName.Is(name) && Resources.Has<Sprite>($"store/{name}") ? $"store/{name}" : Default;

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => throw new NotSupportedException();
}
