namespace Quarrowfall.Town.Server;

/// <summary>The player has decided between this device's town and another of his. The one that makes way is kept as a snapshot; a disk that takes nothing leaves him both.</summary>
internal static class TwoTowns
{
    /// <summary>Goes on with the other one. Behind a covered screen only.</summary>
    /// <returns>False when nothing has changed.</returns>
    public static bool Take(Table other, string snapshot) => Tell(State.Replace(other, FreeName(snapshot)));

    /// <summary>Goes on with this device's.</summary>
    /// <inheritdoc cref="Take" path="/returns"/>
    public static bool Leave(Table other, string snapshot) => Tell(Snapshots.Save(FreeName(snapshot), other));

    /// <summary>A town that made way before is kept, too.</summary>
    private static string FreeName(string snapshot) => SafeFile.FreeName(snapshot, Snapshots.Names.Contains);

    private static bool Tell(bool isSaved)
    {
        if (!isSaved)
            MessageBox.Show(new("error_title", "both_games_stay") { Answers = [new("okey")] });
        return isSaved;
    }
}
