namespace Citizens;

/// <summary>Somebody of the story who lives in the town: walks about, and says something when he is tapped.</summary>
public sealed class ScenarioCitizen : Component, IPointerClick, ITalkingObject
{
    private const float PopupsHeight = 0.56f;

    [Setting] public MinionMoveModel MoveModel = null!;
    [Setting] public MinionMoveLogic MoveLogic = null!;
    [Setting] private MinionDirectionLogic pictures = null!;

    /// <summary>Over the head; what hangs there keeps its size on the screen.</summary>
    [Setting] private Node popups = null!;

    /// <summary>What hangs over the head to be tapped: the quest's bubble and, among his own words and wishes, the others.</summary>
    [Setting] private SceneObject bubbles = null!;
    [Setting] private SceneObject ownBubbles = null!;

    /// <summary>All the bubbles of what he wants.</summary>
    [Setting] private SceneObject wishes = null!;

    [Setting] private PopupTalkTouch m_PopupTalkInstance = null!;

    /// <summary>What he wants.</summary>
    [Setting] public PopupDesireTouch Desire = null!;

    /// <summary>Shown while he speaks in a dialogue.</summary>
    [Setting] public PopupEmotion Emotion = null!;

    private Map map = null!;

    public CitizenName CharName { get; private set; }
    public TalkController Talk { get; private set; } = null!;
    public Vector2 Place => MoveModel.Cell.Position;
    public float Foot => Node.WorldPosition.Y;

    /// <summary>The player can see what he wants.</summary>
    public bool HasWish => Desire.Desire is not null;

    /// <summary>Whoever wears a bubble doesn't chat: his words would cover it.</summary>
    public bool CanTalk => !MoveModel.LockGoHome && !Desire.IsShown && !MoveModel.TouchLock && MoveModel.State is MinionMoveModel.MoveState.Stand or MinionMoveModel.MoveState.Travel
        or MinionMoveModel.MoveState.Work or MinionMoveModel.MoveState.Talk;

    /// <param name="looks">Whose pictures he has; usually his own.</param>
    public void Init(CitizenName name, CitizenName looks, Map town, MapMinionNavigation navigation)
    {
        (CharName, map) = (name, town);
        MoveLogic.Init(navigation);
        pictures.Init(looks.ToString());
        popups.LocalPosition = new(0, PopupsHeight, 0);
        Talk = new ScenarioCitizenTalkController(this, m_PopupTalkInstance);
        m_PopupTalkInstance.Hide();
        Desire.Hide();
        Emotion.Hide();
    }

    /// <summary>In another's town he says nothing, but feels the tap like the houses there.</summary>
    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (!State.Current.IsAlien)
        {
            Talk.OnClick();
            return;
        }
        Sound.Play("click");
        Talk.Bounce();
    }

    /// <summary>Hides him behind one picture; null shows him as he is again.</summary>
    /// <returns>The picture that has hidden him until now.</returns>
    public Sprite? DisguiseAs(Sprite? picture)
    {
        Sprite? before = pictures.Disguise;
        pictures.Disguise = picture;
        return before;
    }

    public void SuppressPopupsForTalking(float seconds)
    {
        wishes.SetActive(false);
        MoveLogic.Talk(seconds);
    }

    public void RevealPopupsAfterTalking() => wishes.SetActive(true);

    /// <summary>Bubbles come and go with those of the buildings. Whoever is in a house is gone from the town, but a quest can always be reached.</summary>
    internal void UpdateBubbles()
    {
        bubbles.SetActive(map.AreBubblesOfPeopleShown && !map.IsPlacing);
        bubbles.Node.LocalScale = new(map.BubblesSize);
        ownBubbles.SetActive(!MoveModel.IsInside);
        if (MoveModel.IsInside)
            Emotion.Hide();
    }

    protected override void OnLateUpdate()
    {
        popups.LocalScale = map.mapPanZoom.ObjectsScale;
        Get<Collider>()!.Enabled = !MoveModel.IsInside;
        UpdateBubbles();
    }
}
