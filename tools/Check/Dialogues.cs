using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Text;
using Quests;

namespace Quarrowfall.Check;

internal static class Dialogues
{
    /// <summary>Whoever speaks has a portrait, but for a narrator, and his words are there, and so are the terms beside them.</summary>
    /// <param name="file">The configuration that holds it all, below a line with a certain name.</param>
    public static IEnumerable<string> FindFaults(ResourceFiles files, string file, string below, IEnumerable<DialogMessage> lines, IEnumerable<string> terms)
    {
        foreach (DialogMessage line in lines)
        {
            if (line.Character != CitizenName.None && !Resources.Has<Sprite>($"Characters/{line.Character}"))
                yield return $"{files.PlaceOf(file, line.Message, below)}: {line.Character} has no portrait";
            if (!Localization.Has(line.Message))
                yield return $"{files.PlaceOf(file, line.Message, below)}: there is no text for \"{line.Message}\"";
        }
        foreach (string term in terms)
            if (!Localization.Has(term))
                yield return $"{files.PlaceOf(file, term, below)}: there is no text for \"{term}\"";
    }
}
