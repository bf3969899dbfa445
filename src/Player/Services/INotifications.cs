namespace Game;

/// <summary>The system's short messages that reach the player while the game is closed.</summary>
public interface INotifications
{
    /// <summary>Invites the player back on each of the next days.</summary>
    void ComeBackNotification();

    /// <summary>Takes the place of an earlier one with the same key.</summary>
    void LocalNotification(string key, int seconds, string message);

    void CancelNotification(string key);

    void Save();
}

/// <summary>A system without such messages.</summary>
internal sealed class NoNotifications : INotifications
{
    public void ComeBackNotification()
    {
    }

    public void LocalNotification(string key, int seconds, string message)
    {
    }

    public void CancelNotification(string key)
    {
    }

    public void Save()
    {
    }
}
