using System.Globalization;
using System.Numerics;
using Game;
using Game.Debugging;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Play.Crawling;
using Quarrowfall.Play.Players;
using Quarrowfall.Player.Reports;
using Quarrowfall.Town.DevTools;
using Quarrowfall.Town.Stages;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Settings;

namespace Quarrowfall.Play;

/// <summary>What a script can say. Each command answers with its result, or fails with a <see cref="PlayException"/>.</summary>
internal static class Commands
{
    public static readonly Dictionary<string, Func<Session, string[], string?>> All = new()
    {
        // Where the game plays: data fresh, data FOLDER for a copy of what is kept there, data FOLDER keep to write there
        ["data"] = Data,
        ["size"] = static (session, words) =>
        {
            session.Resize(Whole(words[0]), Whole(words[1]));
            return null;
        },
        ["seed"] = static (session, words) =>
        {
            session.Seed = Whole(words[0]);
            return null;
        },
        ["language"] = static (session, words) =>
        {
            // Kept where the game looks for the player's choice, so it comes after the start.
            _ = session.World;
            PlayerLanguage.Choose(words[0]);
            return null;
        },

        // Several installations against one server: server, installation den, account anna bert, start
        ["server"] = ServerCommands.Serve,
        ["installation"] = ServerCommands.Choose,
        ["account"] = ServerCommands.NameAccount,

        // From the title into the game; or only to a scene: start title, start game
        ["start"] = Start,
        ["level"] = BoardCommands.Level,
        ["record"] = BoardCommands.Record,
        ["replay"] = BoardCommands.Replay,
        ["swap"] = BoardCommands.Swap,
        ["play"] = BoardCommands.Play,
        ["win"] = BoardCommands.Win,
        ["shuffle"] = BoardCommands.Shuffle,

        // So many minutes at the pace of a new player, who wants to see his town get better every few: person MINUTES [LONGEST PAUSE]
        ["person"] = PatientPlayer.Play,

        // How long machine players need for levels, and whether they win them at all if they are let: measure GAMES TURNS LEVEL..., endure GAMES TURNS LEVEL...
        ["measure"] = Measuring.Measure,
        ["endure"] = Measuring.Endure,

        // What comes of each action, to compare a build with an older one: trace FOLDER, or trace FOLDER LEVEL...
        ["trace"] = Trace.Write,

        // A picture of many boards side by side: sheet FILE LEVEL...
        ["sheet"] = ContactSheet.Levels,

        // The same for all effects, in the effects scene: effects FILE, or effects FILE WORD for some
        ["effects"] = ContactSheet.Effects,
        ["wait"] = static (session, words) =>
        {
            session.Run(Number(words[0]));
            return null;
        },
        ["until"] = Until,
        ["expect"] = Expect,
        ["press"] = Press,
        ["console"] = RunConsole,
        ["talk"] = Talk,

        // Shows a window by itself, to look at it: window NAME, or window NAME Match3/
        ["window"] = static (session, words) =>
        {
            session.Do(() => DialogsManager.GetWindowFSMLumoUI(words[0], words.Length > 1 ? words[1] : "").Show());
            return null;
        },
        ["tap"] = static (session, words) =>
        {
            session.Tap(ReferencePoint(words, 0));
            return null;
        },
        ["drag"] = static (session, words) =>
        {
            session.Drag(ReferencePoint(words, 0), ReferencePoint(words, 2));
            return null;
        },
        ["wheel"] = static (session, words) =>
        {
            Input.Queue.Wheel(Number(words[0]));
            session.Step();
            return null;
        },
        ["key"] = PressKey,
        ["type"] = static (session, words) =>
        {
            Input.Queue.Text(words[0]);
            session.Step();
            return null;
        },
        ["pause"] = static (session, _) =>
        {
            session.World.Pause(true);
            return null;
        },
        ["resume"] = static (session, _) =>
        {
            session.World.Pause(false);
            return null;
        },
        ["clock"] = static (session, words) =>
        {
            session.MoveClock(TimeSpan.FromSeconds(Number(words[0])));
            return null;
        },

        // So many seconds pass without a frame, as while the machine sleeps
        ["rest"] = static (session, words) =>
        {
            session.World.Clock.Rest(Number(words[0]));
            session.World.Idle();
            return null;
        },
        ["shot"] = static (session, words) =>
        {
            session.Draw(words[0]);
            return $"see {Path.GetFullPath(words[0])}";
        },

        // Takes a picture every 0.05 s while the next commands run: film FOLDER, or film FOLDER SECONDS, and film off
        ["film"] = static (session, words) =>
        {
            session.Record(words[0] == "off" ? null : words[0], words.Length > 1 ? Number(words[1]) : 0.05);
            return null;
        },

        // A tap on something in the town, a look at a cell from so far, and what stands there: thing d_bench, look 45 57 4, stands b_cottage 45 57 2
        ["thing"] = TownCommands.Tap,
        ["district"] = TownCommands.TapDistrict,
        ["look"] = TownCommands.Look,
        ["stands"] = TownCommands.Expect,
        ["chapters"] = TownCommands.FinishChapters,

        // The story by machine, up to a quest or to its end, also with a game that dies again and again; and whether the town has all that it gave
        ["story"] = StoryCommands.Play,
        ["given"] = StoryCommands.Check,
        ["put"] = TownCommands.Put,

        // A chapter by players who behave differently, and get the same: chapter loc03 SEED, or chapter loc03 FIRST-LAST
        ["chapter"] = ChapterCommand.Play,

        // What a player can make of each chapter's dust and coins
        ["economy"] = Economy.Reckon,

        // A thousand presses at the wrong moment, and the town can still be played
        ["mash"] = RandomHand.Mash,
        ["fingers"] = TwoFingers.Play,
        ["home"] = RandomHand.Home,
        ["visit"] = RandomHand.Visit,

        // Wherever a finger leads, from the title on, and nothing may stay behind: crawl WALKS STEPS
        ["crawl"] = Crawler.Crawl,

        // What the game must have reported by now: reports Quest Take. A report that the catalogue doesn't know is a fault in every script
        ["reports"] = Reports,

        // What the player reads on his desktop while the game is minimised: notice "TEXT"
        ["notice"] = static (_, words) => DesktopNotice.Shown == words[0] ? null : throw new PlayException($"the desktop shows \"{DesktopNotice.Shown}\""),

        // How long the frames took since the start, or since the last such line
        ["figures"] = static (session, _) => session.TakeFigures(),
        ["close"] = static (session, _) =>
        {
            session.End();
            return null;
        },

        // As hard as the system does it: nothing of the game runs any more. The next start goes on from its data folder.
        ["kill"] = static (session, _) =>
        {
            session.Kill();
            return null;
        },
    };

    public static string Known => string.Join(", ", All.Keys.Append("include").Order());

    private static string? Data(Session session, string[] words)
    {
        if (words[0] == "fresh")
            session.UseFreshFolder();
        else if (words is [_, "keep"])
            session.DataFolder = Path.GetFullPath(words[0]);
        else
            session.UseCopy(words[0]);
        return null;
    }

    private static string? Start(Session session, string[] words)
    {
        session.Open(words.Length > 0 ? words[0] : Main.FirstScene);
        if (words.Length == 0)
            session.PressStart();
        return null;
    }

    private static string? Until(Session session, string[] words)
    {
        bool isAbsent = words[0] == "no";
        string name = isAbsent ? words[1] : words[0];
        double most = words.Length > (isAbsent ? 2 : 1) ? Number(words[^1]) : 10;
        session.Until(() => session.Find(name) is null == isAbsent, most, () => $"{name} {(isAbsent ? "is still there" : "didn't come")} after {most} s");
        return null;
    }

    private static string? Expect(Session session, string[] words)
    {
        switch (words[0])
        {
            case "no":
                return session.Find(words[1]) is null ? null : throw new PlayException($"{words[1]} is there");
            case "text":
                string text = session.Find(words[1])?.GetInChildren<Label>()?.Text ?? throw new PlayException($"there is no text {words[1]}");
                return text == words[2] ? null : throw new PlayException($"{words[1]} says \"{text}\"");
            case "says":
                return session.World.FindAll<Label>().Any(label => label.Object.IsActiveInScene && label.Text == words[1]) ? null : throw new PlayException($"nothing says \"{words[1]}\"");
            default:
                return session.Find(words[0]) is { } found ? found.Path : throw new PlayException($"there is no {words[0]}");
        }
    }

    private static string? Press(Session session, string[] words)
    {
        SceneObject found = session.Find(words[0]) ?? throw new PlayException($"there is no {words[0]}");
        Vector2 place = session.PlaceOf(found);
        session.Tap(place);
        return found.IsGone ? null : FormattableString.Invariant($"{found.Path} at {place / Screen.InterfaceScale:0}");
    }

    /// <summary>Runs a command of the developer console; one of its choices stands behind a colon: "console Reset Tutorial: all".</summary>
    private static string? RunConsole(Session session, string[] words)
    {
        string[] names = string.Join(' ', words).Split(": ");
        _ = session.World;
        CustomDebug.CreateConsole();
        IEnumerable<ConsoleCommand> commands = ConsoleCommands.All;
        ConsoleCommand? found = null;
        foreach (string name in names)
        {
            found = commands.FirstOrDefault(command => command.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? throw new PlayException($"the console has no {name}");
            commands = found.Choices;
        }
        session.Do(found!.Run ?? throw new PlayException($"{found.Name} needs a choice: {string.Join(", ", found.Choices.Select(static choice => choice.Name))}"));
        return null;
    }

    /// <summary>Waits at most so many seconds for someone in the town to speak, and taps through all that is said.</summary>
    private static string? Talk(Session session, string[] words)
    {
        const double mostSeconds = 120;
        session.Until(static () => Stage.Current.IsSpeaking, Number(words[0]), () => $"nobody spoke within {words[0]} s");
        int taps = 0;
        for (double left = mostSeconds; Stage.Current.IsSpeaking; left -= 1)
        {
            if (left <= 0)
                throw new PlayException($"the dialogue goes on after {mostSeconds} s");
            session.Run(1);
            session.Tap(Screen.Size / 2);
            taps++;
        }
        return $"{taps} taps";
    }

    private static string? Reports(Session session, string[] words)
    {
        _ = session.World;
        string[] lines = [.. ReportFile.Lines];
        if (Array.Find(words, word => !Array.Exists(lines, line => line.Contains($"\"{word}\"", StringComparison.Ordinal))) is { } missing)
            throw new PlayException($"nobody has reported {missing}");
        return $"{lines.Length} reports";
    }

    private static string? PressKey(Session session, string[] words)
    {
        if (!Enum.TryParse(words[0], ignoreCase: true, out Key key))
            throw new PlayException($"there is no key {words[0]}");
        session.Press(key);
        return null;
    }

    /// <summary>Scripts give places in interface units from the lower left corner, whatever the window's size.</summary>
    private static Vector2 ReferencePoint(string[] words, int at) => new Vector2(Number(words[at]), Number(words[at + 1])) * Screen.InterfaceScale;

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private static int Whole(string word) => int.Parse(word, CultureInfo.InvariantCulture);
}
