namespace Quarrowfall.Town.Land.Ambience;

/// <summary>A bird over the town; it answers when it is tapped.</summary>
public sealed class Eagle : Component, IPointerClick
{
    /// <summary>Units a second, and the seconds of a round: the wings beat in its first half.</summary>
    private const float Speed = 1, BeatTime = 5, RoundTime = 10, FramesASecond = 10;

    /// <summary>How far outside the town its ways begin and end, in cells.</summary>
    private const float From = -20, To = 130;

    private static readonly Vector3 Size = new(0.58f, 0.58f, 1), ShadowPlace = new(-0.4f, -2.8f, 0), ShadowSize = new(0.75f, 0.75f, 1);

    private Sprite[] wings = [];
    private SpriteRenderer picture = null!, shadow = null!;
    private bool fliesLeft;
    private float time, wait;
    private Vector2 target;

    void IPointerClick.OnPointerClick(Touch touch)
    {
        Sound.Play("eagle_click");
        Tween.PunchScale(this, new(0.12f, 0.12f, 0)).Start();
    }

    internal void Init(Sprite[] frames, float firstWait)
    {
        wings = frames;
        wait = firstWait;
        fliesLeft = Chance.Range(0, 100) >= 50;
        Node.LocalScale = Size;
        picture = Show(Object, order: 1, Color.White);
        SceneObject below = new("shadow", Node);
        below.Node.LocalPosition = ShadowPlace;
        below.Node.LocalScale = ShadowSize;
        shadow = Show(below, order: 0, Color.Black.WithAlpha(0.2f));
        Object.Add<BoxCollider>().Size = wings[0].Size * SpriteRenderer.UnitScale;
        ChooseFlight();
    }

    protected override void OnUpdate()
    {
        time += Time.Delta;
        if (wait > time)
            return;
        if (time > RoundTime)
            time = wait = 0;
        if (time < BeatTime)
            picture.Sprite = shadow.Sprite = wings[FrameAt(time)];
        Vector2 place = Node.LocalPosition.AsVector2(), way = target - place;
        float step = Time.Delta * Speed;
        if (way.Length() > step)
            Node.LocalPosition = new(place + Vector2.Normalize(way) * step, Node.LocalPosition.Z);
        else
            ChooseFlight();
    }

    /// <summary>There and back through the frames.</summary>
    private int FrameAt(float seconds)
    {
        int frame = (int)(seconds * FramesASecond) % (2 * wings.Length);
        return frame < wings.Length ? frame : 2 * wings.Length - 1 - frame;
    }

    private void ChooseFlight()
    {
        float line = fliesLeft ? Chance.Range(-4f, 100) : Chance.Range(8f, 90);
        Node.LocalPosition = new(fliesLeft ? Cell.PositionOf(line, From) : Cell.PositionOf(From, line), Node.LocalPosition.Z);
        target = fliesLeft ? Cell.PositionOf(line, To) : Cell.PositionOf(To, line);
    }

    private SpriteRenderer Show(SceneObject on, int order, Color color)
    {
        SpriteRenderer sprite = on.Add<SpriteRenderer>();
        (sprite.Sprite, sprite.SortingLayer, sprite.Order, sprite.Color, sprite.FlipX) = (wings[0], "Clouds", order, color, fliesLeft);
        return sprite;
    }
}
