namespace Quarrowfall.Engine.Scenes;

/// <summary>Lets code that awaits something in a frame go on in a later frame of the same world, on its thread.</summary>
internal sealed class FrameContext(World world) : SynchronizationContext
{
    public override void Post(SendOrPostCallback work, object? state) => world.Post(() => work(state));

    public override SynchronizationContext CreateCopy() => this;
}
