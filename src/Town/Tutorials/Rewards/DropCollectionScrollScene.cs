using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Prizes;
using Quests;

namespace Game.Cutscenes;

/// <summary>The player looks at what was found, and then at its place in the album, where it may complete something.</summary>
internal static class DropCollectionScrollScene
{
    private const float DropHeight = 2;

    /// <summary>Lets it fall into the town instead; the player takes it when he likes.</summary>
    public static void Drop(Map map, string collectionItemId, Vector2 cell, Action callback)
    {
        Vector2 place = new Cell((int)cell.X, (int)cell.Y).Position;
        map.Prizes.CreatePrize<CollectionReward>(place + new Vector2(0, DropHeight), place, "collectionreward").SetItem(collectionItemId);
        callback();
    }

    public static IEnumerator<Wait> Play(string collectionItemId, Action callback)
    {
        CollectionGrabWindow.Show(collectionItemId);
        yield return Wait.Until(static () => !DialogsManager.IsAnyWindowActive());
        CollectionsWindow.ShowItem(collectionItemId);

        // There he may put something together, and find a place for it.
        yield return Wait.Until(static () => !DialogsManager.IsAnyWindowActive() && !TouchLocker.Locked && !Map.Instance!.IsPlacing);
        callback();
    }
}
