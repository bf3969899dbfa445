using Citizens;
using Game.Cutscenes;

namespace Quarrowfall.Town.DevTools;

/// <summary>What developers can do with the people of the town and what they have to tell.</summary>
internal static class PeopleCommands
{
    /// <summary>Seconds until a won quest shows its window.</summary>
    private const float Pause = 0.5f;

    private const string Ship = "b_flyingShip_balloon", GreaterSphere = "b_magicSphere";

    private static SpecialCitizensController People => Map.Instance!.Get<SpecialCitizensController>()!;

    /// <summary>None before the town is there: on the title screen nobody may ask for its story yet, or it would get a second one.</summary>
    public static IEnumerable<ConsoleCommand> All => Map.Instance == null ? [] : InTown.Select(static command => command.InTown());

    private static ConsoleCommand[] InTown =>
    [
        new("Story After") { Choices = [.. GameQuestsSingleton.Instance.QuestsManager.Config.Quests.Select(static quest => new ConsoleCommand(quest.ID, () => GoOnAfter(quest.ID)))] },
        new("Quest Window", ShowQuest),
        new("Library", static () => DialogsManager.GetWindowFSMLumoUI(LibraryWindow.WindowName).Show()),
        new("Achievements", static () => DialogsManager.GetWindowFSMLumoUI(AchievementsWindow.WindowName).Show()),
        new("Welcome Back") { Choices = [.. new[] { 1, 3, 10, 40, 70 }.Select(static days => new ConsoleCommand($"after {days} days", () => People.Greet(days)))] },
        new("Wishes")
        {
            Choices =
            [
                new("on", static () => CharacterDesiresManager.IsOn = true),
                new("off", static () => CharacterDesiresManager.IsOn = false),
                new("now", static () =>
                {
                    Map.Instance!.Get<CharacterDesiresManager>()!.EndTimers();
                    Map.Instance.Get<CharacterLocationDesiresManager>()!.EndTimers();
                }),
            ],
        },
        new("Scene")
        {
            Choices =
            [
                new("the sphere", static () => CutsceneCaller.RunScene(Map.Instance!, "s01", static () => { })),
                new("the greater sphere", static () => CutsceneCaller.RunScene(Map.Instance!, "s02", static () => { })),
                new("the statue", static () =>
                {
                    Stand("b_mysteryStatue");
                    CutsceneCaller.RunScene(Map.Instance!, "s03", static () => { });
                }),
                new("the airship", MoveShip),
                new("something for the album", DropFind),
                new("the night", static () =>
                {
                    Stand(GreaterSphere).SetActiveLevel(1);
                    CutsceneCaller.RunScene(Map.Instance!, "s06", static () => { });
                }),
                new("the morning", static () => CutsceneCaller.RunScene(Map.Instance!, "s04", static () => { })),
            ],
        },
        new("Start Tutorial")
        {
            Choices = [.. Tutorials.Tutorial.All.Select(static lesson => new ConsoleCommand($"{lesson}", () =>
            {
                Tutorials.Tutorial.CancelTutorial();
                State.Player.Hints = [];
                Tutorials.Tutorial.StartInfinityTutorial(lesson);
            }))],
        },
        new("Creature", static () => People.Citizens.SwitchCreature(!State.Player.IsScientistCreature)),
    ];

    /// <summary>The current quest is won, and its window offers the reward.</summary>
    public static void CompleteQuestTasks()
    {
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        Tutorials.Tutorial.CancelTutorial();
        story.WinQuest();

        // The lesson begins anew when the window has gone.
        if (story.CurrentQuest is { IsDone: true })
            Map.Instance!.Run(Stage.Current.Show(Act.Wanted, ShowQuest, pause: Pause));
    }

    /// <summary>The player has had all quests up to that one, with the houses that they gave, and all lessons.</summary>
    private static void GoOnAfter(string lastQuest)
    {
        Map map = Map.Instance!;
        GameQuestsManager manager = GameQuestsSingleton.Instance.QuestsManager;
        Table story = [];
        foreach (Puzzle chapter in manager.Config.Puzzles)
        {
            PuzzleQuest[] done = [.. chapter.Quests.Take(chapter.Quests.ToList().FindIndex(quest => quest.ID == lastQuest) + 1)];
            foreach (PuzzleQuest quest in done.Length == 0 ? chapter.Quests : done)
                QuestRewardsManager.GiveUnseen(map, quest);
            if (done.Length == 0)
            {
                CutsceneCaller.BuildUnseen(map, chapter.Reward.BuildingInfo, chapter.Reward.Territory);
                story[chapter.ID] = "1";
                continue;
            }
            Table current = new() { ["__puzzle"] = chapter.ID };
            foreach (PuzzleQuest quest in done)
                current[quest.ID] = "1";
            story["__current"] = current;
            break;
        }
        State.Player.UsedQuests = story;
        Tutorials.Tutorial.CancelTutorial();
        Tutorials.Tutorial.CompleteAllTutorials();
        map.Save();
        manager.LoadUsed();
        Main.Instance.synchronizer.Synchronize();
    }

    /// <summary>What the album still lacks falls into the middle of the view.</summary>
    private static void DropFind()
    {
        Map map = Map.Instance!;
        Cell cell = Cell.At(map.mapPanZoom.Position);
        CollectionItemDescription find = new GameCollectionsManager(State.Player).CurrentCollectionSingleItems.MinBy(static item => item.Count)!;
        CutsceneCaller.DropFind(map, find.Id, new(cell.X, cell.Y));
    }

    /// <summary>The airship leaves for another place near by.</summary>
    private static void MoveShip()
    {
        Map map = Map.Instance!;
        MapObject ship = Stand(Ship);
        Cell next = map.MapCellsController.FindFreeSpaceAroundCameraViewCenter(ship);
        CutsceneCaller.MoveFlyingShip(map, new(Ship) { Position = new(next.X, next.Y) }, static () => { });
    }

    private static MapObject Stand(string identifier)
    {
        MapObject? standing = Map.Instance!.MapObjectsController.FindExistingObject(identifier);
        return standing != null ? standing : Map.Instance.AddObject(identifier)!;
    }

    private static void ShowQuest()
    {
        if (GameQuestsSingleton.Instance.QuestsManager.CurrentQuest is null)
            Log.Warning("The story is over; there is no quest to show.");
        else
            DialogsManager.GetWindowFSMLumoUI(QuestWindowLGUI.WindowName).Show();
    }
}
