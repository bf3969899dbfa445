namespace Quarrowfall.Engine.Text;

/// <summary>
/// Tags in a label's text: &lt;color=red&gt; or &lt;color=#ffcc00&gt;, &lt;size=30&gt;, &lt;b&gt;, &lt;material=heading&gt; (the outline of a text style),
/// each ended by its closing tag in any order, &lt;sprite=0&gt; for a picture in the line, and [ffcc00] to [-] for a colour.
/// What isn't a whole and known tag is shown as it stands.
/// </summary>
public static class RichText
{
    /// <summary>Stands behind a bracket that opens no tag; it is never shown.</summary>
    internal const char Guard = '\u2060';

    /// <summary>Makes a player's text safe to stand inside a text with tags: it shows letter for letter.</summary>
    public static string Escape(string text) => text.Replace("<", "<" + Guard).Replace("[", "[" + Guard);
}
