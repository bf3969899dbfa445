namespace Quarrowfall.Match3.Demonstration;

/// <summary>Tries out how the thing on its object breaks: a click anywhere shatters it, one with the right button makes it whole.</summary>
public sealed class Circus : Component
{
    protected override void OnUpdate()
    {
        if (Input.WasPressed(Key.MouseLeft))
            Get<SpriteShatter>()!.Shatter();
        else if (Input.WasPressed(Key.MouseRight))
            Get<SpriteShatter>()!.Reset();
    }
}
