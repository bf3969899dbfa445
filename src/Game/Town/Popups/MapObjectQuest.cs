using Quarrowfall.Game.Ui.Dialogues;
using Quarrowfall.Game.Ui.Hud;
using Quests;

namespace Quarrowfall.Game.Town;

/// <summary>Lets a building give a quest: it can wear the quest's bubble.</summary>
public sealed class MapObjectQuest : Component, IMapObjectPart, IQuestObject
{
    /// <summary>How far the bubble hangs from the building's highest point; most roofs are lower where it points.</summary>
    [Setting] private Vector2 m_PopupsDelta = new(0, -0.45f);

    private MapObject building = null!;
    private Action? questCallback;
    private bool isPrepared;

    public PopupQuestTouch PopupQuestTouchInstance => building.Popups.GetOrCreatePopup<PopupQuestTouch>();

    public Node ObjectTransform => building.Node;

    void IMapObjectPart.OnPlace(MapObject mapObject)
    {
        building = mapObject;
        building.Popups.SetShiftDelta(m_PopupsDelta);
    }

    public void PrepareQuestTouchActivation(Action callback, bool isQuestComplete, int doneLevels, int totalLevels)
    {
        PopupQuestTouchInstance.SetLevels(doneLevels, totalLevels);
        questCallback = callback;
        isPrepared = true;
    }

    public Vector2 GetCellPosition()
    {
        Vector3 top = building.Popups.HudsTransform.WorldPosition;
        return new Vector2(top.X, top.Y) + m_PopupsDelta;
    }

    /// <summary>A building doesn't walk away.</summary>
    public void StopAndWaitForFollowingCamera(float cameraWaitTime)
    {
    }

    /// <summary>The bubble comes when nobody talks and the town's screen is there.</summary>
    protected override void OnUpdate()
    {
        if (!isPrepared || CutSceneManager.Instance.IsDialogPlaying || LguiHud.Current == null || !LguiHud.Current.IsHudShown)
            return;
        isPrepared = false;
        PopupQuestTouchInstance.SetCallback(questCallback);
        PopupQuestTouchInstance.Show();
    }
}
