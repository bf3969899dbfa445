namespace Quests;

/// <summary>A level in the window of a chain: a picture of its board, its number, and a mark when it is won.</summary>
public sealed class BaseQuestLevelItem : Component
{
    private static readonly Color Open = new(1, 0.62f, 0.2f), Won = new(0.36f, 0.72f, 0.36f), Closed = new(0.72f, 0.62f, 0.5f);

    [Setting] private Image PictographImage = null!;
    [Setting] private Label number = null!;
    [Setting] private SceneObject Mark = null!;
    [Setting] private Button button = null!;

    private Action? play;

    public void OnClick() => play?.Invoke();

    /// <param name="start">Null for a level that can't be played now.</param>
    public void Init(string level, int index, bool isWon, Action? start)
    {
        play = start;
        number.Text = $"{index}";
        PictographImage.Sprite = LevelPictograph.Of(level);
        PictographImage.Color = isWon ? Won : start is null ? Closed : Open;
        Mark.SetActive(isWon);
        button.Interactable = start is not null;
    }
}
