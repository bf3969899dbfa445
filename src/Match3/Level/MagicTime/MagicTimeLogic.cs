namespace MatchGame;

/// <summary>
/// The show after a won level: turns left over become super elements, and everything special goes off, stars first, until nothing is left.
/// </summary>
public sealed class MagicTimeLogic : BasePartLogic
{
    private const int QuietPasses = 3;

    private int passesLeft;
    private bool _isStopped;

    public void ForceStop() => _isStopped = true;

    protected override void OnPlay()
    {
        _isStopped = false;
        passesLeft = QuietPasses;
        Add(new TurnTransformationCommand(true));
        RunCommands(Continue);
    }

    private void Continue()
    {
        if (_isStopped || passesLeft == 0)
        {
            Complete();
            return;
        }
        GameFieldController board = GameControllerBase.GameFieldController;
        List<CellView> stars = board.FindCells(static cell => cell.HasFreeElement() && cell.Holds(ElementType.StarBonus));
        List<GameElementColor.Color> colors = [.. board.FindCells(static _ => true).Select(MatchColors.Of).Where(static color => color != default).Distinct()];
        if (stars.Count > 0 && colors.Count > 0)
            FireStars(stars, colors);
        else if (SuperCells.CalculateSuperCells() is { Count: > 0 } supers)
            FireSupers(supers);
        else
            RemoveMatches();
    }

    /// <summary>Each star goes for a colour of its own.</summary>
    private void FireStars(List<CellView> stars, List<GameElementColor.Color> colors)
    {
        foreach (CellView star in stars.Take(colors.Count).ToArray())
            Add(new SwapStarWithColorCommand(star, colors.TakeRandom(), false));
        Add(new FallElementsCommand(true));
        RunCommands(RemoveMatches);
    }

    private void FireSupers(List<CellView> supers)
    {
        foreach (CellView super in supers)
            Add(new ActivateSuperCommand(super, false));
        RunCommands(Fall);
    }

    private void RemoveMatches()
    {
        if (_isStopped)
        {
            Complete();
        }
        else if (passesLeft > 0 && Matcher.FindMatch() is { } match)
        {
            bool earnsSuper = match.PatternDescription.m_SuperSellReward != SuperElementType.None;
            Add(new DeleteElementsCommand(match.MatchedCells, isNeedTouch: true, isNeedRunTasks: !earnsSuper));
            if (earnsSuper)
                Add(new CreateSuperByElementsCommand(match, isNeedRunTasks: true, cellForReward: null));
            RunCommands(RemoveMatches);
        }
        else
        {
            passesLeft--;
            ShowChanges(() =>
            {
                Add(new FallElementsCommand(true));
                RunCommands(Continue);
            });
        }
    }

    private void Fall() => ShowChanges(() =>
    {
        Add(new FallElementsCommand(true));
        RunCommands(RemoveMatches);
    });
}
