namespace MatchGame;

/// <summary>
/// The show after a won level: turns left over become super elements, and everything special goes off, stars first, until nothing is left.
/// </summary>
public sealed class MagicTimeLogic : BasePartLogic
{
    /// <summary>The show ends when so many times nothing special was left, or after so many blasts of all that is special.</summary>
    private const int QuietPasses = 3, MostRounds = 40;

    /// <summary>Seconds between the first two blasts, how much shorter each further pause is, and the shortest.</summary>
    private const float FirstPause = 0.3f, Hurry = 0.8f, ShortestPause = 0.05f;

    /// <summary>How much faster the whole board gets with each round, and the most.</summary>
    private const float Acceleration = 1.12f, MostSpeed = 3;

    private int quietPassesLeft, roundsLeft;
    private float? usualSpeed;
    private bool _isStopped;

    public void ForceStop() => _isStopped = true;

    /// <summary>The show is over, or goes on unseen: time runs as it did before.</summary>
    public void SlowDown()
    {
        if (usualSpeed is { } speed)
            Time.Scale = speed;
        usualSpeed = null;
    }

    protected override void OnPlay()
    {
        _isStopped = false;
        quietPassesLeft = QuietPasses;
        roundsLeft = MostRounds;
        usualSpeed = Time.Scale;
        Add(new TurnTransformationCommand());
        RunCommands(() =>
        {
            GameControllerBase.Instance.ClearTurns();
            Continue();
        });
    }

    private void Continue()
    {
        if (_isStopped || quietPassesLeft <= 0 || roundsLeft <= 0)
        {
            Complete();
            return;
        }
        GameFieldController board = GameControllerBase.GameFieldController;
        List<CellView> stars = board.FindCells(static cell => cell.HasFreeElement() && cell.Holds(ElementType.StarBonus));
        List<GameElementColor.Color> colors = [.. board.FindCells(static _ => true).Select(MatchColors.Of).Where(static color => color != default).Distinct()];
        if (stars.Count > 0 && colors.Count > 0)
        {
            BeginRound();
            FireStars(stars, colors);
        }
        else if (SuperCells.CalculateSuperCells() is { Count: > 0 } supers)
        {
            BeginRound();
            FireSupers(supers);
        }
        else
        {
            quietPassesLeft--;
            RemoveMatches();
        }
    }

    private void BeginRound()
    {
        roundsLeft--;
        if (usualSpeed is { } speed)
            Time.Scale = MathF.Min(Time.Scale * Acceleration, speed * MostSpeed);
    }

    /// <summary>Each star goes for a colour of its own.</summary>
    private void FireStars(List<CellView> stars, List<GameElementColor.Color> colors)
    {
        foreach (CellView star in stars.Take(colors.Count).ToArray())
            Add(new SwapStarWithColorCommand(star, colors.TakeRandom(), false));
        Add(new FallElementsCommand());
        RunCommands(RemoveMatches);
    }

    /// <summary>One after another, and then faster.</summary>
    private void FireSupers(List<CellView> supers)
    {
        float delay = 0, pause = FirstPause;
        foreach (CellView super in supers)
        {
            Add(new ActivateSuperCommand(super, false, delay));
            delay += pause;
            pause = MathF.Max(pause * Hurry, ShortestPause);
        }
        RunCommands(Fall);
    }

    private void RemoveMatches()
    {
        if (_isStopped)
        {
            Complete();
        }
        else if (Matcher.FindMatch() is { } match)
        {
            bool earnsSuper = match.PatternDescription.m_SuperSellReward != SuperElementType.None;
            Add(new DeleteElementsCommand(match.MatchedCells, isNeedTouch: true, isNeedRunTasks: !earnsSuper));
            if (earnsSuper)
                Add(new CreateSuperByElementsCommand(match, isNeedRunTasks: true, cellForReward: null));
            RunCommands(RemoveMatches);
        }
        else
        {
            Fall(Continue);
        }
    }

    private void Fall() => Fall(RemoveMatches);

    private void Fall(Action then) => ShowChanges(() =>
    {
        Add(new FallElementsCommand());
        RunCommands(then);
    });
}
