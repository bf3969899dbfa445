/// <summary>Tells whoever records, replays or tests levels what happens on the board.</summary>
public sealed class TestAdapter
{
    private Action<string>? levelLoad;
    private Action? levelInit, startGame, turnFinish, levelComplite, levelFinish;
    private Action<MatchGame.CellView, MatchGame.CellView?>? turnStart;
    private Action<MatchGame.CellView>? bombActiviate;
    private Action<MatchGame.CellView, MatchGame.CellView>? exchange;
    private Action<bool[]>? activateStartBonus;
    private Action<int>? buyTurns;
    private Action<bool, bool>? activateAdditionalStepsBonus;
    private (bool First, bool Second, bool Third)? startBonuses;

    private static TestAdapter Now => World.Current.Part<TestAdapter>();

    /// <summary>A level was found; its source's path.</summary>
    public static Action<string>? OnLevelLoadAction { get => Now.levelLoad; set => Now.levelLoad = value; }

    /// <summary>The level stands on the board, but hasn't begun. Forgotten after its call.</summary>
    public static Action? OnLevelInitAction { get => Now.levelInit; set => Now.levelInit = value; }

    /// <summary>The level has begun, with the chosen boosters on its board.</summary>
    public static Action? OnStartGameAction { get => Now.startGame; set => Now.startGame = value; }

    /// <summary>The player has moved: the two cells, or the super element that was tapped and no second cell.</summary>
    public static Action<MatchGame.CellView, MatchGame.CellView?>? OnTurnStartAction { get => Now.turnStart; set => Now.turnStart = value; }

    public static Action? OnTurnFinishAction { get => Now.turnFinish; set => Now.turnFinish = value; }

    /// <summary>The hammer strikes.</summary>
    public static Action<MatchGame.CellView>? OnBombActiviateAction { get => Now.bombActiviate; set => Now.bombActiviate = value; }

    /// <summary>The exchange booster changes two elements.</summary>
    public static Action<MatchGame.CellView, MatchGame.CellView>? OnExchangeAction { get => Now.exchange; set => Now.exchange = value; }

    /// <summary>The three chosen boosters come onto the board; not called when none was chosen.</summary>
    public static Action<bool[]>? OnActivateStartBonusAction { get => Now.activateStartBonus; set => Now.activateStartBonus = value; }

    public static Action<int>? OnBuyTurnsAction { get => Now.buyTurns; set => Now.buyTurns = value; }
    public static Action<bool, bool>? OnActivateAdditionalStepsBonusAction { get => Now.activateAdditionalStepsBonus; set => Now.activateAdditionalStepsBonus = value; }
    public static Action? OnLevelCompliteAction { get => Now.levelComplite; set => Now.levelComplite = value; }
    public static Action? OnLevelFinishAction { get => Now.levelFinish; set => Now.levelFinish = value; }

    public static void OnLevelInit()
    {
        Action? action = OnLevelInitAction;
        OnLevelInitAction = null;
        action?.Invoke();
    }

    /// <summary>Chooses the boosters of the next level in the player's place.</summary>
    public static void SetupBonuses(bool firstBonus, bool secondBonus, bool thirdBonus) => Now.startBonuses = (firstBonus, secondBonus, thirdBonus);

    /// <summary>Hands that choice over, once, when the next level begins.</summary>
    public static void StarBonusInit()
    {
        if (Now.startBonuses is not var (first, second, third))
            return;
        Now.startBonuses = null;
        MatchGame.GameControllerBase.IntroductoryBonusesController.SetBonuses(first, second, third);
    }
}
