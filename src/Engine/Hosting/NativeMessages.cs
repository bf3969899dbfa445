namespace Quarrowfall.Engine.Hosting;

/// <summary>Where libraries outside the game, as those of a shop or a publisher, report to it: by the name of an object and of a message.</summary>
public static class NativeMessages
{
    /// <summary>Tells an active object at the beginning of the next frame. Any thread may call this.</summary>
    public static void Send(string target, string message, string text = "") => World.Current.Post(() => Deliver(target, message, text));

    private static void Deliver(string target, string message, string text)
    {
        SceneObject? found = World.Current.Find(target);
        if (found == null || found.Get<INativeMessageTarget>() is not { } listener || !listener.OnNativeMessage(message, text))
            Log.Warning($"Nobody takes the message {message} for {target}.");
    }
}

/// <summary>A component that libraries outside the game can reach by its object's name.</summary>
public interface INativeMessageTarget
{
    /// <summary>False for a message that it doesn't know.</summary>
    bool OnNativeMessage(string message, string text);
}
