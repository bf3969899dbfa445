namespace Game;

/// <summary>The copies of states that the game's server keeps.</summary>
public interface IGameServer
{
    /// <summary>Fetches the state of another player; answers in a later frame.</summary>
    void GetGameState(string gameId, Action<ServerGameState> received, Action<MessageBox.Error> failed);

    /// <summary>Sends the player's state in the background.</summary>
    void SaveGameState(Table values);

    /// <summary>Brings the configurations of A/B tests up to date; also ends, after a failure, by calling back.</summary>
    void CheckUserIsTester(Action done);
}

/// <summary>A state as the server sends it.</summary>
/// <param name="Time">The server's seconds since 1970.</param>
public sealed record ServerGameState(double Time, string DeviceId, Table Values, Table ConnectedServices);

/// <summary>A game without a server: everything stays on the device, and there is nobody to visit.</summary>
internal sealed class NoServer : IGameServer
{
    public void GetGameState(string gameId, Action<ServerGameState> received, Action<MessageBox.Error> failed) =>
        Tween.Delay(0, () => failed(MessageBox.Error.ConnectionProblem)).Start();

    public void SaveGameState(Table values)
    {
    }

    public void CheckUserIsTester(Action done) => done();
}
