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

    private int quietPassesLeft, roundsLeft;
    private bool _isStopped;

    public void ForceStop() => _isStopped = true;

    protected override void OnPlay()
    {
        _isStopped = false;
        quietPassesLeft = QuietPasses;
        roundsLeft = MostRounds;
        Add(new TurnTransformationCommand(true));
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
            roundsLeft--;
            FireStars(stars, colors);
        }
        else if (SuperCells.CalculateSuperCells() is { Count: > 0 } supers)
        {
            roundsLeft--;
            FireSupers(supers);
        }
        else
        {
            quietPassesLeft--;
            RemoveMatches();
        }
    }

    /// <summary>Each star goes for a colour of its own.</summary>
    private void FireStars(List<CellView> stars, List<GameElementColor.Color> colors)
    {
        foreach (CellView star in stars.Take(colors.Count).ToArray())
            Add(new SwapStarWithColorCommand(star, colors.TakeRandom(), false));
        Add(new FallElementsCommand(true));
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
        Add(new FallElementsCommand(true));
        RunCommands(then);
    });
}
