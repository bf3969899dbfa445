using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Dialogues;

namespace Tutorials;

/// <summary>
/// One of the town's people beside a speech bubble. They stand where there is nothing to do and nothing else to read, and step aside when
/// what they speak of comes their way. New words replace the old ones with a small pop.
/// </summary>
public sealed class TutorialMessage : Component
{
    /// <summary>Seconds until the words can be read.</summary>
    public const float AppearTime = 0.6f;

    /// <summary>Seconds until the words have made way for a window.</summary>
    private const float GoingTime = 0.1f;

    /// <summary>Seconds from one look at whether they have come to cover something to the next.</summary>
    private const float LookEvery = 0.5f;

    /// <summary>So much around what they speak of stays free, and around what the player looks for a place for.</summary>
    public const float Around = 70, AroundPlaced = 170;

    /// <summary>How much wider the bubble gets for a picture beside the words.</summary>
    private const float RoomForThing = 82;

    /// <summary>Between the words and the bubble's edge.</summary>
    private const float WordsMargin = 26;

    private const float Swollen = 1.25f;

    /// <summary>Where they like to stand, seen from the screen's middle: as in a dialogue.</summary>
    private static readonly Vector2 Usual = new(-550, -262);

    /// <summary>How soon they have stepped aside.</summary>
    private const float Haste = 9;

    [Setting] private OpacityGroup group = null!;
    [Setting] private Image m_CharacterIcon = null!;
    [Setting] private Label m_CharacterName = null!;
    [Setting] private Label m_Message = null!;

    [Setting] private Node bubble = null!;

    /// <summary>All that is in the bubble. It stays readable when the rest is mirrored.</summary>
    [Setting] private Node inside = null!;

    /// <summary>There while a tap anywhere is waited for.</summary>
    [Setting] public SceneObject goOn = null!;

    /// <summary>The plate behind words that the text puts into brackets together with a picture.</summary>
    [Setting] private Image _backGround = null!;

    /// <summary>What the words are about.</summary>
    [Setting] private Image m_thingImage = null!;

    private Node? subject;
    private float around;
    private Vector2 screenSize;

    /// <summary>The whole of speaker and bubble, and where their subject and the arrow to it were when they chose this place.</summary>
    private Rect own, avoided, avoidedArrow;

    /// <summary>The speaker stands on the right.</summary>
    private bool isMirrored;

    /// <summary>They covered nothing when they chose this place.</summary>
    private bool wasFree;

    private float nextLook;

    private FreeRoom RoomNow => new(Node.Parent!, [Node, Tutorial.Instance.arrow.Node]);

    private Vector3 Place => new(isMirrored ? own.Right : own.X, own.Center.Y, 0);

    /// <summary>The words have come, and go not yet.</summary>
    public bool IsReadable => Object.IsActive && group.Alpha == 1;

    /// <summary>What they are about is on the screen, if it is anywhere. New words know it only when they can be read.</summary>
    public bool IsSubjectSeen => subject == null || OnScreen.PlaceOf(subject).Overlaps(new(0, 0, Screen.Width, Screen.Height));

    private bool HasSubjectComeHere => subject != null && HasComeHere(OnScreen.PlaceOf(subject, Node.Parent!), avoided) || HasComeHere(Tutorial.Instance.arrow.Way, avoidedArrow);

    /// <summary>
    /// The window may get another size while somebody speaks, and the player may drag what the words are about. While the camera flies,
    /// everything comes past them: they stay where they are until it has arrived.
    /// </summary>
    protected override void OnUpdate()
    {
        if (Node.Parent!.Rect!.Size != screenSize || !Map.Instance!.mapPanZoom.IsZooming && (HasSubjectComeHere || HasSomethingComeHere()))
            ChoosePlace(isMirrored);
        Node.LocalPosition = Vector3.Lerp(Node.LocalPosition, Place, Math.Min(Time.RealDelta * Haste, 1));
    }

    /// <param name="sides">Whether they may stand mirrored, or not, or both; the first is the better one.</param>
    private void ChoosePlace(params bool[] sides)
    {
        Node layer = Node.Parent!;
        TutorialArrow arrow = Tutorial.Instance.arrow;
        FreeRoom room = RoomNow;
        room.Keep(avoidedArrow = arrow.Way);
        room.Keep(arrow.Target);
        if (subject != null)
        {
            room.Keep(subject, around);
            avoided = OnScreen.PlaceOf(subject, layer);
        }
        screenSize = layer.Rect!.Size;
        UiRect words = bubble.Rect!;
        Vector2 size = new(Node.Rect!.Width + Math.Max(words.OffsetMax.X, 0), Node.Rect.Height);
        Rect left = new(Usual.X, Usual.Y, size.X, size.Y), right = left.MovedTo(new(-left.Right, left.Y));
        (own, isMirrored) = room.Choose(
            sides.SelectMany(side => room.PlacesNear(side ? right : left).Select(place => (place, side))),
            ((Rect Place, bool IsMirrored) choice) => PartsAt(choice.Place, choice.IsMirrored));
        (wasFree, nextLook) = (PartsAt(own, isMirrored).All(room.IsFree), LookEvery);
    }

    /// <summary>The words and the speaker.</summary>
    private Rect[] PartsAt(Rect place, bool mirrored)
    {
        UiRect words = bubble.Rect!, speaker = m_CharacterIcon.Node.Rect!;
        return
        [
            new(mirrored ? place.X : place.Right - words.Width, place.Y, words.Width, place.Height),
            new(mirrored ? place.Right - speaker.Width : place.X, place.Y, speaker.Width, speaker.Height),
        ];
    }

    /// <summary>Somebody with a bubble walks, or the camera has moved.</summary>
    private bool HasSomethingComeHere()
    {
        nextLook -= Time.RealDelta;
        if (!wasFree || nextLook > 0)
            return false;
        nextLook = LookEvery;
        return !PartsAt(own, isMirrored).All(RoomNow.IsFree);
    }

    private bool HasComeHere(Rect now, Rect before) => now.Overlaps(own) && Vector2.Distance(now.Center, before.Center) > Around;

    /// <param name="about">Stays in sight.</param>
    /// <param name="distance">So does as much around it.</param>
    /// <param name="isTerm">The words are to be translated; otherwise they are shown as they stand.</param>
    /// <param name="thing">A picture beside the words.</param>
    public void Show(CitizenName character, string words, Node? about = null, float distance = Around, bool isTerm = true, Sprite? thing = null)
    {
        Sound.Play("text");
        TownReports.LessonStep(words);
        if (Object.IsActive)
        {
            Change(0, Swollen, AppearTime / 2).OnComplete(() =>
            {
                Say();
                Change(1, 1, AppearTime / 2);
            });
            return;
        }
        Say();
        Scale(1);
        group.Alpha = 0;
        Object.SetActive(true);
        Change(1, 1, AppearTime);

        void Say()
        {
            m_CharacterName.Term = character.ToString();
            m_CharacterIcon.Sprite = Resources.Load<Sprite>($"Characters/{character}");
            UiRect text = m_Message.Node.Rect!;
            m_thingImage.Object.SetActive(thing is not null);
            m_thingImage.Sprite = thing;
            bubble.Rect!.OffsetMax = new(thing is null ? 0 : RoomForThing, bubble.Rect.OffsetMax.Y);
            text.OffsetMax = new(-(thing is null ? WordsMargin : WordsMargin + RoomForThing), text.OffsetMax.Y);
            (subject, around) = (about, distance);
            ChoosePlace(false, true);
            Node.LocalPosition = Place;
            m_Message.Text = isTerm ? Localization.Translate(words) : words;
            HighlightedWords.Show(m_Message, _backGround);
        }
    }

    public void Hide()
    {
        if (Object.IsActive)
            Change(0, 1, Stage.Current.IsWindowOpen ? GoingTime : AppearTime).OnComplete(() => Object.SetActive(false));
    }

    private TweenValue Change(float alpha, float scale, float time)
    {
        Tween.Stop(this);
        float oldAlpha = group.Alpha, oldScale = Node.LocalScale.Y;
        return Tween.Value(time).RealTime().Target(this).OnUpdate(progress =>
        {
            group.Alpha = float.Lerp(oldAlpha, alpha, progress);
            float size = float.Lerp(oldScale, scale, progress);
            Scale(size);
        }).Start();
    }

    private void Scale(float size)
    {
        float side = isMirrored ? -1 : 1;
        Node.LocalScale = new(size * side, size, 1);
        inside.LocalScale = m_CharacterName.Node.LocalScale = new(side, 1, 1);
    }
}
