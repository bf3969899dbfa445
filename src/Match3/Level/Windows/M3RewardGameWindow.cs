using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Reports;

namespace MatchGame;

/// <summary>
/// Shows what a won level has paid. Whichever way the player leaves, the rewards first fly to their counters and are counted up;
/// the town itself adds them to the player's state when it takes in the level's result.
/// </summary>
public sealed class M3RewardGameWindow : Component
{
    private const float WindowTime = 0.35f;
    private const float FlightTime = 0.6f, FlightPause = 0.15f, FlightArch = 1.2f;

    /// <summary>Seconds in which the emptied box goes with all that leads on, and its size at the end of them.</summary>
    private const float EmptyTime = 0.25f, EmptySize = 0.85f;

    /// <summary>Ways in which the citizen asks; they take turns from level to level.</summary>
    private const int Questions = 5;

    [Setting] private RewardParam _magicDust = null!;
    [Setting] private RewardParam _stars = null!;

    // Only for the player to see; they change when a life comes back.
    [Setting] private CustomCounter _coins = null!;
    [Setting] private CustomCounter _lives = null!;

    /// <summary>A citizen asks whether to go on with the next level.</summary>
    [Setting] private OpacityGroup _nextLevelBubble = null!;
    [Setting] private Label _nextLevelWords = null!;
    [Setting] private OpacityGroup _tapToContinue = null!;

    /// <summary>Doubles the dust for a film; this edition doesn't offer it.</summary>
    [Setting] private LumoUISimpleButton _sarvikAdsButton = null!;

    /// <summary>Holds the rewards with their amounts, until they fly.</summary>
    [Setting] private OpacityGroup _box = null!;

    /// <summary>Lies above the window; the flying pictures are copied there.</summary>
    [Setting] private Node _flightLayer = null!;

    private LoadMatch3Game? nextLevel;
    private Action<LoadMatch3Game?> goOn = static _ => { };
    private bool isFly;
    private Routine? presentation;

    /// <summary>The kinds that the level pays, in the order in which they are shown.</summary>
    private IEnumerable<RewardParam> Paid => new[] { _stars, _magicDust }.Where(static reward => reward.Amount > 0);

    /// <param name="answer">Hears with which level the player goes on; null for the town.</param>
    public void Initialize(int magicDust, int stars, Action<LoadMatch3Game?> answer)
    {
        goOn = answer;

        // The town hasn't paid out anything of this visit yet, which may have been several levels.
        LevelResult[] won = Match3Result.Load()!.CompletedGames;
        _stars.Prepare(stars, SaveDataAtapter.Player.QuestStars + won.Sum(static level => level.StarCount));
        _magicDust.Counter.Object.SetActive(magicDust > 0);
        _magicDust.Prepare(magicDust, SaveDataAtapter.Player.MagicDust + won.Sum(static level => Math.Max(level.GameCurrencyCount, 0)));

        LoadMatch3Game level = GameController.MatchParams!;
        nextLevel = level.ShowPlayNextLevelButton || !level.ShowExitToTownButton ? BoardScene.Current.GetNextLevel(level) : null;
        _nextLevelBubble.Object.SetActive(nextLevel is not null);
        _nextLevelWords.Term = $"match3.reward.next{level.Number % Questions + 1}";
        _tapToContinue.Object.SetActive(level.ShowExitToTownButton || nextLevel is null);
        isFly = false;
        ShowBox(1);
        _sarvikAdsButton.Object.SetActive(magicDust > 0 && AdsHelper.IsOffered(AdsHelper.DoubleDust));
    }

    public void ReturnToTownClick() => Leave(null);

    public void RunNextLevelClick()
    {
        if (nextLevel is null || isFly)
            return;
        CityReports.LevelBegins(Analytics.CityEventCategory.ContinueGame, nextLevel.LevelPath);
        Leave(nextLevel);
    }

    protected override void OnCreated() => _sarvikAdsButton.NotFsmAction = DoubleDust;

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

    /// <summary>The level's own dust comes with its result; as much again is the player's at once.</summary>
    private async void DoubleDust()
    {
        int dust = _magicDust.Amount;
        if (!await AdsHelper.ShowAndroidRewardAd(AdsHelper.DoubleDust, [new(RewardName.dust, dust)]))
        {
            GameScreen.Current.Say("film_failed");
            return;
        }
        _sarvikAdsButton.Object.SetActive(false);
        _magicDust.Double();
    }

    private IEnumerator<Wait> Present()
    {
        yield return Wait.Seconds(WindowTime);
        foreach (RewardParam reward in Paid)
            yield return Wait.For(reward.Present());
    }

    private void Leave(LoadMatch3Game? next)
    {
        if (isFly)
            return;
        isFly = true;
        presentation?.Stop();
        _nextLevelBubble.ShowSoftly(false, EmptyTime);
        _tapToContinue.ShowSoftly(false, EmptyTime);
        _sarvikAdsButton.Object.SetActive(false);
        float delay = 0;
        int left = Paid.Count();
        foreach (RewardParam reward in Paid)
        {
            int flying = reward.ShownPictures.Length;
            reward.ShowAmount(reward.Amount);
            foreach (SceneObject picture in reward.ShownPictures)
            {
                Fly(picture, reward.Target, delay, () =>
                {
                    if (--flying == 0)
                        CountUp(reward.Counter, reward.Total);
                });
                delay += FlightPause;
            }
        }
        Tween.Value(EmptyTime).Target(_box).OnUpdate(progress => ShowBox(1 - progress)).Start();

        void CountUp(CustomCounter counter, int total)
        {
            counter.CompleteAction = () =>
            {
                counter.CompleteAction = null;
                if (--left > 0)
                    return;
                Object.GetInParents<WindowAnimationController>()!.Hide();
                goOn(next);
            };
            counter.SetValue(total);
        }
    }

    private void ShowBox(float strength)
    {
        _box.Alpha = strength;
        _box.Node.LocalScale = new(float.Lerp(EmptySize, 1, strength));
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
            float way = Easing.SmoothStep(progress), arch = MathF.Sin(way * MathF.PI) * FlightArch;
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
