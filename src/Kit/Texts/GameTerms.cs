using Quarrowfall.Engine.Text;

namespace Quarrowfall.Kit.Texts;

/// <summary>Names whose terms are made from the ids of what they name.</summary>
public static class GameTerms
{
    /// <summary>"IV", with which the translation of a rank's name begins.</summary>
    public static string GetPrestigeRankRomanNumber(int rank) =>
        Localization.Translate($"leaderboards_prestige_category{rank}").Split(' ')[0];

    /// <summary>Where a quest takes place: its id is the location's and, from the first "q" on, the quest's own.</summary>
    public static string GetQuestLocationName(string questId) => Localization.Translate($"{questId.Split('q')[0]}_name");

    /// <summary>Whether a quest belongs to the finisher event.</summary>
    public static bool IsQuestFinisher(string questName) => questName.StartsWith("fin", StringComparison.Ordinal);
}
