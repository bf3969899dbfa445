/// <summary>Tells whoever records, replays or tests levels what happens on the board.</summary>
public static class TestAdapter
{
    private static (bool First, bool Second, bool Third)? startBonuses;

    /// <summary>A level was found; its source's path.</summary>
    public static Action<string>? OnLevelLoadAction { get; set; }

    /// <summary>The level stands on the board, but hasn't begun. Forgotten after its call.</summary>
    public static Action? OnLevelInitAction { get; set; }

    /// <summary>The level has begun, with the chosen boosters on its board.</summary>
    public static Action? OnStartGameAction { get; set; }

    /// <summary>The player has moved: the two cells, or the super element that was tapped and no second cell.</summary>
    public static Action<MatchGame.CellView, MatchGame.CellView?>? OnTurnStartAction { get; set; }

    public static Action? OnTurnFinishAction { get; set; }

    /// <summary>The hammer strikes.</summary>
    public static Action<MatchGame.CellView>? OnBombActiviateAction { get; set; }

    /// <summary>The exchange booster changes two elements.</summary>
    public static Action<MatchGame.CellView, MatchGame.CellView>? OnExchangeAction { get; set; }

    /// <summary>The three chosen boosters come onto the board; not called when none was chosen.</summary>
    public static Action<bool[]>? OnActivateStartBonusAction { get; set; }

    public static Action<int>? OnBuyTurnsAction { get; set; }
    public static Action<bool, bool>? OnActivateAdditionalStepsBonusAction { get; set; }
    public static Action? OnLevelCompliteAction { get; set; }
    public static Action? OnLevelFinishAction { get; set; }

    public static void OnLevelInit()
    {
        Action? action = OnLevelInitAction;
        OnLevelInitAction = null;
        action?.Invoke();
    }

    /// <summary>Chooses the boosters of the next level in the player's place.</summary>
    public static void SetupBonuses(bool firstBonus, bool secondBonus, bool thirdBonus) => startBonuses = (firstBonus, secondBonus, thirdBonus);

    /// <summary>Hands that choice over, once, when the next level begins.</summary>
    public static void StarBonusInit()
    {
        if (startBonuses is not var (first, second, third))
            return;
        startBonuses = null;
        MatchGame.GameControllerBase.IntroductoryBonusesController.SetBonuses(first, second, third);
    }
}
