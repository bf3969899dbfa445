namespace Game;

/// <summary>Something couldn't be had from the game's server. Its class says what the player is told.</summary>
public abstract class ServerException(MessageBox.Error error, string message, Exception? inner = null) : Exception(message, inner)
{
    public MessageBox.Error Error => error;
}

/// <summary>No answer, one that came too late, or one that the network has spoilt.</summary>
public sealed class ServerConnectionProblemException(string message) : ServerException(MessageBox.Error.ConnectionProblem, message);

/// <summary>The server refuses, or its answer makes no sense.</summary>
public sealed class ServerErrorException(string message, Exception? inner = null) : ServerException(MessageBox.Error.ServerError, message, inner);

/// <summary>What the server would hand out can't be noted on the disk at the moment, so it wasn't asked.</summary>
public sealed class NothingSavedException() : ServerException(MessageBox.Error.Unkown, "the question can't be saved, so it isn't asked");

/// <summary>The server has never heard this device's secret for the player's id: what it keeps under that id is another player's.</summary>
public sealed class ServerStrangerException(string message) : ServerException(MessageBox.Error.ServerError, message);

/// <summary>The server has no state of the player who is asked for.</summary>
public sealed class ServerUnknownPlayerException(string message) : ServerException(MessageBox.Error.ServerError, message);

public sealed class ServerAnotherDeviceConnectedException() : ServerException(MessageBox.Error.AnotherDeviceConnected, "another device plays this state");

public sealed class ServerUpdateRequiredException() : ServerException(MessageBox.Error.UpdateRequired, "the server wants a newer version of the game");
