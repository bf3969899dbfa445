using Quarrowfall.Town.Land.Prizes;
using Quarrowfall.Town.Ui.Lives;
using Tutorials;

namespace Quests;

/// <summary>Stands on the town's root: while the player's town can be seen, the story goes on in it.</summary>
public sealed class TownStory : Component
{
    [Setting] private Map map = null!;

    /// <summary>The state that the story was taken up from; it may be replaced during a run.</summary>
    private GameState? state;

    private Storyteller teller = null!;
    private bool isTelling, hasLookedForLessons;

    // Kept, because at the end of the game the singletons may be gone before the town.
    private GameQuestsManager Story { get; set; } = null!;

    protected override void OnCreated()
    {
        Story = GameQuestsSingleton.Instance.QuestsManager;
        Story.QuestObjectsManager.GeneralLoad(map);
        teller = new(map, Story);
        map.QuestPlace = Story.QuestObjectsManager.GetCurrentQuestObjectPosition;
        Story.LivesRanOut += TellWhenLivesCome;
        Story.Changed += LookForLessons;
    }

    protected override void OnEnabled()
    {
        if (state != State.Player)
        {
            state = State.Player;
            Story.M3State = Match3State.StartGame;
            Story.LoadUsed();
            Story.QuestRewardsManager.OpenPaidDistricts(map);
            WonDecorations.Exchange(state);
        }
        isTelling = hasLookedForLessons = false;
    }

    protected override void OnUpdate()
    {
        if (State.Current.IsAlien || !Stage.Current.IsOpen)
            return;
        if (Story.M3State != Match3State.InTown)
            Story.ReturnToTown();
        if (!isTelling)
            Run(teller.Tell());
        isTelling = true;
        if (hasLookedForLessons || Tutorial.IsTutorialActive())
            return;
        hasLookedForLessons = true;
        TutorialOnTownLoadLauncher.TryToLaunchTutorials(Story);
    }

    /// <summary>What a hint is about goes now, and that isn't the player's doing.</summary>
    protected override void OnDisabled() => Tutorial.Postpone();

    protected override void OnDestroyed()
    {
        Story.LivesRanOut -= TellWhenLivesCome;
        Story.Changed -= LookForLessons;
    }

    /// <summary>What has become due now comes before a hint that still waits for its time.</summary>
    private void LookForLessons()
    {
        Tutorial.Postpone();
        hasLookedForLessons = false;
    }

    private void TellWhenLivesCome() => Run(Stage.Current.Show(Act.LastLevel, static () => DialogsManager.GetWindowFSMLumoUI(LifesLumoUI.WindowName).Show()));
}
