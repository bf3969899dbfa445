using MatchGame;
using Quarrowfall.Engine.Scenes;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Play.Players;

/// <summary>
/// Has understood that weights and balloons want to go somewhere, and is in two minds about where: half of the time he moves one nearer to its exit,
/// and half of the time anywhere. Where he can't move any he looks for the goals.
/// </summary>
internal sealed class CarryingPlayer(Random chance) : MachinePlayer
{
    protected override Move? ChooseFreely()
    {
        Wishes wishes = new();
        Move[] carried = [.. Move.All().Where(move => !move.IsTap && PossibleMatchController.IsMove(move.From, move.To) && (IsWanted(move.From) || IsWanted(move.To)))];
        if (carried.Length == 0)
            return ForGoals.Choose();
        if (chance.Next(2) == 0)
            return carried[chance.Next(carried.Length)];
        Move nearest = carried.MinBy(Gain);
        return Gain(nearest) < 0 ? nearest : ForGoals.Choose();

        bool IsWanted(CellView cell) => cell.Holds(ElementType.Weight) && wishes.Wants(TargetBase.Type.Weight) || cell.Holds(ElementType.Balloon) && wishes.Wants(TargetBase.Type.Balloon);

        // By how many cells the way of what is carried gets longer.
        int Gain(Move move) => IsWanted(move.From) ? WayFrom(move.To, move.From.HeldKind()) - WayFrom(move.From, move.From.HeldKind())
            : WayFrom(move.From, move.To.HeldKind()) - WayFrom(move.To, move.To.HeldKind());
    }

    /// <summary>How far it is from a cell to the nearest exit, as the crow flies.</summary>
    private static int WayFrom(CellView cell, ElementType kind) => World.Current.FindAll<CatcherView>().Select(static catcher => catcher.m_CatcherDescr)
        .Where(exit => kind == ElementType.Weight ? exit.m_HasBottomCatcher : exit.m_HasTopCatcher)
        .Min(exit => Math.Abs(exit.m_Row - cell.CellModel.m_row) + Math.Abs(exit.m_Column - cell.CellModel.m_column));
}
