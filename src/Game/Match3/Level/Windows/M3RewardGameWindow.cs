using Quarrowfall.Game.Ui.Hud.Counters;
using Quarrowfall.Engine.Audio;

namespace MatchGame;

/// <summary>
/// Shows what a won level has paid. Whichever way the player leaves, the rewards first fly to their counters and are counted up;
/// the town itself adds them to the player's state when it takes in the level's result.
/// </summary>
public sealed class M3RewardGameWindow : Component
{
    /// <summary>One kind of reward: its picture in the window, and the counter that it flies to.</summary>
    public sealed class RewardParam
    {
        public SceneObject Panel { get; set; } = null!;
        public Label Amount { get; set; } = null!;
        public Node Picture { get; set; } = null!;
        public Node Target { get; set; } = null!;
        public CustomCounter Counter { get; set; } = null!;
    }

    private const float FlightTime = 0.6f, FlightPause = 0.15f, FlightArch = 1.2f;

    [Setting] private RewardParam _magicDust = null!;
    [Setting] private RewardParam _stars = null!;

    /// <summary>A citizen asks whether to go on with the next level.</summary>
    [Setting] private SceneObject _nextLevelBubble = null!;
    [Setting] private SceneObject _tapToContinue = null!;

    /// <summary>Lies above the window; the flying pictures are copied there.</summary>
    [Setting] private Node _flightLayer = null!;

    private readonly List<(RewardParam Reward, int Total)> flights = [];
    private int dustTotal = -1, starTotal = -1;
    private LoadMatch3Game? nextLevel;
    private bool isFly;

    public void Initialize(int magicDust, int stars)
    {
        // Several levels may be played before the town pays anything out.
        if (dustTotal < 0)
            (dustTotal, starTotal) = (SaveDataAtapter.Player.MagicDust, SaveDataAtapter.Player.QuestStars);
        flights.Clear();
        Prepare(_magicDust, magicDust, ref dustTotal);
        Prepare(_stars, stars, ref starTotal);

        LoadMatch3Game level = GameController.MatchParams!;
        nextLevel = level.ShowPlayNextLevelButton || !level.ShowExitToTownButton ? BoardScene.Current.GetNextLevel(level) : null;
        _nextLevelBubble.SetActive(nextLevel is not null);
        _tapToContinue.SetActive(nextLevel is null);
        isFly = false;
    }

    public void ReturnToTownClick() => Leave(static () => GameControllerBase.Instance.OnBackToTownClick());

    public void RunNextLevelClick()
    {
        if (nextLevel is not { } next)
            return;
        Leave(() =>
        {
            GameController.InitFromTown(next);
            BoardScene.Current.RestartMatchGame();
        });
    }

    private void Prepare(RewardParam reward, int amount, ref int total)
    {
        reward.Panel.SetActive(amount > 0);
        reward.Picture.Object.SetActive(true);
        reward.Amount.Text = $"+{amount}";
        reward.Counter.SetValue(total);
        total += amount;
        if (amount > 0)
            flights.Add((reward, total));
    }

    private void Leave(Action exit)
    {
        if (isFly)
            return;
        isFly = true;
        _nextLevelBubble.SetActive(false);
        _tapToContinue.SetActive(false);
        int left = flights.Count;
        for (int i = 0; i < flights.Count; i++)
        {
            (RewardParam reward, int total) = flights[i];
            Fly(reward, i * FlightPause, () =>
            {
                reward.Counter.CompleteAction = () =>
                {
                    reward.Counter.CompleteAction = null;
                    if (--left > 0)
                        return;
                    Object.GetInParents<WindowAnimationController>()!.Hide();
                    exit();
                };
                reward.Counter.SetValue(total);
            });
        }
    }

    private void Fly(RewardParam reward, float delay, Action arrived)
    {
        SceneObject flying = reward.Picture.Object.Clone(_flightLayer);
        Vector3 from = reward.Picture.WorldPosition, to = reward.Target.WorldPosition;
        Vector2 size = reward.Picture.WorldScale / _flightLayer.WorldScale;
        flying.Node.WorldPosition = from;
        flying.Node.LocalScale = new(size, 1);
        reward.Picture.Object.SetActive(false);
        Tween.Value(FlightTime, delay).OnStart(static () => Sound.Play("FlyToIntefaceButton")).OnUpdate(progress =>
        {
            // Speeds up on the way, in an arch, and shrinks to the counter's picture.
            float way = progress * progress * (3 - 2 * progress), arch = MathF.Sin(way * MathF.PI) * FlightArch;
            flying.Node.WorldPosition = Vector3.Lerp(from, to, way) + new Vector3(arch, 0, 0);
            flying.Node.LocalScale = new(size * (1 - 0.45f * way), 1);
        }).OnComplete(() =>
        {
            Sound.Play("FlyEnd");
            flying.Destroy();
            arrived();
        }).Start();
    }
}
