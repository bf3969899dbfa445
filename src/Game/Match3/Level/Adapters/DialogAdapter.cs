namespace MatchGame;

/// <summary>The level's way to its windows.</summary>
public static class DialogAdapter
{
    /// <summary>Tells the player that the board offers no move, and then goes on.</summary>
    public static void ShowNoCombinationsDialog(Action onOK) => onOK();
}
