using System.Globalization;
using Quarrowfall.Game.Ui.Hud.Counters;

namespace MatchGame;

/// <summary>
/// Shows what a won level has paid. Whichever way the player leaves, the rewards first fly to their counters and are counted up;
/// the town itself adds them to the player's state when it takes in the level's result.
/// </summary>
public sealed class M3RewardGameWindow : Component
{
    /// <summary>One kind of reward: its pictures in the window, and the counter that they fly to.</summary>
    public sealed class RewardParam
    {
        public SceneObject Panel { get; set; } = null!;
        public Label Amount { get; set; } = null!;

        /// <summary>As many are shown as the player gets, at most all.</summary>
        public SceneObject[] Pictures { get; set; } = [];
        public Node Target { get; set; } = null!;
        public CustomCounter Counter { get; set; } = null!;
    }

    private const float WindowTime = 0.35f, LandingTime = 0.28f, CountingTime = 0.8f;
    private const float FlightTime = 0.6f, FlightPause = 0.15f, FlightArch = 1.2f;

    [Setting] private RewardParam _magicDust = null!;
    [Setting] private RewardParam _stars = null!;

    // Only for the player to see; they change when a life comes back.
    [Setting] private CustomCounter _coins = null!;
    [Setting] private CustomCounter _lives = null!;

    /// <summary>A citizen asks whether to go on with the next level.</summary>
    [Setting] private SceneObject _nextLevelBubble = null!;
    [Setting] private SceneObject _tapToContinue = null!;

    /// <summary>Lies above the window; the flying pictures are copied there.</summary>
    [Setting] private Node _flightLayer = null!;

    private readonly List<Payment> payments = [];
    private int dustTotal = -1, starTotal = -1;
    private LoadMatch3Game? nextLevel;
    private bool isFly;
    private Routine? presentation;

    /// <summary>What one opening pays of a kind, and the player's total with it.</summary>
    private readonly record struct Payment(RewardParam Reward, int Amount, int Total)
    {
        public ReadOnlySpan<SceneObject> Pictures => Reward.Pictures.AsSpan(0, Math.Min(Amount, Reward.Pictures.Length));
    }

    public void Initialize(int magicDust, int stars)
    {
        // Several levels may be played before the town pays anything out.
        if (dustTotal < 0)
            (dustTotal, starTotal) = (SaveDataAtapter.Player.MagicDust, SaveDataAtapter.Player.QuestStars);
        payments.Clear();
        Prepare(_stars, stars, ref starTotal);
        Prepare(_magicDust, magicDust, ref dustTotal);

        LoadMatch3Game level = GameController.MatchParams!;
        nextLevel = level.ShowPlayNextLevelButton || !level.ShowExitToTownButton ? BoardScene.Current.GetNextLevel(level) : null;
        _nextLevelBubble.SetActive(nextLevel is not null);
        _tapToContinue.SetActive(level.ShowExitToTownButton || nextLevel is null);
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

    protected override void OnEnabled()
    {
        OnUpdate();
        presentation = Run(Present());
    }

    protected override void OnUpdate()
    {
        _coins.SetValue(SaveDataAtapter.Player.Coins);
        _lives.SetValue(SaveDataAtapter.Player.Lives);
    }

    private void Prepare(RewardParam reward, int amount, ref int total)
    {
        reward.Panel.SetActive(amount > 0);
        Array.ForEach(reward.Pictures, static picture => picture.SetActive(false));
        reward.Amount.Text = "";
        reward.Counter.SetValue(total);
        total += amount;
        if (amount > 0)
            payments.Add(new(reward, amount, total));
    }

    /// <summary>The pictures land one after another, each with its part of the amount; a great amount is counted up.</summary>
    private IEnumerator<Wait> Present()
    {
        yield return Wait.Seconds(WindowTime);
        foreach (Payment payment in payments)
        {
            for (int i = 0; i < payment.Pictures.Length; i++)
            {
                payment.Pictures[i].SetActive(true);
                yield return Wait.Seconds(LandingTime);
                if (payment.Amount <= payment.Reward.Pictures.Length)
                    ShowAmount(payment.Reward, i + 1);
            }
            if (payment.Amount <= payment.Reward.Pictures.Length)
                continue;
            for (float time = 0; time < CountingTime; time += Time.Delta)
            {
                ShowAmount(payment.Reward, (int)(payment.Amount * time / CountingTime));
                yield return Wait.Frame;
            }
            ShowAmount(payment.Reward, payment.Amount);
            Sound.Play("magic_02");
            Tween.PunchScale(payment.Reward.Amount, new(0.25f, 0.25f, 0), 0.4f);
        }
    }

    private static void ShowAmount(RewardParam reward, int amount) => reward.Amount.Text = amount.ToString("+#,0", CultureInfo.InvariantCulture);

    private void Leave(Action exit)
    {
        if (isFly)
            return;
        isFly = true;
        presentation?.Stop();
        _nextLevelBubble.SetActive(false);
        _tapToContinue.SetActive(false);
        float delay = 0;
        int left = payments.Count;
        foreach (Payment payment in payments)
        {
            int flying = payment.Pictures.Length;
            ShowAmount(payment.Reward, payment.Amount);
            foreach (SceneObject picture in payment.Pictures)
            {
                Fly(picture, payment.Reward.Target, delay, () =>
                {
                    if (--flying == 0)
                        CountUp(payment);
                });
                delay += FlightPause;
            }
        }

        void CountUp(Payment payment)
        {
            CustomCounter counter = payment.Reward.Counter;
            counter.CompleteAction = () =>
            {
                counter.CompleteAction = null;
                if (--left > 0)
                    return;
                Object.GetInParents<WindowAnimationController>()!.Hide();
                exit();
            };
            counter.SetValue(payment.Total);
        }
    }

    private void Fly(SceneObject picture, Node target, float delay, Action arrived)
    {
        // The player may leave before everything has landed.
        picture.SetActive(true);
        SceneObject flying = picture.Find("picture")!.Clone(_flightLayer);
        Vector3 from = picture.Node.WorldPosition, to = target.WorldPosition;
        flying.Node.WorldPosition = from;
        flying.Node.LocalScale = Vector3.One;
        flying.Get<Image>()!.Alpha = 1;
        picture.SetActive(false);
        Tween.Value(FlightTime, delay).OnStart(static () => Sound.Play("FlyToIntefaceButton")).OnUpdate(progress =>
        {
            // Speeds up on the way, in an arch, and shrinks to the counter's picture.
            float way = progress * progress * (3 - 2 * progress), arch = MathF.Sin(way * MathF.PI) * FlightArch;
            flying.Node.WorldPosition = Vector3.Lerp(from, to, way) + new Vector3(arch, 0, 0);
            flying.Node.LocalScale = new(1 - 0.45f * way, 1 - 0.45f * way, 1);
        }).OnComplete(() =>
        {
            Sound.Play("FlyEnd");
            flying.Destroy();
            arrived();
        }).Start();
    }
}
