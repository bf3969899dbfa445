using Quarrowfall.Town.Land.View;

namespace Quests;

/// <summary>The chapter's picture: a puzzle of the player's own town, as far as its pieces are found.</summary>
public sealed class PuzzleContentController : Component
{
    /// <summary>The picture has more pixels than the interface has units, so that it is sharp on large screens.</summary>
    private const int Sharpness = 2;

    private Puzzle? oldPuzzle;
    private Texture? picture;

    /// <summary>Lets the window come.</summary>
    private Animator window = null!;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>A piece was found: the next look at the picture shows it, and the town as it is then.</summary>
    public void ClearOldPuzzle() => oldPuzzle = null;

    protected override void OnCreated()
    {
        window = Object.GetInParents<Animator>()!;
        Story.QuestFinished += ClearOldPuzzle;
    }

    protected override void OnDestroyed()
    {
        if (GameQuestsSingleton.Instance != null)
            Story.QuestFinished -= ClearOldPuzzle;
        picture?.Dispose();
    }

    protected override void OnEnabled()
    {
        if (!ReferenceEquals(Story.PuzzleToShow, oldPuzzle) && ScreenshotTaker.Instance != null)
            Run(Paint(Story.PuzzleToShow));
    }

    /// <summary>Takes some frames, so that the game doesn't stand still. Only then the window comes: nobody sees an empty picture.</summary>
    private IEnumerator<Wait> Paint(Puzzle puzzle)
    {
        window.Speed = 0;
        try
        {
            yield return Wait.Frame;
            Vector2 size = Node.UseRect().Size * Sharpness;
            Texture painted = new((int)size.X, (int)size.Y);
            bool isOver = Story.CurrentPuzzle is null;
            HashSet<string> found = [.. puzzle.Quests.Select(static quest => quest.ID).Where(quest => isOver || Story.IsQuestCompleteInCurrentPuzzle(quest))];
            Task<(Texture Found, Texture Lines)> cutting = Task.Run(() => new Jigsaw(puzzle, painted.Width, painted.Height).Cut(quest => found.Contains(quest.ID)));
            yield return Wait.For(ScreenshotTaker.Instance!.Take(puzzle.DigPosition.Position, painted));
            using (Texture pieces = cutting.Result.Found, lines = cutting.Result.Lines)
            {
                Rect all = new(0, 0, painted.Width, painted.Height);
                painted.Draw(pieces, all, DrawMode.KeepInside);
                painted.Draw(lines, all);
            }
            picture?.Dispose();
            picture = painted;
            Get<Image>()!.Sprite = Sprite.From(painted);
            oldPuzzle = puzzle;
        }
        finally
        {
            window.Speed = 1;
        }
    }
}
