namespace MatchGame;

/// <summary>The level's way to what the player owns.</summary>
public static class SaveDataAtapter
{
    public static ILevelPlayer Player { get; set; } = new TrialPlayer();

    public static int GetGameLife() => Player.Lives;

    /// <summary>Takes lives, or gives them back with a negative number. Answers false when lives don't count at the moment.</summary>
    public static bool ChangeGameLife(int minusValue)
    {
        if (Player.HasUnlimitedLives)
            return false;
        Player.Lives -= minusValue;
        return true;
    }
}
