using static MatchGame.BoardSteps;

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

    private readonly float usualSpeed = Time.Scale;
    private bool _isStopped;

    /// <summary>The show goes on unseen, with no further blasts, and time runs as it did before.</summary>
    public void ForceStop()
    {
        _isStopped = true;
        Time.Scale = usualSpeed;
    }

    public override IEnumerator<Wait> Play()
    {
        try
        {
            yield return Commands(new TurnTransformationCommand());
            GameControllerBase.Instance.ClearTurns();
            for (int rounds = 0, quietPasses = 0; !_isStopped && rounds < MostRounds && quietPasses < QuietPasses;)
            {
                if (FindBlasts() is { Length: > 0 } blasts)
                {
                    rounds++;
                    Time.Scale = MathF.Min(Time.Scale * Acceleration, usualSpeed * MostSpeed);
                    yield return Commands(blasts);
                    yield return ChangesShown();
                    yield return Commands(new FallElementsCommand());
                }
                else
                {
                    quietPasses++;
                }
                while (!_isStopped && Matcher.FindMatch() is { } match)
                    yield return Commands(new DeleteElementsCommand(match.MatchedCells, isNeedTouch: true, isNeedRunTasks: false),
                        new CreateSuperByElementsCommand(match, isNeedRunTasks: true, cellForReward: null));
                if (_isStopped)
                    break;
                yield return ChangesShown();
                yield return Commands(new FallElementsCommand());
            }
        }
        finally
        {
            ForceStop();
        }
    }

    /// <summary>All bonus stars go off together; when there are none, all super elements do.</summary>
    private static BaseCommand[] FindBlasts()
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        List<CellView> stars = board.FindCells(static cell => cell.HasFreeElement() && cell.Holds(ElementType.StarBonus));
        List<GameElementColor.Color> colors = [.. board.FindCells(static _ => true).Select(MatchColors.Of).Where(static color => color != default).Distinct()];
        return stars.Count > 0 && colors.Count > 0 ? FireStars(stars, colors) : FireSupers(SuperCells.CalculateSuperCells());
    }

    /// <summary>Each star goes for a colour of its own.</summary>
    private static BaseCommand[] FireStars(List<CellView> stars, List<GameElementColor.Color> colors) =>
        [.. stars.Take(colors.Count).Select(star => new SwapStarWithColorCommand(star, colors.TakeRandom(), false))];

    /// <summary>One after another, and then faster.</summary>
    private static BaseCommand[] FireSupers(List<CellView> supers)
    {
        List<BaseCommand> blasts = [];
        float delay = 0, pause = FirstPause;
        foreach (CellView super in supers)
        {
            blasts.Add(new ActivateSuperCommand(super, false, delay));
            delay += pause;
            pause = MathF.Max(pause * Hurry, ShortestPause);
        }
        return [.. blasts];
    }
}
