using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Prizes;
using Quarrowfall.Town.Ui.Hud;
using Tutorials;

namespace Quests;

/// <summary>Stands on the town's root: while the town and its screen can be seen, the story goes on in it.</summary>
public sealed class TownStory : Component
{
    [Setting] private Map map = null!;

    /// <summary>The state that the story was taken up from; it may be replaced during a run.</summary>
    private GameState? state;

    private bool hasLookedForLessons, isNewStay;

    // Kept, because at the end of the game the singletons may be gone before the town.
    private GameQuestsManager Story { get; set; } = null!;

    protected override void OnCreated()
    {
        Story = GameQuestsSingleton.Instance.QuestsManager;
        Story.QuestObjectsManager.GeneralLoad(map);
        map.QuestPlace = Story.QuestObjectsManager.GetCurrentQuestObjectPosition;
        Story.LivesRanOut += TellWhenLivesCome;
        Story.Changed += LookForLessons;
    }

    protected override void OnEnabled()
    {
        if (state != State.Player)
        {
            state = State.Player;
            Story.ReInitQuest();
            Story.LoadUsed();
            Story.QuestRewardsManager.OpenPaidDistricts(map);
            WonDecorations.Exchange(state);
        }
        Story.IsMapLoaded = true;
        hasLookedForLessons = false;
        isNewStay = true;
    }

    protected override void OnUpdate()
    {
        IGameScreen screen = GameScreen.Current;
        Story.IsHUDLoaded |= screen is { IsCovered: false, IsMoving: false };
        if (hasLookedForLessons || Tutorial.IsTutorialActive() || !Story.IsHUDLoaded || Story.M3State != Match3State.InTown || screen.IsCovered)
            return;
        hasLookedForLessons = true;
        TutorialOnTownLoadLauncher.TryToLaunchTutorials(Story, isNewStay);
        isNewStay = false;
    }

    protected override void OnDisabled() => Story.IsMapLoaded = Story.IsHUDLoaded = false;

    protected override void OnDestroyed()
    {
        Story.QuestObjectsManager.Clear();
        Story.LivesRanOut -= TellWhenLivesCome;
        Story.Changed -= LookForLessons;
    }

    private void LookForLessons() => hasLookedForLessons = false;

    private static void TellWhenLivesCome() => DialogsManager.GetWindowFSMLumoUI("SarvikHealthInProgressWindow").Show();
}
