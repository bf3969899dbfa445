namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>A way into an event on the town's screen, with the time that is left.</summary>
public sealed class EventButton : Component
{
    private const string Icon = "ui/icon_event_";

    [Setting] private EventCounter counter = null!;
    [Setting] private Image m_Icon = null!;
    [Setting] public LumoUISimpleButton Button = null!;

    /// <summary>Only where there is room for its name.</summary>
    [Setting] private Label? title;

    /// <param name="model">Null when there is no event for this button.</param>
    public void Show(GameEventModel? model)
    {
        Object.SetActive(model is not null);
        if (model is null)
            return;
        m_Icon.Sprite = Resources.Load<Sprite>(Resources.Has<Sprite>(Icon + model.ResourceId) ? Icon + model.ResourceId : "ui/icon_gift");
        Button.NotFsmAction = () => GameQuestsSingleton.Instance.QuestsManager.Events.OnEventButtonClick(model);
        if (title != null)
            title.Term = model.Texts.Title;
        counter.SetEvent(model, () =>
        {
            EventClock.NoteEnd(model);
            Object.SetActive(false);
        });
    }
}
