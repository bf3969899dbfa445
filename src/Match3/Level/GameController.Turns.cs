namespace MatchGame;

/// <summary>The level's turns: granted, won, bought and made.</summary>
public sealed partial class GameController
{
    private SecureInt m_turns = 0, m_currentTurn = 0, m_bonusTurn = 0;
    private int _turnLeftView;

    /// <summary>Hears the turns left as the player sees them, whenever they change; below zero while he spends some that he has just won and that still fly.</summary>
    public Action<int>? OnTurnAction { get; set; }

    /// <summary>Turns made; 0 before the first.</summary>
    public int CurrentTurn => m_currentTurn;

    public int TurnsLeftLogic => Math.Max(0, m_turns + m_bonusTurn - m_currentTurn);
    public bool IsTurnFinish => TurnsLeftLogic == 0;
    public bool IsZeroTurn => m_currentTurn == 0;

    /// <summary>The turns left as the player sees them: won turns count when they have landed in the counter.</summary>
    public int TurnLeftView
    {
        get => _turnLeftView;
        set
        {
            _turnLeftView = value;
            OnTurnAction?.Invoke(value);
        }
    }

    public void SetupLevelTurns(int turns)
    {
        m_turns = turns;
        m_currentTurn = m_bonusTurn = 0;
        _turnLeftView = TurnsLeftLogic;
    }

    /// <summary>The player has made a turn. The first one costs a life, which a win gives back.</summary>
    public void MakeTurn()
    {
        State = GameState.Playing;
        hasMoved = true;
        if (IsZeroTurn)
            SaveDataAtapter.Player.SaveTogether(() =>
            {
                IntroductoryBonusesController.SaveBonusSettings();
                hasTakenLife = SaveDataAtapter.ChangeGameLife(1);
            });
        TransformTurn();
    }

    /// <summary>A turn is gone: made, or turned into a super element at the end.</summary>
    public void TransformTurn()
    {
        m_currentTurn = m_currentTurn + 1;
        TurnLeftView--;
    }

    public void ClearTurns()
    {
        m_currentTurn = m_turns + m_bonusTurn;
        _turnLeftView = 0;
        OnTurnAction?.Invoke(TurnsLeftLogic);
    }

    /// <summary>
    /// The board offers no move, and nothing can give it one: the level is lost, and more turns would be of no use.
    /// That isn't the player's fault, so it costs as little as a level in which he has made no move.
    /// </summary>
    public void LoseDeadBoard()
    {
        hasMoved = false;
        GiveLifeBack();
        ClearTurns();
    }

    /// <summary>Turns were won on the board; they are still on their way to the counter.</summary>
    public void AddBonusLogicTurn(int count) => m_bonusTurn = m_bonusTurn + count;

    /// <summary>The player goes on after the last turn.</summary>
    public void BuyTurns(int buyTurns)
    {
        m_turns = m_turns + buyTurns;
        State = GameState.Playing;
        TurnLeftView = TurnsLeftLogic;
        TestAdapter.OnBuyTurnsAction?.Invoke(buyTurns);
    }
}
