namespace Quarrowfall.Engine.Hosting;

/// <summary>A file of the player's can't be opened, because another program holds it or this user may not read it.</summary>
public sealed class FileHeldException(string path, Exception reason) : IOException($"{path} can't be opened: {reason.Message}", reason);
