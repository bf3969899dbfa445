namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>All events that are on, side by side.</summary>
public sealed class EventsCollectionLumoUI : Component
{
    public const string WindowName = "EventsCollectionWindow";

    [Setting] private Node items = null!;
    [Setting] private EventButton itemTemplate = null!;

    protected override void OnEnabled()
    {
        items.DestroyChildren();
        foreach (GameEventModel model in GameQuestsSingleton.Instance.QuestsManager.Events.ActualEvent)
            itemTemplate.Object.Clone(items).Get<EventButton>()!.Show(model);
    }

    /// <summary>It may stay open until the last of them is over.</summary>
    protected override void OnUpdate()
    {
        if (!items.Children.Any(static card => card.Object.IsActive))
            DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
    }
}
