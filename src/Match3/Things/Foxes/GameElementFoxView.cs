namespace MatchGame;

/// <summary>A fox on its way to a chest.</summary>
public sealed class GameElementFoxView : GameElementBaseView
{
    /// <summary>Has a trigger for each direction: Right, Left, Up, Down.</summary>
    [Setting] public Animator _moveFoxAnimator = null!;

    public GameElementFox FoxModel => (GameElementFox)ElementModel;

    /// <summary>It has found a chest and stays there.</summary>
    public bool FoxFinished { get; set; }

    /// <summary>Where the fox has just come from; it never turns round.</summary>
    public CellView LastCell { get; set; } = null!;

    /// <summary>How many cells it may still walk.</summary>
    public int StepCount { get; private set; }

    public bool CanWalk => StepCount > 0 && !FoxFinished;

    public void AddStep() => StepCount++;
    public void RemoveStep() => StepCount--;
    public void RemoveSteps() => StepCount = 0;

    public void StartAnimation(string direction) => _moveFoxAnimator.SetTrigger(direction);
}
