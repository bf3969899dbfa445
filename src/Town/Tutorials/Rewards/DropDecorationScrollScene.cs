using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Prizes;
using Quests;

namespace Game.Cutscenes;

/// <summary>A scroll with decorations falls into the town; the player takes it when he likes.</summary>
internal static class DropDecorationScrollScene
{
    private const float DropHeight = 2;

    public static void Play(Map map, BuildingDescription decoration, Vector2 cell, Action callback)
    {
        Vector2 place = new Cell((int)cell.X, (int)cell.Y).Position;
        map.Prizes.CreatePrize<ScrollReward>(place + new Vector2(0, DropHeight), place, "scrollreward").SetDecorations(decoration.Id, decoration.Count);
        callback();
    }
}
