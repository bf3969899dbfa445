namespace MatchGame;

/// <summary>The level's way to what the player owns.</summary>
public static class SaveDataAtapter
{
    /// <summary>The player of the scene. A level that is only tried, or runs by itself, has one for trial.</summary>
    public static ILevelPlayer Player
    {
        get
        {
            ILevelPlayer? known = Remembered<ILevelPlayer>.Value;
            return Entity.Exists(known) ? known! : Remembered<ILevelPlayer>.Value = World.Current.Find<ILevelPlayer>() ?? new TrialPlayer();
        }
    }

    /// <summary>A level begins, or the town is back. What is only tried neither costs the player anything nor brings him anything.</summary>
    public static void ChoosePlayer(bool isTrial) => Remembered<ILevelPlayer>.Value = isTrial ? new TrialPlayer() : null;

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
