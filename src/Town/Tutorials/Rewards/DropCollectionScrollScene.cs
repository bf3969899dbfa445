using Quarrowfall.Town.Land;
using Quests;

namespace Game.Cutscenes;

/// <summary>The player looks at what was found, and then at its place in the album, where it may complete something.</summary>
internal static class DropCollectionScrollScene
{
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
