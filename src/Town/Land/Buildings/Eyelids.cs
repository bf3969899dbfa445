namespace Quarrowfall.Town.Land.Buildings;

/// <summary>
/// Lies over the eyes of a picture and moves their lids: each step is drawn a little farther from how the picture has them, and one melts into the next.
/// </summary>
public sealed class Eyelids : SpriteRenderer
{
    [Setting] private Sprite[] steps = [];

    /// <summary>From 0, which is the bare picture, to 1.</summary>
    public float Way { get; set; }

    public override Rect LocalBounds => steps is [var first, ..] ? first.Bounds : default;

    /// <summary>Moves the lids there. Who yields the answer goes on when they are.</summary>
    public Wait Move(float way, float seconds)
    {
        Tween.Stop(this);
        float start = Way;
        Tween.Value(seconds).Target(this).OnUpdate(progress => Way = float.Lerp(start, way, Easing.EaseInOutSine(progress))).Start();
        return Wait.Seconds(seconds);
    }

    protected override void Draw(DrawList list)
    {
        float at = Way * steps.Length;
        int done = (int)at;
        if (done > 0)
            Draw(list, steps[done - 1], 1);
        if (done < steps.Length)
            Draw(list, steps[done], at - done);
    }

    private void Draw(DrawList list, Sprite step, float strength)
    {
        if (strength > 0)
            list.AddSprite(Map.Instance!.Colours.SnowOn(step) ?? step, LocalBounds, Node.WorldMatrix, Color.WithAlpha(Color.A * strength));
    }
}
