using Citizens;
using Game.Cutscenes;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Quarrowfall.Town.DevTools;

/// <summary>What developers can do with the people of the town and what they have to tell.</summary>
internal static class PeopleCommands
{
    /// <summary>Seconds until a won quest shows its window.</summary>
    private const float Pause = 0.5f;

    private const string Ship = "b_flyingShip_balloon";

    private static SpecialCitizensController People => Map.Instance!.Get<SpecialCitizensController>()!;

    public static IEnumerable<ConsoleCommand> All =>
    [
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
            ],
        },
        new("Start Tutorial")
        {
            Choices = [.. Tutorials.Tutorial.All.Select(static lesson => new ConsoleCommand($"{lesson}", () =>
            {
                Tutorials.Tutorial.CancelTutorial();
                Tutorials.Tutorial.StartInfinityTutorial(lesson);
            }))],
        },
        new("Creature", static () => People.Citizens.SwitchCreature(!State.Player.IsScientistCreature)),
    ];

    /// <summary>The current quest is won, and its window offers the reward.</summary>
    public static void CompleteQuestTasks()
    {
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        Tutorials.Tutorial.SkipTutorial();
        story.WinQuest();
        if (story.CurrentQuest is { IsDone: true })
            Tween.Delay(Pause, ShowQuest).RealTime().Start();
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

    private static void ShowQuest() => DialogsManager.GetWindowFSMLumoUI(QuestWindowLGUI.WindowName).Show();
}
