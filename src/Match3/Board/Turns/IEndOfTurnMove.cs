namespace MatchGame;

/// <summary>Something on the board that moves by itself when a turn has come to rest. Afterwards the board is searched for matches again.</summary>
public interface IEndOfTurnMove
{
    bool CanMove { get; }

    void Move(Action onComplete);
}
