using MatchGame;

namespace Quarrowfall.Play.Players;

/// <summary>Plays a level by itself. A person does better than the first and not quite as well as the second.</summary>
internal abstract class MachinePlayer
{
    public static readonly MachinePlayer ByHint = new HintPlayer(), ForGoals = new GoalPlayer();

    /// <summary>The next move; null on a board that offers none. A lesson lets nobody make another one than its own.</summary>
    public Move? Choose() => GameControllerBase.TutorialController.WantedMove is { } wanted ? new(wanted.From, wanted.To) : ChooseFreely();

    protected abstract Move? ChooseFreely();

    /// <summary>Follows the hint that the game shows to whoever waits.</summary>
    private sealed class HintPlayer : MachinePlayer
    {
        protected override Move? ChooseFreely() =>
            MatchHelperController.FindMove() is { } move ? new(move.PossibleCell, move.MissingCell)
            : SuperCells.CalculateSuperCells() is [var super, ..] ? new(super, super)
            : null;
    }

    /// <summary>Makes of all moves the one that helps the level's goals most at once, and follows the hint when none helps more.</summary>
    private sealed class GoalPlayer : MachinePlayer
    {
        protected override Move? ChooseFreely()
        {
            Wishes wishes = new();
            MatchColors colors = MatchColors.Of(GameControllerBase.GameFieldController);
            Move? best = ByHint.ChooseFreely() is { } shown ? shown with { Worth = new MoveWorth(wishes, colors).Of(shown) } : null;
            foreach (Move move in Move.All())
                if (new MoveWorth(wishes, colors).Of(move) is var worth && worth > (best?.Worth ?? 0))
                    best = move with { Worth = worth };
            return best;
        }
    }
}
