namespace Quarrowfall.Engine.Scenes;

/// <summary>Lets code that awaits something in a frame go on in a later frame of the same world, on its thread.</summary>
internal sealed class FrameContext(World world) : SynchronizationContext
{
    /// <summary>What is awaited before the stay ends goes on in a later frame.</summary>
    public Stay Enter()
    {
        Stay stay = new(Current);
        SetSynchronizationContext(this);
        return stay;
    }

    public override void Post(SendOrPostCallback work, object? state) => world.Post(() => work(state));

    public override SynchronizationContext CreateCopy() => this;

    public readonly struct Stay(SynchronizationContext? outside) : IDisposable
    {
        public void Dispose() => SetSynchronizationContext(outside);
    }
}
