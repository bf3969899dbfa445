using Quarrowfall.Town.Land.Colours;

namespace Quarrowfall.Town.Land.Ambience;

/// <summary>The life of the lake: its flowers sway, and now and then a fish nudges one of them.</summary>
public sealed class Pound : Component
{
    private const float SwayWay = 0.1f, JumpHeight = 0.02f, JumpTime = 1, RingGap = 0.4f, FirstJump = 3, FliesDelay = 2;

    [Setting] private Node[] flowers = [];

    /// <summary>They spread around the flower that jumps, one after the other.</summary>
    [Setting] private SpriteRenderer[] circles = [];
    [Setting] private SprxUpdateColor bloom = null!;
    [Setting] private Curve flowerJumpCurve = null!;
    [Setting] private SceneObject fliesParticles = null!;

    private int version = -1;

    protected override void OnEnabled()
    {
        foreach (SpriteRenderer circle in circles)
            circle.Alpha = 0;
        foreach (Node flower in flowers)
        {
            float middle = flower.LocalPosition.X;
            Tween.Move(flower, Chance.Range(10, 15)).FromX(middle - SwayWay).ToX(middle + SwayWay).PingPong().RealTime().Start();
        }
        Tween.Delay(FliesDelay, () => fliesParticles.SetActive(true)).RealTime().Target(this).Start();
        JumpLater();
    }

    protected override void OnDisabled()
    {
        Tween.Stop(this);
        foreach (Node flower in flowers)
            Tween.Stop(flower);
        foreach (SpriteRenderer circle in circles)
            Tween.Stop(circle);
        fliesParticles.SetActive(false);
    }

    /// <summary>Under the curse the flowers are as dull as everything else.</summary>
    protected override void OnUpdate()
    {
        TownColours colours = Map.Instance!.Colours;
        if (version == colours.Version)
            return;
        version = colours.Version;
        bloom.Enabled = colours.At(Node.WorldPosition.AsVector2(), edge: 1) > 0.5f;
    }

    private void JumpLater() => Tween.Delay(FirstJump + Chance.Range(0, 4), Jump).RealTime().Target(this).Start();

    private void Jump()
    {
        Node flower = Chance.Pick(flowers)!;
        float rest = flower.LocalPosition.Y;
        Tween.Move(flower, JumpTime).FromY(rest).ToY(rest + JumpHeight).Ease(flowerJumpCurve).Start();
        for (int i = 0; i < circles.Length; i++)
            Spread(circles[i], flower.LocalPosition, i * RingGap, i == 0 ? 1 : 0.75f);
        JumpLater();
    }

    private static void Spread(SpriteRenderer circle, Vector3 place, float delay, float strength)
    {
        circle.Node.LocalPosition = place with { Z = 0.0001f };
        Tween.Value(JumpTime, delay).Target(circle).OnUpdate(progress =>
        {
            circle.Node.LocalScale = new(progress, progress * Cell.HalfHeight / Cell.HalfWidth, 1);
            circle.Alpha = strength * (1 - progress);
        }).Start();
    }
}
