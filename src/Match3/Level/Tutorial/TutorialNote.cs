namespace MatchGame;

/// <summary>One line below the board about something that the player can see for himself. It doesn't stop play.</summary>
public sealed class TutorialNote : Component
{
    private const float FadeTime = 0.25f;

    /// <summary>The strip's two ends, where it fades out.</summary>
    private const float Ends = 130;

    [Setting] private Label words = null!;
    [Setting] private OpacityGroup group = null!;

    private float age;
    private bool mayLeave;

    /// <summary>However soon the player goes on, the words stay until they have been read.</summary>
    private float readingTime;

    public void Show(string message)
    {
        Object.SetActive(true);
        words.Text = message;
        readingTime = ReadingTime.Of(message);
        UiRect strip = Node.UseRect();
        strip.Size = strip.Size with { X = words.Measure().X + Ends };
        group.Alpha = age = 0;
        mayLeave = false;
        Sound.Play("text");
    }

    /// <summary>The player goes on.</summary>
    public void LetGo() => mayLeave = true;

    public void Hide() => Object.SetActive(false);

    protected override void OnUpdate()
    {
        age += Time.Delta;
        bool leaves = mayLeave && age > readingTime || GameControllerBase.TargetController.IsLogicStatesTargetsCompleted();
        group.Alpha = Math.Clamp(group.Alpha + (leaves ? -1 : 1) * Time.Delta / FadeTime, 0, 1);
        if (leaves && group.Alpha == 0)
            Hide();
    }
}
