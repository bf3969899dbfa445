using Quarrowfall.Player.Publishing;

namespace Game;

/// <summary>What the player's state asks of other areas of the game. Each puts itself in the place of its stand-in.</summary>
public sealed class Services
{
    private ITown town = new NoTown();
    private IQuests quests = new NoQuests();
    private IGameServer server = new NoServer();
    private INotifications notifications = new NoNotifications();
    private IPublisher publisher = ServiceConfig.Current.HasPublisher ? new LocalPublisher() : new NoPublisher();
    private Func<string> runningLevel = static () => "";

    public static ITown Town { get => Present.town; set => Present.town = value; }
    public static IQuests Quests { get => Present.quests; set => Present.quests = value; }
    public static IGameServer Server { get => Present.server; set => Present.server = value; }
    public static INotifications Notifications { get => Present.notifications; set => Present.notifications = value; }

    public static IPublisher Publisher { get => Present.publisher; set => Present.publisher = value; }

    /// <summary>The name of the level that is being played; empty in the town.</summary>
    public static Func<string> RunningLevel { get => Present.runningLevel; set => Present.runningLevel = value; }

    private static Services Present => World.Current.Part<Services>();
}
