namespace Game;

/// <summary>Short messages that reach the player while the game is minimised or closed.</summary>
public interface INotifications
{
    /// <summary>What has come due while the game was closed, the first first.</summary>
    IReadOnlyList<string> Delivered { get; }

    /// <param name="id">Tells it apart from the others that wait.</param>
    /// <param name="isSilent">It only lies there to be read, as at night.</param>
    void Send(string id, int seconds, string title, string message, bool isSilent);

    /// <summary>Nothing that waits will come any more, and what has come is forgotten.</summary>
    void Clear();
}

/// <summary>A system without such messages.</summary>
internal sealed class NoNotifications : INotifications
{
    public IReadOnlyList<string> Delivered => [];

    public void Send(string id, int seconds, string title, string message, bool isSilent)
    {
    }

    public void Clear()
    {
    }
}
