/*
 * Holds a callback from Prepare until OnUpdate finds no dialogue playing and the HUD shown, then
 * puts it on the building's popup and shows that; subclasses decide when to call Prepare.
 */
using Quarrowfall.Game.Ui.Dialogues;
using Quarrowfall.Game.Ui.Hud;

namespace Quarrowfall.Game.Town;

/// <summary>Lets a building wear a bubble. It comes when nobody talks and the town's screen is there.</summary>
public abstract class BuildingBubble<T> : Component, IMapObjectPart where T : TouchPopup
{
    private Action? tapped;
    private bool isPrepared;

    protected MapObject Building { get; private set; } = null!;
    protected T Bubble => Building.Popups.GetOrCreatePopup<T>();

    void IMapObjectPart.OnPlace(MapObject mapObject)
    {
        Building = mapObject;
        OnPlaced();
    }

    /// <summary>
    /// Runs again when the building is moved, as SetPosition calls OnPlace each time; Building is
    /// set by then.
    /// </summary>
    protected virtual void OnPlaced()
    {
    }

    protected void Prepare(Action onTap) => (tapped, isPrepared) = (onTap, true);

    protected override void OnUpdate()
    {
        if (!isPrepared || CutSceneManager.Instance.IsDialogPlaying || LguiHud.Current == null || !LguiHud.Current.IsHudShown)
            return;
        isPrepared = false;
        Bubble.SetCallback(tapped);
        Bubble.Show();
    }
}
