using Citizens;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>What floats over one object of the town: each kind at most once, made when it is first needed.</summary>
public sealed class MapObjectPopupsController(MapObject owner)
{
    private const string Templates = "town/popups/";
    private const float FadeTime = 0.15f;

    /// <summary>From the top of a statue to where it shows what it feels.</summary>
    private static readonly Vector3 BesideHead = new(0.5f, -0.5f, 0);

    private readonly Dictionary<Type, Popup> popups = [];
    private SceneObject? container;

    /// <summary>In the container: what makes room for the name of a selected owner.</summary>
    private SceneObject bubbles = null!;

    /// <summary>Beside the container, which is away while somebody speaks.</summary>
    private SceneObject feelings = null!;

    private Vector2 shift;

    /// <summary>How far the owner's bubbles hang from its top, as its popups are scaled now.</summary>
    private Vector2 ShiftOfBubbles => shift / owner.Map.mapPanZoom.ObjectsScale.AsVector2();

    /// <summary>Over the owner: shows how far some work is.</summary>
    public ProgressBar? Bar => popups.Values.OfType<ProgressBar>().FirstOrDefault(static bar => bar.IsShown);

    /// <summary>The top of the owner, where its popups hang.</summary>
    public Node HudsTransform
    {
        get
        {
            if (container == null)
            {
                container = new("huds", owner.Node);
                bubbles = new("bubbles", container.Node);
                feelings = new("feelings", owner.Node);
                UpdateContainer();
            }
            container.Node.LocalPosition = new(owner.Middle.X, owner.CurrentLevel.Picture.LocalBounds.Top, 0);
            feelings.Node.LocalPosition = container.Node.LocalPosition + BesideHead;
            return container.Node;
        }
    }

    /// <summary>How far the owner's popups hang from their usual place when nothing is scaled.</summary>
    public void SetShiftDelta(Vector2 shiftDelta) => shift = shiftDelta;

    /// <summary>A new one is hidden.</summary>
    public T GetOrCreatePopup<T>() where T : Popup
    {
        if (popups.TryGetValue(typeof(T), out Popup? known) && known != null)
            return (T)known;
        T template = Resources.Load<T>(Templates + typeof(T).Name)!;
        T made = template.Object.Clone(PlaceOf(template)).Get<T>()!;
        made.Hide();
        if (made is TouchPopup bubble)
        {
            bubble.OnPopupShown += PlaceSigns;
            bubble.OnPopupHidden += PlaceSigns;
        }
        popups[typeof(T)] = made;
        UpdateContainer();
        return made;
    }

    /// <summary>What has an opacity group fades out where it hangs, also when the owner goes in the same moment.</summary>
    public void RemovePopup<T>() where T : Popup
    {
        if (!popups.Remove(typeof(T), out Popup? popup) || popup == null)
            return;
        if (popup.IsShown && popup.Get<OpacityGroup>() is { } group)
        {
            popup.Enabled = false;
            popup.Node.SetParent(owner.Map.ObjectsRoot);
            group.Leave(FadeTime, popup.Object.Destroy);
        }
        else
            popup.Object.Destroy();
        PlaceSigns();
    }

    /// <summary>The owner has it, whether it can be seen at the moment or not.</summary>
    public bool Wears<T>() where T : Popup => popups.TryGetValue(typeof(T), out Popup? popup) && popup != null && popup.Object.IsActive;

    public bool IsPopupVisible<T>() where T : Popup => popups.TryGetValue(typeof(T), out Popup? popup) && popup != null && popup.IsShown;

    /// <summary>Hides a popup, also one that only can't be seen at the moment.</summary>
    public void HidePopup<T>() where T : Popup
    {
        if (Wears<T>())
            popups[typeof(T)].Hide();
    }

    private Node PlaceOf(Popup popup)
    {
        Node top = HudsTransform;
        return popup switch
        {
            PopupEmotion => feelings.Node,
            TouchPopup and not PopupTalkTouch => bubbles.Node,
            _ => top,
        };
    }

    /// <summary>Gives the popups the size that fits the camera's view, and hides them while nothing may float over the town.</summary>
    public void UpdateContainer()
    {
        if (container == null)
            return;
        container.SetActive(owner.newCreated || owner.Map.AreInformersShown && !owner.Map.IsPlacing);
        bubbles.SetActive(!owner.Selectable.Selected);
        feelings.Node.LocalScale = owner.Map.mapPanZoom.ObjectsScale;

        // What still waits for its place is asked about also while the screen's buttons leave.
        container.Node.LocalScale = feelings.Node.LocalScale * (owner.newCreated ? 1 : owner.Map.BubblesSize);
        foreach (Popup popup in popups.Values)
            popup.SetShiftDelta(ShiftOfBubbles);
        PlaceSigns();
    }

    /// <summary>Several bubbles at a time hang beside one another; the quest's keeps its place over the owner. Words come before all of them.</summary>
    private void PlaceSigns()
    {
        float aside = 0;
        foreach (TouchPopup bubble in popups.Values.OfType<TouchPopup>().Where(static bubble => bubble.IsShown && bubble is not PopupTalkTouch).OrderByDescending(static bubble => bubble is PopupQuestTouch))
        {
            bubble.SetShiftDelta(ShiftOfBubbles + new Vector2(aside, 0));
            aside += bubble.Node.Rect!.Width * bubble.Node.LocalScale.X;
        }
    }
}
