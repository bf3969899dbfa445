namespace Quests;

/// <summary>How far the player is in the rounds after the story, and what the town has got for them.</summary>
public sealed class GameFinisherState(GameState player)
{
    private const string RoundKey = "current_finisher_play_quest_id", LevelsKey = "user_complete_finisher_levels", StartedKey = "user_is_start_play_finisher";
    private const string DialogsKey = "user_finish_finisher_dialog", PendingKey = "finisher_decoration", RewardsKey = "user_reward_finisher_decorations";

    public string CurrentPlayFinisherId { get => player.Get(RoundKey, ""); private set => player.Set(RoundKey, value); }

    /// <summary>The player has gone on after the story's end.</summary>
    public bool IsFinisherStarted { get => player.Get(StartedKey, false); set => player.Set(StartedKey, value); }

    /// <summary>A decoration that was won, and that the town doesn't have yet; empty for none.</summary>
    public string PendingDecoration { get => player.Get(PendingKey, ""); set => player.Set(PendingKey, value); }

    /// <summary>Older saves have a list with the levels' plain names.</summary>
    private string[] Levels => player.Get(LevelsKey, "") is { Length: > 0 } json ? JsonHelper.FromJson<string>(json)
        : [.. player.Get<List<object?>>(LevelsKey, []).OfType<string>().Select(KeyOf)];

    /// <summary>Older saves have the only one as it is.</summary>
    private string[] Dialogs => player.Get(DialogsKey, "") switch
    {
        "" => [],
        ['{', ..] json => JsonHelper.FromJson<string>(json),
        string id => [id],
    };

    public bool IsCompleteDialog(string finisherId) => Dialogs.Contains(finisherId);

    public void AddFinishDialog(string finisherId) => player.Set(DialogsKey, JsonHelper.ToJson(Dialogs.Append(finisherId).Distinct()));

    public bool IsCompleteLevel(string levelName) => Levels.Contains(KeyOf(levelName));

    public void AddCompleteLevel(string levelName) => player.Set(LevelsKey, JsonHelper.ToJson(Levels.Append(KeyOf(levelName)).Distinct()));

    public void ClearGameProgress() => player.Set(LevelsKey, JsonHelper.ToJson<string>([]));

    /// <summary>The round begins anew, from its first word and level.</summary>
    public void ClearProgress()
    {
        player.Set(DialogsKey, JsonHelper.ToJson<string>([]));
        ClearGameProgress();
    }

    /// <summary>How often the town got something for a round.</summary>
    public int GetRewardDecorCount(string identifier) => player.Get<Table>(RewardsKey, []).Int(identifier);

    public void AddReward(string identifier)
    {
        Table rewards = player.Get<Table>(RewardsKey, []);
        rewards[identifier] = rewards.Int(identifier) + 1;
        player.Set(RewardsKey, rewards);
    }

    /// <summary>Begins a round from its first word and level.</summary>
    public void Begin(string finisherId)
    {
        CurrentPlayFinisherId = finisherId;
        ClearProgress();
    }

    private string KeyOf(string levelName) => $"{CurrentPlayFinisherId}_{levelName}";
}
