using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Prizes;
using Quarrowfall.Town.Reports;
using Tutorials;

namespace Quarrowfall.Town.Land.Gardens;

/// <summary>Lets a building make coins or dust, again and again. A bubble tells when there is something to fetch.</summary>
public sealed class PrizeBuilding : Component
{
    private const float LookEvery = 0.5f;

    [Setting] private List<DailyPrize> dailyPrizes = [];

    /// <summary>Seconds of work, for each level from the first.</summary>
    [Setting] private int[] m_ElementsCraftTimes = [];

    /// <summary>The first prize comes sooner.</summary>
    [Setting] private float m_InitialCraftDelay = 3;

    private GardenCraft? craft;

    private MapObject Building => Get<MapObject>()!;

    /// <summary>A ruin makes nothing, and neither does a building on which others work.</summary>
    public bool IsWorking => Building.CurrentLevel.level > 0 && !Building.newCreated && !Building.IsBusy && !State.Current.IsAlien && PrizesNow.Any();

    public bool IsReadyToDrop => craft is { TimeLeft: <= 0 };

    public CurrencyType CraftResourceType => craft?.Prize ?? default;

    public string TimerText => TimeText.LeftTimeWithHourToString(craft?.TimeLeft ?? 0);

    /// <summary>Among these chance decides.</summary>
    public IEnumerable<DailyPrize> PrizesNow => dailyPrizes.Where(prize => prize.BuildingLevel == Building.CurrentLevel.level);

    /// <summary>A tap on the house means the same as one on its bubble. Answers whether there was any.</summary>
    public bool TakeTap()
    {
        bool isOffered = Building.Popups.IsPopupVisible<InformerGarden>();
        if (isOffered)
            DropPrize();
        return isOffered;
    }

    /// <summary>Lays the prize before the building and goes on with the next one.</summary>
    public void DropPrize()
    {
        if (!IsReadyToDrop)
        {
            GameScreen.Current.Say("alert_garden_craft_in_seconds", TimerText);
            return;
        }
        GardenCraft done = craft!;
        Building.Popups.RemovePopup<InformerGarden>();
        State.Player.SaveTogether(() =>
        {
            Building.Map.Prizes.CreatePrize<CurrencyPrize>(Building, done.Prize == CurrencyType.Premium ? "coins" : "dust").SetCount(done.Count);
            Craft(m_ElementsCraftTimes[Math.Min(Building.CurrentLevel.level, m_ElementsCraftTimes.Length) - 1]);
        });
        TownReports.PrizeMade(Building, done.Prize, done.Count);
    }

    protected override void OnEnabled() => Run(Work());

    private IEnumerator<Wait> Work()
    {
        for (; ; )
        {
            yield return Wait.Seconds(LookEvery);
            UpdateBuilding();
        }
    }

    private void UpdateBuilding()
    {
        if (!IsWorking || !Building.Map.Loaded || Building.Object.GetInChildren<BuildDoneEffect>() != null)
        {
            Building.Popups.HidePopup<InformerGarden>();
            return;
        }
        craft ??= GardenCraft.Of(Building, dailyPrizes[0].PrizeType);
        if (craft == null)
            Craft(m_InitialCraftDelay);

        // The story comes first.
        if (Building.Popups.Wears<PopupQuestTouch>() || Building.Popups.Wears<PopupPuzzleTouch>())
            Building.Popups.HidePopup<InformerGarden>();
        else if (!Building.Selectable.Selected && IsReadyToDrop && Tutorial.IsTutorialPlayed(Tutorial.Type.Decoration))
        {
            if (!Building.Popups.IsPopupVisible<InformerGarden>())
                ShowInformer();
            else if (Stage.Current.IsFree && !Tutorial.IsTutorialActive())
                Tutorial.StartTutorial(Tutorial.Type.RewardHouses);
        }
    }

    private void Craft(float seconds)
    {
        DailyPrize next = Chance.Pick([.. PrizesNow])!;
        double now = State.Current.RealTime;
        craft = new(Building.identifier, Building.Instance, new(now, now + seconds), next.PrizeType, next.PrizeCount);
        craft.Save();
    }

    private void ShowInformer()
    {
        InformerGarden bubble = Building.Popups.GetOrCreatePopup<InformerGarden>();
        bubble.SetPrize(CraftResourceType);
        bubble.SetCallback(DropPrize);
        bubble.Show();
    }
}
