using Game;

namespace Quests;

/// <summary>How far the player is in the rounds after the story.</summary>
public sealed class GameFinisherState(GameState player)
{
    private const string RoundKey = "current_finisher_play_quest_id", LevelsKey = "user_complete_finisher_levels";
    private const string DialogsKey = "user_finish_finisher_dialog", PendingKey = "finisher_decoration";

    public string CurrentPlayFinisherId
    {
        get => player.Get(RoundKey, "");
        private set => player.Set(RoundKey, value);
    }

    /// <summary>A decoration that was won, and that the town doesn't have yet; empty for none.</summary>
    public string PendingDecoration
    {
        get => player.Get(PendingKey, "");
        set => player.Set(PendingKey, value);
    }

    private List<object?> Levels => player.Get<List<object?>>(LevelsKey, []);

    public bool IsCompleteDialog(string finisherId) => player.Get(DialogsKey, "") == finisherId;

    public void AddFinishDialog(string finisherId) => player.Set(DialogsKey, finisherId);

    public bool IsCompleteLevel(string levelName) => Levels.Contains(levelName);

    public void AddCompleteLevel(string levelName) => player.Set(LevelsKey, (List<object?>)[.. Levels, levelName]);

    public void ClearGameProgress() => player.Set(LevelsKey, new List<object?>());

    /// <summary>Begins a round from its first word and level.</summary>
    public void Begin(string finisherId)
    {
        CurrentPlayFinisherId = finisherId;
        player.Set(DialogsKey, "");
        ClearGameProgress();
    }
}
