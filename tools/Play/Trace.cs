using System.Reflection;
using MatchGame;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Play.Players;

namespace Quarrowfall.Play;

/// <summary>
/// Plays a level with all that a player can do on a board, and writes down what has come of each action. Two builds that play alike
/// write the same files, to the frame and the last random number; whoever changes how the board works compares them.
/// </summary>
internal sealed class Trace
{
    private const int Games = 4, FirstTurns = 6, MostPurchases = 3, MostActions = 30;

    /// <summary>A window that isn't there after so many seconds of game time won't come.</summary>
    private const double LongestWait = 90;

    /// <summary>Frames of a move after which the player leaves the level.</summary>
    private const int Middle = 25;

    /// <summary>Together they have all kinds of elements, each beside others.</summary>
    private static readonly string[] Levels =
    [
        "loc00q08_3", "loc00q08_4", "loc00q09_4", "loc00q10_4", "loc01q07_1", "loc06q02_1", "loc07q06_1", "loc08q03_3", "loc09q05_2", "loc09q07_1",
        "loc09q08_3", "loc10q06_1", "loc10q08_3", "loc11q05_2", "loc11q07_3", "loc11q08_1", "test_creatures", "test_sand", "test_stones", "test_ways",
    ];

    private readonly Session session;
    private readonly TextWriter file;
    private readonly int game;
    private int frames;

    private Trace(Session session, TextWriter file, int game)
    {
        (this.session, this.file, this.game) = (session, file, game);
        session.Seed = game;
        session.Stepped = () => frames++;
    }

    private static GameController Level => GameControllerBase.Instance;

    /// <summary>A file for each level: trace FOLDER, or trace FOLDER LEVEL...</summary>
    public static string Write(Session session, string[] words)
    {
        Directory.CreateDirectory(words[0]);
        string[] levels = words.Length > 1 ? words[1..] : Levels;
        foreach (string level in levels)
        {
            using StreamWriter file = new(Path.Combine(words[0], $"{Path.GetFileNameWithoutExtension(level)}.txt"));
            for (int game = 1; game <= Games; game++)
                new Trace(session, file, game).Play(level);
        }
        session.Stepped = null;
        return $"see {Path.GetFullPath(words[0])}";
    }

    private void Play(string level)
    {
        BoardCommands.Open(session, level);
        SaveDataAtapter.Player.Coins = 100_000;
        SaveDataAtapter.Player.Hammers = MostActions;
        Begin(level, "begins");
        if (game == 2)
            LeaveInTheMiddle(level);

        // Few turns, so that more have to be bought.
        Level.SetupLevelTurns(FirstTurns);
        for (int action = 0, purchases = 0; action < MostActions && !BoardCommands.HasWon; action++)
        {
            if (Level.TurnsLeftLogic > 0)
                Act();
            else if (purchases++ == MostPurchases || !TryBuyTurns())
                break;
        }
        if (game == 3)
            FailInAStep();
        if (GameController.IsActiceMatchGame)
            Win();
    }

    /// <summary>Each game has other boosters from the start.</summary>
    private void Begin(string level, string what)
    {
        TestAdapter.SetupBonuses(game == 4, game % 2 == 0, game > 2);
        BoardCommands.SwitchOn(session, level);
        BoardCommands.Begin(session);
        Note(what);
    }

    private void LeaveInTheMiddle(string level)
    {
        MachinePlayer.ByHint.Choose()?.Make();
        for (int frame = 0; frame < Middle; frame++)
            session.Step();
        session.World.RootNodes.First(static root => root.Object.Name == "Match3").Object.SetActive(false);
        session.Run(1);
        Begin(level, "begins anew");
    }

    private void Act()
    {
        BonusBase[] boosters = GameControllerBase.BonusController.m_bonuses;
        switch (session.Chance.Next(8))
        {
            case 0 when Draw(static cell => cell.FeelsHammer()) is { } struck:
                Use(boosters.OfType<BombBonus>().Single(), struck);
                break;
            case 1 when Draw(static cell => cell.HasFreeElement() && cell.ElementView!.ElementModel.CanChooseForExchange()) is { } first
                && Draw(cell => cell != first && cell.HasFreeElement() && first.ElementView!.ElementModel.CanSwapWithViaBonus(cell.HeldKind())) is { } second:
                Use(boosters.OfType<SwapBonus>().Single(), first, second);
                break;
            case 2 when Draw(static cell => cell.HasFreeElement() && cell.Holds(GameElementBase.ElementType.Super)) is { } super:
                Make(new(super, super));
                break;
            case 3 when Move.All().ToArray() is { Length: > 0 } moves:
                Make(moves[session.Chance.Next(moves.Length)]);
                break;
            default:
                if (MachinePlayer.ByHint.Choose() is { } move)
                    Make(move);
                break;
        }
    }

    private CellView? Draw(Func<CellView, bool> isWanted) =>
        GameControllerBase.GameFieldController.FindCells(isWanted) is { Count: > 0 } cells ? cells[session.Chance.Next(cells.Count)] : null;

    private void Make(Move move)
    {
        move.Make();
        BoardCommands.Rest(session);
        Note(move.IsTap ? $"fires {move.From.Name}" : $"moves {move.From.Name} to {move.To.Name}");
    }

    private void Use(BonusBase booster, params CellView[] cells)
    {
        booster.Count = MostActions;
        booster.Activate();
        foreach (CellView cell in cells)
            GameControllerBase.BonusController.SelectCell(cell);
        if (booster.Count == MostActions)
            booster.Deactivate();
        BoardCommands.Rest(session);
        Note($"{booster.Type} {string.Join(' ', cells.Select(static cell => cell.Name))}");
    }

    private bool TryBuyTurns()
    {
        const string lost = "SarvikM3GameLostWindow";
        session.Until(static () => DialogsManager.IsWindowActive(lost) || !GameController.IsActiceMatchGame, LongestWait, static () => "the level is neither won nor lost");
        if (!GameController.IsActiceMatchGame)
            return false;
        Press("add");
        session.Until(static () => !DialogsManager.IsWindowActive(lost), LongestWait, static () => "nobody sells turns");
        BoardCommands.Rest(session);
        Note("buys turns");
        return true;
    }

    /// <summary>A part of the board is broken: each turn from now on has a step that fails.</summary>
    private void FailInAStep()
    {
        int known = session.Faults.Count;
        GameControllerBase.ConverterController.Destroy();
        session.Step();
        if (MachinePlayer.ByHint.Choose() is { } move)
            Make(move);
        if (session.Faults.Count == known)
            throw new PlayException("nothing has failed");
        session.Faults.RemoveRange(known, session.Faults.Count - known);
    }

    /// <summary>With whatever turns are left, up to the end of magic time.</summary>
    private void Win()
    {
        GameControllerBase.TargetController.ForceCompleteTargets();
        WaitFor("SarvikM3GameCompleteWindow");
        Press("continue");
        WaitFor("SarvikM3RewardGameWindow");
        Note("magic time");
    }

    private void WaitFor(string window) => session.Until(() => DialogsManager.IsWindowActive(window), LongestWait, () => $"{window} doesn't come");

    private void Press(string button)
    {
        session.Run(2);
        session.Tap(session.PlaceOf(session.Find(button) ?? throw new PlayException($"there is no {button}")));
    }

    private void Note(string what)
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        IEnumerable<string> goals = GameControllerBase.TargetController.Targets.Select(static target => $"{target.CountLogic}/{target.Goal}");
        file.WriteLine($"{game} {what}: {frames} frames, random {StateOf(Rand.Logic)}, goals {string.Join(' ', goals)}, {Level.TurnsLeftLogic} turns, {GameControllerBase.ScoreController.Points} dust; "
            + string.Join(' ', board.FindCells(static cell => !cell.CellModel.IsHole()).Select(Describe)));
        frames = 0;
    }

    /// <summary>Everything in the cell, also what ice or sand holds.</summary>
    private static string Describe(CellView cell)
    {
        IEnumerable<GameElementBase> elements = cell.IsCellEmpty ? [] : cell.ElementView.Object.GetAllInChildren<GameElementBaseView>(includeInactive: true).Select(static view => view.ElementModel).OfType<GameElementBase>();
        ChainView? chain = GameControllerBase.BlockerController.ChainController.GetChain(cell);
        string around = $"{(cell.IsCellHasCarpet ? $" carpet {cell.CarpetView.m_CarpetModel.Level}" : "")}{(chain == null ? "" : $" chain {StateOf(chain.ChainModel)}")}"
            + string.Concat(cell.Neighbours().Select(beside => GameControllerBase.FenceController.CheckFence(cell, beside) ? "|" : ""));
        return $"[{string.Join('+', elements.Select(static element => $"{element.GetElementType()} {StateOf(element)}"))}{around}]";
    }

    /// <summary>All numbers that an object remembers.</summary>
    private static string StateOf(object subject)
    {
        List<string> values = [];
        for (Type? type = subject.GetType(); type is not null; type = type.BaseType)
            foreach (FieldInfo field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.GetValue(subject) is var value && value is int[] table)
                    values.Add($"{table.Aggregate(0, static (sum, number) => unchecked(sum * 31 + number)):x8}");
                else if (value is ValueType)
                    values.Add($"{value}");
        return string.Join(',', values);
    }
}
