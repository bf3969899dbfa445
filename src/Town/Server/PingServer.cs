namespace Quarrowfall.Town.Server;

/// <summary>
/// Tells the server every two minutes that this device plays the player's state, and ends with an error when another one does.
/// It runs only for those who start it.
/// </summary>
public sealed class PingServer(ServerConnection server)
{
    private const float TickTime = 2, LongTickTime = 10;
    private const int TicksBetweenPings = 60;

    private Routine? ping;

    public bool IsRunning => ping?.IsRunning == true;

    public void StartPing()
    {
        StopPing();
        ping = State.Instance.Run(Ping());
    }

    public void StopPing() => ping?.Stop();

    private IEnumerator<Wait> Ping()
    {
        for (int tick = 1; ; tick++)
        {
            yield return Wait.Seconds(TickTime);
            bool isInTown = Stage.Current is { IsOpen: true, AreTouchesHeld: false } && State.Player.Synchronized;
            if (!isInTown)
                yield return Wait.Seconds(LongTickTime);
            else if (!Device.IsNetworkReachable)
                throw new ServerConnectionProblemException("there is no network");
            if (tick < TicksBetweenPings)
                continue;
            tick = 0;
            if (!isInTown)
                continue;
            Task<Table> answer = server.Get("ping", new() { ["id"] = State.Player.GameId });
            yield return Wait.Until(() => answer.IsCompleted);
            if (answer.GetAwaiter().GetResult().Text("deviceid") is { Length: > 0 } device && device != State.DeviceId)
                throw new ServerAnotherDeviceConnectedException();
        }
    }
}
