namespace MatchGame;

/// <summary>
/// Shows a starting booster that is new, in the start window: gives the player some of it, and points at it at each start until the player has used one.
/// </summary>
public sealed class Match3IntroBonuses : Component
{
    private const int Gift = 3;

    /// <summary>A citizen who speaks of the booster.</summary>
    [Setting] private OpacityGroup m_dialogWindow = null!;
    [Setting] private Label m_dialogText = null!;
    [Setting] private TutorialPointers pointers = null!;

    /// <summary>What the boosters are for. The citizen says it better, and the arrow may need the room.</summary>
    [Setting] private OpacityGroup heading = null!;

    private Match3StartingBonusItemView? taught;

    /// <summary>The level begins, and teaches this booster.</summary>
    public void Prepare(Match3StartingBonusItemView slot)
    {
        ILevelPlayer player = SaveDataAtapter.Player;
        Match3StartingBonusType type = slot.BonusType;
        bool isNew = player.StartLessonOf(type);
        if (isNew)
            player.SetStartingBoosters(type, player.GetStartingBoosters(type) + Gift);
        taught = isNew || player.GetStartingBoosterUses(type) == 0 ? slot : null;
    }

    /// <summary>The window stands, so that it can be pointed at.</summary>
    public void Begin()
    {
        if (taught == null)
            return;
        m_dialogText.Term = GameControllerBase.TutorialController.GetStartingBonusTutorialTerm(taught.ActivityType);

        // He pops up. Faded in as well, he would have the charms behind him in his face.
        m_dialogWindow.Return();
        m_dialogWindow.Object.SetActive(true);
        heading.Object.SetActive(false);
        pointers.PointAt(taught.Node);
    }

    /// <summary>The player has touched a booster, or goes.</summary>
    public void End()
    {
        taught = null;
        m_dialogWindow.ShowSoftly(false);
        heading.ShowSoftly(true);
        pointers.Clear();
    }
}
