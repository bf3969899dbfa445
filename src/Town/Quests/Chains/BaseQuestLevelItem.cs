namespace Quests;

/// <summary>A level in the window of a chain: a picture, its number, and a mark when it is won.</summary>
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
    /// <param name="fields">The name that the pictures of the chain's levels share; a level without one shows its board.</param>
    public void Init(string level, int index, bool isWon, Action? start, string fields = "")
    {
        play = start;
        number.Text = $"{index}";
        string field = $"ui/field_{fields}_{index}";
        bool hasField = Resources.Has<Sprite>(field);
        PictographImage.Sprite = hasField ? Resources.Load<Sprite>(isWon ? field : field + "_off") : LevelPictograph.Of(level);
        PictographImage.Color = hasField ? Color.White : isWon ? Won : start is null ? Closed : Open;
        Mark.SetActive(isWon);
        button.Interactable = start is not null;
    }
}
