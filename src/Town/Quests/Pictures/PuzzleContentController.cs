using Quarrowfall.Town.Land.View;

namespace Quests;

/// <summary>The chapter's picture: a puzzle of the player's own town, as far as its pieces are found.</summary>
public sealed class PuzzleContentController : Component
{
    /// <summary>The picture has more pixels than the interface has units, so that it is sharp on large screens.</summary>
    private const int Sharpness = 2;

    private Puzzle? oldPuzzle;
    private Texture? picture;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>A piece was found: the next look at the picture shows it, and the town as it is then.</summary>
    public void ClearOldPuzzle() => oldPuzzle = null;

    protected override void OnCreated() => Story.QuestFinished += ClearOldPuzzle;

    protected override void OnDestroyed()
    {
        if (GameQuestsSingleton.Instance != null)
            Story.QuestFinished -= ClearOldPuzzle;
        picture?.Dispose();
    }

    protected override void OnEnabled()
    {
        Puzzle puzzle = Story.PuzzleToShow;
        if (ReferenceEquals(puzzle, oldPuzzle) || ScreenshotTaker.Instance == null)
            return;
        oldPuzzle = puzzle;
        Vector2 size = Node.UseRect().Size * Sharpness;
        picture?.Dispose();
        picture = ScreenshotTaker.Instance.Take(puzzle.DigPosition.Position, (int)size.X, (int)size.Y);
        Jigsaw jigsaw = new(puzzle, picture.Width, picture.Height);
        bool isOver = Story.CurrentPuzzle is null;
        Get<Image>()!.Sprite = Sprite.From(jigsaw.Paint(picture, quest => isOver || Story.IsQuestCompleteInCurrentPuzzle(quest.ID)));
    }
}
