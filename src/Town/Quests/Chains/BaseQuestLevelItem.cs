namespace Quests;

/// <summary>A level in the window of a chain: a picture, its number, and a mark when it is won.</summary>
public sealed class BaseQuestLevelItem : Component
{
    /// <summary>A board that can't be played yet lies in the shade.</summary>
    private static readonly Color Closed = new(0.62f, 0.6f, 0.72f);

    [Setting] private Image PictographImage = null!;
    [Setting] private Label number = null!;
    [Setting] private SceneObject Mark = null!;

    /// <summary>Stands on the last level of an event in place of its number.</summary>
    [Setting] private SceneObject cup = null!;
    [Setting] private Button button = null!;

    private Action? play;

    public void OnClick() => play?.Invoke();

    public void ShowCup()
    {
        cup.SetActive(true);
        number.Object.SetActive(false);
    }

    /// <param name="start">Null for a level that can't be played now.</param>
    /// <param name="fields">The name that the pictures of the chain's levels share; a level without one shows its board.</param>
    public void Init(string level, int index, bool isWon, Action? start, string fields = "")
    {
        play = start;
        number.Text = $"{index}";
        string field = $"ui/field_{fields}_{index}";
        bool hasField = Resources.Has<Sprite>(field);
        PictographImage.Sprite = hasField ? Resources.Load<Sprite>(isWon || start is not null ? field : field + "_off") : LevelPictograph.Of(level);
        PictographImage.Color = hasField || isWon || start is not null ? Color.White : Closed;
        Mark.SetActive(isWon);
        button.Interactable = start is not null;
    }
}
