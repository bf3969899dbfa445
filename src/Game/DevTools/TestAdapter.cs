/// <summary>Tells whoever records, replays or tests levels what happens on the board.</summary>
public static class TestAdapter
{
    /// <summary>A level was found; its source's path.</summary>
    public static Action<string>? OnLevelLoadAction { get; set; }

    /// <summary>The player has moved: the two cells, or the super element that was tapped and no second cell.</summary>
    public static Action<MatchGame.CellView, MatchGame.CellView?>? OnTurnStartAction { get; set; }

    public static Action? OnTurnFinishAction { get; set; }

    /// <summary>The three chosen boosters come onto the board.</summary>
    public static Action<bool[]>? OnActivateStartBonusAction { get; set; }

    public static Action<bool, bool>? OnActivateAdditionalStepsBonusAction { get; set; }
    public static Action? OnLevelCompliteAction { get; set; }
    public static Action? OnLevelFinishAction { get; set; }
}
