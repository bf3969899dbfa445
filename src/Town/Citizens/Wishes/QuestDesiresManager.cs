namespace Citizens;

/// <summary>Leads wishes from the quest that wakes them to their reward. Whatever is due follows from the player's state, so nothing gets lost when the game ends.</summary>
public abstract class QuestDesiresManager<T> : DesiresManager<T> where T : QuestDesire
{
    /// <summary>The mark in the player's state that people may wish.</summary>
    private const string Switch = "wishes";
    private const string ListKey = "data";

    [Setting] protected Map map = null!;

    /// <summary>All that ever began.</summary>
    private List<T> used = [];

    /// <summary>People keep such wishes to themselves, unless a developer lets them speak.</summary>
    public static bool IsOn { get => State.Player.GetFlagValues(Switch); set => State.Player.SetFlagValue(Switch, value); }

    protected override IEnumerable<T> ActiveDesires => IsOn ? used.Where(static desire => desire.State is CharacterDesireState.Active or CharacterDesireState.Satisfied) : [];

    protected abstract int ActiveDesiresMax { get; }

    protected abstract IEnumerable<T> Configured { get; }

    /// <summary>The record of the player's state.</summary>
    protected abstract Table Saved { get; set; }

    /// <summary>Decides what exactly is wished for; false when nothing can be.</summary>
    protected abstract bool GenerateDesire(T desire);

    protected abstract void OnDeedDone(TownDeed deed, MapObject thing);

    protected sealed override CitizenName CharacterOf(T desire) => desire.Character;

    protected override void OnCreated() => map.DeedDone += OnDeedDone;

    protected override void OnDestroyed() => map.DeedDone -= OnDeedDone;

    protected sealed override void Load() => used = [.. Saved.List(ListKey).OfType<Table>().Select(ConfigReader.Read<T>)];

    protected sealed override void Step()
    {
        if (!IsOn)
            return;
        double now = State.Player.RealTime;
        bool isChanged = false;
        foreach (T woken in Configured.Where(IsWoken).ToArray())
        {
            T desire = ConfigReader.Read<T>(RecordWriter.ToTable(woken));
            desire.StartTimer(now);
            used.Add(desire);
            isChanged = true;
        }
        foreach (T ripe in used.Where(desire => desire.State == CharacterDesireState.OnTimer && desire.TimerEndTime <= now))
        {
            ripe.State = CharacterDesireState.Queued;
            isChanged = true;
        }
        if (ActiveDesires.Count() < ActiveDesiresMax && used.Find(desire => desire.State == CharacterDesireState.Queued && IsFree(desire.Character)) is { } next)
        {
            next.State = GenerateDesire(next) ? CharacterDesireState.Active : CharacterDesireState.Missed;
            OnGenerated(next);
            isChanged = true;
        }
        if (isChanged)
            SaveUsed();
    }

    /// <summary>It may be fulfilled already.</summary>
    protected virtual void OnGenerated(T desire)
    {
    }

    protected void SaveUsed() => Saved = new() { [ListKey] = used.Select(static desire => (object?)RecordWriter.ToTable(desire)).ToList() };

    /// <summary>The reward, and that it was taken, are saved together.</summary>
    protected void PayFor(T desire, Action pay) => State.Player.SaveTogether(() =>
    {
        desire.State = CharacterDesireState.Rewarded;
        SaveUsed();
        pay();
        UpdateBubbles();
    });

    /// <summary>For developers: every wish that waits for its time is spoken out.</summary>
    public void EndTimers() => used.ForEach(static desire => desire.EndTimer(State.Player.RealTime));

    private bool IsWoken(T configured) =>
        GameQuestsSingleton.Instance.QuestsManager.GetQuestCompleteTotalCount(configured.QuestId) > 0 && used.TrueForAll(desire => desire.QuestId != configured.QuestId);
}
