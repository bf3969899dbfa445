namespace Game.Social;

/// <summary>Counts what players are known for by doing it often. The counts are a part of the player's state.</summary>
public sealed class Achievements : Singleton<Achievements>
{
    private const string Key = "achievements", PlayTimeKey = "playtime", PlayTimeId = "play_2_days";
    private const float CountingPause = 60, LoadingPause = 5;
    private const double HourInSeconds = 3600, LongestPlayTime = 48 * HourInSeconds;

    private float timer;

    /// <summary>In steady seconds, as setting the device's clock is no play; 0 when the game wasn't played until now.</summary>
    private double prevUpdateTime;

    public IEnumerable<Achievement> All => Object.GetAll<Achievement>();

    /// <summary>By the hashes of the achievements' ids.</summary>
    internal static Table Counts => State.Player.Get<Table?>(Key, null) ?? [];

    public static void Increment(string id, int count) => Instance.IncrementAchievement(id, count);

    /// <summary>For what is counted elsewhere.</summary>
    public static void Set(string id, int count) => Instance.IncrementAchievement(id, count - Counts.Get(IdHash.Of(id), 0));

    protected override void OnUpdate()
    {
        timer -= Time.RealDelta;
        if (timer > 0)
            return;
        timer = State.Player.Synchronized ? CountingPause : LoadingPause;
        if (State.Player.Synchronized)
            CountPlayTime(World.Current.Clock.SteadySeconds);
    }

    /// <summary>A minimised game isn't played.</summary>
    protected override void OnPaused(bool paused) => prevUpdateTime = timer = 0;

    private void CountPlayTime(double now)
    {
        double playTime = Counts.Get(PlayTimeKey, 0d);
        if (prevUpdateTime > 0 && playTime <= LongestPlayTime)
        {
            playTime += now - prevUpdateTime;
            Store(PlayTimeKey, playTime);
            Set(PlayTimeId, (int)(playTime / HourInSeconds));
        }
        prevUpdateTime = now;
    }

    private void IncrementAchievement(string id, int count)
    {
        Achievement? achievement = All.FirstOrDefault(known => known.Key == id);
        if (achievement == null || count <= 0 || achievement.EarnedCount >= achievement.Count)
            return;
        if (achievement.PerDayCount > 0)
            count = CountDays(achievement, count) - achievement.EarnedCount;
        if (count <= 0)
            return;
        Store(IdHash.Of(id), Math.Min(achievement.EarnedCount + count, achievement.Count));
        Log.Info($"Achievement: {id} +{count} ({achievement.EarnedCount}/{achievement.Count})");
    }

    /// <summary>The days in a row on which it was done as often as it should; 0 while today's work isn't finished, and when it was finished before.</summary>
    private static int CountDays(Achievement achievement, int count)
    {
        string key = $"achievement_{achievement.Key}", counterKey = $"{key}_counter", daysKey = $"{key}_days";
        Prefs.Data defaults = Prefs.Defaults;
        int today = defaults.Get(counterKey, 0), days = defaults.Get(daysKey, 0);
        if (State.Player.Days.IsNewDate(key))
        {
            if (!State.Player.Days.IsNextDay(key) || today < achievement.PerDayCount)
                days = 0;
            today = 0;
            State.Player.Days.UpdateEventTime(key);
        }
        bool wasDone = today >= achievement.PerDayCount, isDone = !wasDone && today + count >= achievement.PerDayCount;
        defaults.Set(counterKey, wasDone ? today : today + count);
        defaults.Set(daysKey, isDone ? days + 1 : days);
        return isDone ? days + 1 : 0;
    }

    private static void Store(object key, object value) => State.Player.Set(Key, new Table(Counts) { [key] = value });
}
