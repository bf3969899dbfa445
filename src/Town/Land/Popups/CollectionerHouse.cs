namespace Quarrowfall.Town.Land.Popups;

/// <summary>The house of the collector, who keeps the player's album. He calls when something can be put together.</summary>
public sealed class CollectionerHouse : BuildingBubble<InformerCollection>
{
    private bool isChanged = true;
    private int seenLevel;

    public static void OpenAlbum() => DialogsManager.GetWindowFSMLumoUI(CollectionsWindow.WindowName).Show();

    protected override void OnCreated() => GameCollectionsManager.Changed += OnCollectionsChanged;

    protected override void OnDestroyed() => GameCollectionsManager.Changed -= OnCollectionsChanged;

    protected override void OnUpdate()
    {
        UpdateAfterWork();
        int level = Building.CurrentLevel.level;
        if (State.Current.IsAlien || !isChanged && level == seenLevel)
            return;
        (isChanged, seenLevel) = (false, level);
        if (level > 0 && new GameCollectionsManager(State.Player).IsAnythingReady)
            Prepare(static () =>
            {
                LguiHud.StopMapInteractions();
                OpenAlbum();
            });
        else
            Withdraw();
    }

    private void OnCollectionsChanged() => isChanged = true;
}
