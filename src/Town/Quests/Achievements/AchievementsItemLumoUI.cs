using static Quests.GameAchievementLevel;

namespace Quests;

/// <summary>An achievement at the level that the player works on: a star for each level that is reached, the way to the next, and the prize.</summary>
public sealed class AchievementsItemLumoUI : Component
{
    private static readonly Vector3 Swelling = new(0.12f, 0.12f, 0);

    [Setting] private Label Title = null!;
    [Setting] private Label Description = null!;
    [Setting] private Image Icon = null!;

    /// <summary>One star for each level; those that are reached shine.</summary>
    [Setting] private Image[] Levels = [];
    [Setting] private Slider progress = null!;
    [Setting] private Label ProgressText = null!;
    [Setting] private Label Cost = null!;
    [Setting] private LumoUISimpleButton take = null!;

    // One of them is shown.
    [Setting] private SceneObject inProgress = null!;
    [Setting] private SceneObject complete = null!;

    private static GameAchievementManager Manager => new(State.Player);

    public void Show(GameAchievement achievement)
    {
        // The first whose prize the player doesn't have; after all of them the last.
        GameAchievementLevel current = achievement.Levels.FirstOrDefault(static level => Manager.GetStatus(level) != LevelStatus.Closed) ?? achievement.Levels[^1];
        LevelStatus status = Manager.GetStatus(current);
        int count = Math.Min(Manager.Progress(achievement), current.Count);
        Title.Term = achievement.TitleId;
        Description.OnTranslating = text => string.Format(text, current.Count);
        Description.Term = current.InfoId;
        Icon.Sprite = Resources.Load<Sprite>(achievement.IconId);
        for (int i = 0; i < Levels.Length; i++)
        {
            Levels[i].Object.SetActive(i < achievement.Levels.Count);
            Levels[i].Sprite = Resources.Load<Sprite>(i < achievement.Levels.Count && Manager.GetStatus(achievement.Levels[i]) != LevelStatus.Active ? "ui/ui_star_great" : "ui/ui_star_missing");
        }
        bool isReached = status != LevelStatus.Active;
        progress.Value = isReached ? 1 : (float)count / current.Count;
        ProgressText.Text = $"{(isReached ? current.Count : count)} / {current.Count}";
        Cost.Text = $"{current.Prize.Val}";
        take.Object.SetActive(status == LevelStatus.Done);
        take.NotFsmAction = () =>
        {
            Manager.TakePrize(current, take.Node);
            Sound.Play("map_coins_use");
            Tween.PunchScale(Object, Swelling).Start();
            Show(achievement);
        };
        inProgress.SetActive(status == LevelStatus.Active);
        complete.SetActive(status == LevelStatus.Closed);
    }
}
