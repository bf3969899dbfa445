namespace MatchGame;

/// <summary>What the player has in this level: he gets to know the board's rewards and boosters one after another.</summary>
public sealed partial class TutorialController
{
    public static readonly BonusActivityModel.BonusType[] StartingBoosters =
        [BonusActivityModel.BonusType.FirstInroductoryBonus, BonusActivityModel.BonusType.SecondIntroductoryBonus, BonusActivityModel.BonusType.ThirdIntroductoryBonus];

    private TutorialBonusActivityDescription[] activities = [];

    /// <summary>The level pays magic dust.</summary>
    public bool IsCalculatePoints => Find(BonusActivityModel.BonusType.Points)?.m_IsActive ?? true;

    /// <summary>The player has learned all boosters with which a level can begin, and not only now.</summary>
    public bool AreStartingBoostersKnown => StartingBoosters.All(IsBonusAvailable) && !StartingBoosters.Any(IsStartingBonusInTutorial);

    public bool IsBonusAvailable(BonusActivityModel.BonusType kind) => Find(kind)?.m_IsActive ?? false;

    public bool IsRestoringBonusEveryLaunch(BonusActivityModel.BonusType kind) => Find(kind)?.m_RestoreEveryLaunch ?? false;

    public bool IsStartingBonusInTutorial(BonusActivityModel.BonusType kind) => Find(kind)?.m_ShowTutorial ?? false;

    public string GetStartingBonusTutorialTerm(BonusActivityModel.BonusType kind) => Find(kind)?.m_TutorialLocalizationKey ?? "";

    /// <summary>Gives the level the rewards and boosters that the player knows by now.</summary>
    public void InitActiveBonuses()
    {
        PatternsDescription.PreparePatterns(activities);
        GameControllerBase.BonusController.Prepare();
        GameControllerBase.StarBonusController.Init(Find(BonusActivityModel.BonusType.Star)?.m_IsActive ?? true);
        panel.Find(TutorialGameStepElementHighlightedObjectType.Points)!.Object.SetActive(IsCalculatePoints);
    }

    private TutorialBonusActivityDescription? Find(BonusActivityModel.BonusType kind) => Array.Find(activities, entry => entry.m_BonusType == kind);
}
