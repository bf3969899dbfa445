namespace Quarrowfall.Town.Land.Ambience;

/// <summary>The night after the great wash. It hangs on a yard across the top of a tower, drips as long as that chapter lasts, and waits until a quest takes it down.</summary>
public sealed class DryingNight : Drawable
{
    private const int Rows = 12;

    /// <summary>How far below the tip of the tower's picture the yard is, and how far the cloth's hem sways, in the town's units.</summary>
    private const float Yard = 0.9f, Sway = 0.09f;

    [Setting] private Sprite night = null!;
    [Setting] private string wetIn = "", takenDownBy = "";
    [Setting] private ParticleSystem drops = null!;

    private MapObject tower = null!;
    private bool hangs;

    public override Rect LocalBounds => hangs ? new(night.Bounds.X, Height + night.Bounds.Y, night.Bounds.Width, night.Bounds.Height) : default;

    private float Height => tower.CurrentLevel.Picture.LocalBounds.Top - Yard;

    protected override void OnStarted() => tower = Object.GetInParents<MapObject>()!;

    protected override void OnUpdate()
    {
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        hangs = !State.Current.IsAlien && story.GetQuestCompleteTotalCount(takenDownBy) == 0;
        drops.Node.LocalPosition = new(0, Height + night.Bounds.Y, drops.Node.LocalPosition.Z);
        bool isDripping = hangs && !story.IsPuzzleComplete(wetIn);
        if (isDripping == drops.IsPlaying)
            return;
        if (isDripping)
            drops.Play();
        else
            drops.Stop();
    }

    protected override void Draw(DrawList list)
    {
        if (!hangs)
            return;
        Rect whole = night.Bounds;
        float row = whole.Height / Rows;
        for (int i = 0; i < Rows; i++)
        {
            float low = whole.Y + i * row, side = Aside(low), lean = (Aside(low + row) - side) / row;
            list.AddSprite(night, new(whole.X, 0, whole.Width, row), new(0, (float)i / Rows, 1, 1f / Rows),
                new(1, 0, lean, 1, Node.WorldPosition.X + side, Node.WorldPosition.Y + Height + low), Color);
        }

        // Wind goes through the cloth, the more the farther it is from the yard.
        float Aside(float height)
        {
            float part = Math.Max(height / whole.Y, 0);
            return Sway * part * MathF.Sin(Time.Endless(1.7f) - part * 2.6f);
        }
    }
}
