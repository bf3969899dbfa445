using System.Text.Json;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Town.Tests.Start;

public sealed class NoticesTests
{
    /// <summary>Whoever is given the game is told whose work it is made with.</summary>
    [Fact]
    public void EveryPackageOfTheGameIsNamedInItsNotices()
    {
        using JsonDocument made = JsonDocument.Parse(File.ReadAllText(Path.ChangeExtension(typeof(NoticesTests).Assembly.Location, ".deps.json")));
        Dictionary<string, JsonElement> libraries = made.RootElement.GetProperty("targets").EnumerateObject().Single().Value.EnumerateObject()
            .ToDictionary(static library => library.Name.Split('/')[0], static library => library.Value);
        HashSet<string> needed = [];
        Need("Quarrowfall.Town");
        Assert.Contains("SkiaSharp", needed);

        string notices = File.ReadAllText(Path.Combine(FolderSource.FindBuiltIn(), "../src/Desktop/Packaging/NOTICES.txt"));
        HashSet<string> named = [.. notices.Split([' ', ',', '\n'])];
        Assert.Equal([], needed.Where(static library => !library.StartsWith("Quarrowfall.")).Except(named));

        void Need(string library)
        {
            if (needed.Add(library) && libraries[library].TryGetProperty("dependencies", out JsonElement others))
                foreach (JsonProperty other in others.EnumerateObject())
                    Need(other.Name);
        }
    }
}
