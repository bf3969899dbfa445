namespace Quarrowfall.Town.Ui.Settings;

/// <summary>A button for each language that the game speaks wholly. They share a row, and get narrower when there are many.</summary>
public sealed class SettingsLanguages : Component
{
    [Setting] private SettingsLanguage m_language = null!;

    protected override void OnCreated()
    {
        GridGroup row = Get<GridGroup>()!;
        float share = (Node.Rect!.Width + row.Spacing.X) / Localization.Languages.Count - row.Spacing.X;
        row.CellSize = row.CellSize with { X = Math.Min(row.CellSize.X, share) };
        foreach (string language in Localization.Languages)
            m_language.Object.Clone(Node).Get<SettingsLanguage>()!.Show(language);
    }
}
