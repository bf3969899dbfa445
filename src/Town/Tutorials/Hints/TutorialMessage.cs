using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Dialogues;

namespace Tutorials;

/// <summary>One of the town's people beside a speech bubble. New words replace the old ones with a small pop.</summary>
public sealed class TutorialMessage : Component
{
    /// <summary>Seconds until the words can be read.</summary>
    public const float AppearTime = 0.6f;

    /// <summary>How much wider the bubble gets for a picture beside the words.</summary>
    private const float RoomForThing = 82;

    private const float Swollen = 1.25f;

    [Setting] private OpacityGroup group = null!;
    [Setting] private Image m_CharacterIcon = null!;
    [Setting] private Label m_CharacterName = null!;
    [Setting] private Label m_Message = null!;

    /// <summary>The plate behind words that the text puts into brackets together with a picture.</summary>
    [Setting] private Image _backGround = null!;

    /// <summary>What the words are about.</summary>
    [Setting] private Image m_thingImage = null!;

    private float wordsMargin;
    private float left, share;

    /// <summary>From the screen's lower edge to the top of the speaker; 0 while nobody speaks.</summary>
    public float Height => Object.IsActive ? Node.LocalPosition.Y + (Node.Parent!.Rect!.Height - Node.Rect!.Height) / 2 + m_CharacterIcon.Node.Rect!.Height : 0;

    protected override void OnCreated() => wordsMargin = -m_Message.Node.Rect!.OffsetMax.X;

    /// <summary>The window may get another height while somebody speaks.</summary>
    protected override void OnUpdate() => Place();

    private void Place() => Node.LocalPosition = new(left, Node.Parent!.Rect!.Height * (0.5f - share), 0);

    /// <param name="verticalPositionPercent">From 0 for the screen's top to 1 for its bottom.</param>
    /// <param name="deltaXPx">The left edge, seen from the screen's middle.</param>
    /// <param name="isTerm">The words are to be translated; otherwise they are shown as they stand.</param>
    /// <param name="thing">A picture beside the words.</param>
    public void Show(CitizenName character, string words, float verticalPositionPercent, float deltaXPx, bool isTerm = true, Sprite? thing = null)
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
        group.Alpha = 0;
        Node.LocalScale = Vector3.One;
        Object.SetActive(true);
        Change(1, 1, AppearTime);

        void Say()
        {
            (left, share) = (deltaXPx, verticalPositionPercent);
            Place();
            m_CharacterName.Term = character.ToString();
            m_CharacterIcon.Sprite = Resources.Load<Sprite>($"Characters/{character}");
            UiRect bubble = m_Message.Node.Parent!.Rect!, text = m_Message.Node.Rect!;
            m_thingImage.Object.SetActive(thing is not null);
            m_thingImage.Sprite = thing;
            bubble.OffsetMax = new(thing is null ? 0 : RoomForThing, bubble.OffsetMax.Y);
            text.OffsetMax = new(-(thing is null ? wordsMargin : wordsMargin + RoomForThing), text.OffsetMax.Y);
            m_Message.Text = isTerm ? Localization.Translate(words) : words;
            HighlightedWords.Show(m_Message, _backGround);
        }
    }

    public void Hide()
    {
        if (Object.IsActive)
            Change(0, 1, AppearTime).OnComplete(() => Object.SetActive(false));
    }

    private TweenValue Change(float alpha, float scale, float time)
    {
        Tween.Stop(this);
        float oldAlpha = group.Alpha, oldScale = Node.LocalScale.X;
        return Tween.Value(time).RealTime().Target(this).OnUpdate(progress =>
        {
            group.Alpha = float.Lerp(oldAlpha, alpha, progress);
            float size = float.Lerp(oldScale, scale, progress);
            Node.LocalScale = new(size, size, 1);
        }).Start();
    }
}
