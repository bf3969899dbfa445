using System.Security.Cryptography;
using System.Text;

namespace MatchGame;

/// <summary>
/// Records the levels that are played, so that developers can see each again, move by move. All randomness of the board comes
/// from one stream, so its seed and the player's actions are enough. A replay is played with <see cref="Play"/>.
/// </summary>
public static class ReplayManager
{
    private const string Folder = "LevelsHistory";

    /// <summary>So many of the last levels are kept.</summary>
    private const int KeptLevels = 20;

    private sealed class Run
    {
        public readonly List<Replay> Kept = [];
        public bool IsRecording;
        public Replay? Playing;
        public string? Problem;
        public int NextTurn;
        public float Delay;
    }

    private static Run Now => World.Current.Part<Run>();

    /// <summary>The level that is recorded, or was last.</summary>
    public static Replay? Current => Now.Kept.LastOrDefault();

    public static bool IsRecording => Now.IsRecording;

    /// <summary>The replay that is being played; null when the player plays.</summary>
    public static Replay? Playing => Now.Playing;

    /// <summary>Why the last replay ended before its time; null when it didn't.</summary>
    public static string? Problem => Now.Problem;

    /// <summary>A level is about to be loaded: its random stream begins with a number that is known.</summary>
    public static void SeedBoard()
    {
        if (Playing is { } replay)
            Rand.Logic.Seed = replay.seed;
        else if (IsRecording)
            Rand.Logic.Seed = Rand.Range(1, int.MaxValue);
    }

    // Recording

    public static void StartRecord()
    {
        if (IsRecording)
            return;
        StopReplay();
        Now.IsRecording = true;
        TestAdapter.OnLevelLoadAction += OnLevelLoad;
        TestAdapter.OnTurnStartAction += OnTurnStart;
        TestAdapter.OnActivateStartBonusAction += OnActivateStartBonus;
        TestAdapter.OnBombActiviateAction += OnBombActiviate;
        TestAdapter.OnExchangeAction += OnExchange;
        TestAdapter.OnBuyTurnsAction += OnBuyTurns;
        TestAdapter.OnActivateAdditionalStepsBonusAction += OnActivateAdditionalStepsBonus;
    }

    public static void StopRecord()
    {
        Now.IsRecording = false;
        Now.Kept.Clear();
        TestAdapter.OnLevelLoadAction -= OnLevelLoad;
        TestAdapter.OnTurnStartAction -= OnTurnStart;
        TestAdapter.OnActivateStartBonusAction -= OnActivateStartBonus;
        TestAdapter.OnBombActiviateAction -= OnBombActiviate;
        TestAdapter.OnExchangeAction -= OnExchange;
        TestAdapter.OnBuyTurnsAction -= OnBuyTurns;
        TestAdapter.OnActivateAdditionalStepsBonusAction -= OnActivateAdditionalStepsBonus;
    }

    /// <summary>The record of a level, or of the last one; null when there is none.</summary>
    public static string? GetLevelHash(string? level = null) => (level is null ? Current : Now.Kept.FindLast(replay => replay.level == level))?.ToText();

    /// <summary>Puts the last record on the clipboard and into a file; answers with the file's path. Without a record nothing is left that could be taken for it.</summary>
    public static string? CopyLevelHistory()
    {
        string text = GetLevelHash() ?? "";
        Clipboard.Text = text;
        if (Current is not { } replay)
            return null;
        string file = Path.Combine(Device.CacheFolder, Folder, $"{PlainName.Check(replay.level)}.json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    private static void OnLevelLoad(string path)
    {
        if (Now.Kept.Count == KeptLevels)
            Now.Kept.RemoveAt(0);
        Now.Kept.Add(new(Rand.Logic.Seed, ChecksumOf(path), Path.GetFileNameWithoutExtension(path)));
    }

    private static void OnTurnStart(CellView from, CellView? to) =>
        Current?.turns.Add(TurnInfo.At(to == null ? TurnInfo.TurnType.DoubleClick : TurnInfo.TurnType.Swap, from, to));

    private static void OnBombActiviate(CellView cell) => Current?.turns.Add(TurnInfo.At(TurnInfo.TurnType.BombActiviate, cell));

    private static void OnExchange(CellView from, CellView to) => Current?.turns.Add(TurnInfo.At(TurnInfo.TurnType.Exchange, from, to));

    private static void OnBuyTurns(int turns) => Current?.turns.Add(new() { type = TurnInfo.TurnType.AddTurns, turns = turns });

    private static void OnActivateAdditionalStepsBonus(bool first, bool second) =>
        Current?.turns.Add(new() { type = TurnInfo.TurnType.AddAdditionalBonus, bonus1 = first, bonus2 = second });

    private static void OnActivateStartBonus(bool[] chosen)
    {
        if (Current is { } replay)
            replay.startBonuses = chosen;
    }

    // Playing

    /// <summary>Plays a recorded level on the board in place of the one that stands there. False when the level file has changed since.</summary>
    /// <param name="turnDelay">Seconds between the moves.</param>
    public static bool Play(Replay replay, float turnDelay = 0)
    {
        if (LevelSource.Find(replay.level).FirstOrDefault() is not { } source || ChecksumOf(source.Path) != replay.checksum)
            return false;
        StopRecord();
        StopReplay();
        (Now.Playing, Now.Problem, Now.Delay, Now.NextTurn) = (replay, null, turnDelay, 0);
        TestAdapter.OnLevelInitAction = null;
        TestAdapter.OnStartGameAction += Continue;
        TestAdapter.OnTurnFinishAction += Continue;
        TestAdapter.SetupBonuses(replay.startBonuses[0], replay.startBonuses[1], replay.startBonuses[2]);
        GameControllerBase.Instance.PlayOn(new(replay.level));
        return true;
    }

    public static void StopReplay()
    {
        Now.Playing = null;
        TestAdapter.OnStartGameAction -= Continue;
        TestAdapter.OnTurnFinishAction -= Continue;
    }

    private static void Continue() => Tween.Delay(Now.Delay, NextTurn).Start();

    private static void NextTurn()
    {
        // A busy board tells when it rests again.
        if (Playing is not { } replay || MatchLogic.Instance.IsActive)
            return;
        if (Now.NextTurn >= replay.turns.Count)
        {
            // What is played from here on is the player's again.
            StartRecord();
            return;
        }
        TurnInfo turn = replay.turns[Now.NextTurn++];
        GameFieldController board = GameControllerBase.GameFieldController;
        CellView? first = board.GetCellView(turn.row1, turn.column1), second = board.GetCellView(turn.row2, turn.column2);
        switch (turn.type)
        {
            case TurnInfo.TurnType.Swap when first != null && second != null && !second.CellModel.IsHole() && PossibleMatchController.MayMove(first, second):
                MatchLogic.Instance.Turn(first, second, () => GiveUp("a move that makes nothing", turn));
                break;
            case TurnInfo.TurnType.Exchange when first != null && second != null && !first.IsCellEmpty && !second.CellModel.IsHole():
                MatchLogic.Instance.Exchange(first, second);
                break;
            case TurnInfo.TurnType.DoubleClick when first.Holds(ElementType.Super):
                MatchLogic.Instance.DoubleClickCell(first);
                break;
            case TurnInfo.TurnType.BombActiviate when first != null:
                MatchLogic.Instance.BombActivate(first);
                break;
            case TurnInfo.TurnType.AddTurns:
                GameControllerBase.Instance.BuyTurns(turn.turns);
                Continue();
                break;
            case TurnInfo.TurnType.AddAdditionalBonus:
                MatchLogic.Instance.ActivateAdditionalStepsBonus(turn.bonus1, turn.bonus2, Continue);
                break;
            default:
                GiveUp("an action that nobody can do", turn);
                break;
        }
    }

    /// <summary>The board isn't the one on which the record was made.</summary>
    private static void GiveUp(string what, TurnInfo turn)
    {
        Now.Problem = $"The replay of {Playing?.level} has {what}, after {Now.NextTurn - 1} others: {turn}";
        Log.Error(Now.Problem);
        StartRecord();
    }

    private static string ChecksumOf(string levelPath)
    {
        byte[] content = File.Exists(levelPath) ? File.ReadAllBytes(levelPath) : Encoding.UTF8.GetBytes(Resources.Load<string>(levelPath) ?? "");
        return Convert.ToBase64String(MD5.HashData(content));
    }
}
