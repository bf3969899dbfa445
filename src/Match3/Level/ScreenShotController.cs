namespace MatchGame;

/// <summary>
/// The scenery behind the board. Levels of a timed event dress it up. It stands still, so a level draws it once and then shows that picture.
/// </summary>
public sealed class ScreenShotController : Component
{
    /// <summary>The light in which some quests are played.</summary>
    public sealed class Mood
    {
        /// <summary>How their names begin. The longest beginning decides, so that a quest can leave its chapter's light.</summary>
        public string[] Quests { get; set; } = [];
        public Sprite Scenery { get; set; } = null!;

        /// <summary>What this light makes of snow.</summary>
        public Color Snow { get; set; } = Color.White;

        /// <summary>How many letters of a quest's name it knows.</summary>
        public int Knows(string quest) => Quests.Where(name => quest.StartsWith(name, StringComparison.Ordinal)).Max(static name => (int?)name.Length) ?? 0;
    }

    /// <summary>Seconds for which the window has to keep its size: while it is pulled larger, each frame has another one.</summary>
    private const float SettlingTime = 0.3f;

    /// <summary>A layer that only the picture's camera sees.</summary>
    private const int PictureLayer = 9;

    [Setting] private SceneObject _oldBackGroundImage = null!;
    [Setting] private Image _newBackgroundImage = null!;

    /// <summary>It is off and draws only for the picture.</summary>
    [Setting] private Camera _cameraM3 = null!;

    [Setting] private SceneObject _enableEventObject = null!;

    /// <summary>The first one is also for the quests that none names.</summary>
    [Setting] private List<Mood> moods = [];

    /// <summary>The scenery of all levels as long as the town lies in snow.</summary>
    [Setting] private Sprite snow = null!;

    private Vector2 screenSize;
    private RenderTexture? picture;

    private Camera View => Object.GetInParents<Canvas>()!.Camera!;

    /// <summary>A level begins.</summary>
    public void Init(LoadMatch3Game level)
    {
        string quest = BoardScene.Current.GetQuest(level.LevelPath);
        Mood mood = moods.MaxBy(mood => mood.Knows(quest))!;
        Image scenery = _oldBackGroundImage.Get<Image>()!;
        (scenery.Sprite, scenery.Color) = BoardScene.Current.IsWinter ? (snow, mood.Snow) : (mood.Scenery, Color.White);
        _enableEventObject.SetActive(level.QuestType == QuestType.GameEvent);
        TakeSoon();
    }

    public void Clear()
    {
        StopRoutines();
        _oldBackGroundImage.SetActive(true);
        _newBackgroundImage.Object.SetActive(false);
        _newBackgroundImage.Sprite = null;
        picture?.Dispose();
        picture = null;
    }

    /// <summary>In a window of another size the picture would be blurred.</summary>
    protected override void OnUpdate()
    {
        if (screenSize != Screen.Size || picture is { IsLost: true })
            TakeSoon();
    }

    private void TakeSoon()
    {
        Clear();
        screenSize = Screen.Size;
        Run(TakeWhenSettled());
    }

    private IEnumerator<Wait> TakeWhenSettled()
    {
        yield return Wait.Seconds(SettlingTime);
        yield return Wait.For(WaitForViewer());
        picture = Take();
        _newBackgroundImage.Sprite = Sprite.From(picture);
        _newBackgroundImage.Object.SetActive(true);
        _oldBackGroundImage.SetActive(false);
    }

    /// <summary>
    /// Until all of the scenery can be seen it stays as it is: painting it for a large window may take seconds on a busy machine,
    /// and the game would stand still for them. Where nobody looks, a level needs no picture.
    /// </summary>
    private IEnumerator<Wait> WaitForViewer()
    {
        bool isSeen = false;
        void See() => isSeen = true;
        View.DrawnWhole += See;
        try
        {
            yield return Wait.Until(() => isSeen);
        }
        finally
        {
            View.DrawnWhole -= See;
        }
    }

    /// <summary>It stays on the graphics card, for bringing it back and forth would be noticed.</summary>
    private RenderTexture Take()
    {
        Node scenery = _oldBackGroundImage.Node;
        Rect area = scenery.Rect!.Local;
        Vector3 low = scenery.ToWorld(new(area.X, area.Y, 0)), high = scenery.ToWorld(new(area.X + area.Width, area.Y + area.Height, 0));
        Vector2 size = new(high.X - low.X, high.Y - low.Y), pixels = size * View.PixelsAUnit;
        RenderTexture drawn = new((int)MathF.Ceiling(pixels.X), (int)MathF.Ceiling(pixels.Y));
        _cameraM3.Area = size;
        _cameraM3.Target = drawn;
        _oldBackGroundImage.Layer = PictureLayer;
        try
        {
            _cameraM3.DrawNow();
        }
        finally
        {
            // A picture for which there is no room must not take the scenery away.
            _oldBackGroundImage.TakeParentLayer();
            _cameraM3.Target = null;
        }
        return drawn;
    }
}
