using System.Globalization;

namespace Game;

/// <summary>
/// What happens before the player may enter: the right time, the calendar of the server's events, a further copy of the player's state and
/// newer resources, as far as somebody offers them. Whatever fails is logged, and the start goes on.
/// Until it has ended nobody opens the player's state, because it may be replaced here.
/// </summary>
public sealed class ResourceLoadHelper
{
    public const int LastStep = 6;

    private const int TimeAsked = 2, DownloadsBegun = 5;

    /// <summary>Seconds that the web has to tell the time.</summary>
    private const float TimeWait = 5;

    private readonly RegionalBundles bundles = new();

    public static ResourceLoadHelper Instance => World.Current.Part<ResourceLoadHelper>();

    /// <summary>How far it has come, for the title's bar.</summary>
    public int LoadingStep { get; private set; }

    public bool HasEnded => LoadingStep == LastStep;

    /// <summary>None before the server has named them.</summary>
    public IReadOnlyList<SarvikGameEventConfig> GameEventConfigs { get; private set; } = [];

    public SarvikGameEventConfig? GetSarvikGameEventConfig(string code) => GameEventConfigs.FirstOrDefault(activity => activity.Code == code);

    public async Task GameEntry()
    {
        LoadingStep = 1;
        if (Device.IsNetworkReachable)
        {
            LoadingStep = TimeAsked;

            // Side by side: whoever waits for several that don't answer waits only once.
            await Task.WhenAll(Try(AskTime), Try(AskActivities), Try(Services.Server.UpdateGameState), Try(Services.Server.LoadGameConfigs));
            await Try(Download);
        }
        bundles.Open();
        LoadingStep = LastStep;
    }

    private async Task AskTime()
    {
        if (ServiceConfig.Current.Time is { Length: > 0 } address)
        {
            HttpCall answer = await Http.Head(address, TimeWait);
            if (DateTime.TryParse(answer.Header("Date"), CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out DateTime time))
                GameClock.Current.FollowWeb(time);
            else
                Log.Warning($"The web doesn't tell the time: {answer.Error}");
        }
        LoadingStep++;
    }

    private async Task AskActivities()
    {
        GameEventConfigs = await Services.Server.GetActivities();
        LoadingStep++;
    }

    private async Task Download()
    {
        // Whoever has begun anew may have them from before, and they may have been withdrawn.
        if (ServiceConfig.Current.Downloads is not { Length: > 0 } address || State.Player.Level < ResourceDownloads.FirstLevel && !bundles.AreThere)
            return;
        LoadingStep = DownloadsBegun;
        await new ResourceDownloads(address, bundles.Folder).Run();
    }

    private static async Task Try(Func<Task> step)
    {
        try
        {
            await step();
        }
        catch (Exception error)
        {
            Log.Warning($"The start goes on without it: {error.Message}");
        }
    }
}

/// <summary>An event that the server's calendar names, with its first and last moment as a text.</summary>
public sealed record SarvikGameEventConfig(string Code, string Name, string StartTime, string EndTime);
