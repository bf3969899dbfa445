using Game.Cutscenes;
using Quarrowfall.Town.Land.Locations;

namespace Quests;

/// <summary>What a quest gives, as its windows show it: the picture, its name, how many of it, and the piece of the chapter's picture that comes along.</summary>
public sealed class QuestPrize : Component
{
    [Setting] private Image m_RewardIconLgui = null!;
    [Setting] private SceneObject m_puzzleReward = null!;

    /// <summary>Shown only for several decorations.</summary>
    [Setting] private Label m_count = null!;

    /// <summary>Not in every window.</summary>
    [Setting] private Label? rewardName;

    public void Show(PuzzleQuest quest)
    {
        PuzzleQuestRewardDescription reward = quest.Reward;
        Sprite? picture = PictureOf(quest);
        m_RewardIconLgui.Sprite = picture;
        m_RewardIconLgui.Object.SetActive(picture is not null);
        m_RewardIconLgui.Node.Rect!.AnchoredPosition = quest.CustomIcon.ShiftPosition;
        m_RewardIconLgui.Node.LocalScale = new(quest.CustomIcon.Scale, quest.CustomIcon.Scale, 1);
        m_puzzleReward.SetActive(quest.RewardPuzzlePiece);
        m_count.Text = reward is { Type: PuzzleQuestRewardDescription.RewardType.Decoration, BuildingInfo.Count: > 1 and int count } ? CountText.Times(count) : "";
        if (rewardName != null)
            rewardName.Term = NameOf(reward);
    }

    private static Sprite? PictureOf(PuzzleQuest quest) => quest switch
    {
        { CustomIcon: { Type: PuzzleQuestCustomIconDescription.IconType.NonAtlas, Path: var path } } => Resources.Load<Sprite>(path),
        { CustomIcon.Type: PuzzleQuestCustomIconDescription.IconType.SprxAtlas } or { Reward.Type: PuzzleQuestRewardDescription.RewardType.Location } => null,
        { Reward: { Type: PuzzleQuestRewardDescription.RewardType.Collection, CollectionItemId: var find } } => new CollectionItemDescription(find).Picture,
        { Reward.BuildingInfo: var building } => building.Picture,
    };

    private static string NameOf(PuzzleQuestRewardDescription reward) => reward switch
    {
        { Type: PuzzleQuestRewardDescription.RewardType.Location, Location: var district } => DarknessPart.NameTermOf((byte)district),
        { Type: PuzzleQuestRewardDescription.RewardType.Collection, CollectionItemId: var find } => new CollectionItemDescription(find).NameTerm,
        _ => reward.BuildingInfo.Id == "" ? "" : CutsceneCaller.NameTermOf(reward.BuildingInfo.Id),
    };
}
