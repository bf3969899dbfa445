namespace Game;

/// <summary>What the player's state asks of other areas of the game. Each puts itself in the place of its stand-in.</summary>
public static class Services
{
    public static ITown Town { get; set; } = new NoTown();
    public static IQuests Quests { get; set; } = new NoQuests();
    public static IGameServer Server { get; set; } = new NoServer();
    public static INotifications Notifications { get; set; } = new NoNotifications();

    /// <summary>Whether a tutorial runs; crafting and resets wait for its end.</summary>
    public static Func<bool> IsTutorialActive { get; set; } = static () => false;

    /// <summary>Everyone without a place of their own.</summary>
    public static void Reset()
    {
        Town = new NoTown();
        Quests = new NoQuests();
        Server = new NoServer();
        Notifications = new NoNotifications();
        IsTutorialActive = static () => false;
    }
}
