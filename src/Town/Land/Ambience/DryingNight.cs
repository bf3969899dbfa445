using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Quarrowfall.Town.Land.Ambience;

/// <summary>The night, wet from the great wash. It hangs on the top of a tower and drips, until a quest takes it down.</summary>
public sealed class DryingNight : Drawable
{
    private const int Pieces = 18;

    /// <summary>So long it is, so far its end hangs down, and so far it flutters, in the town's units; and its width, as a part of the picture's.</summary>
    private const float Length = 2.4f, Hang = 0.75f, Flutter = 0.1f, Width = 0.62f;

    /// <summary>How far below the top of the tower's picture it is tied.</summary>
    private const float Knot = 0.78f;

    [Setting] private Sprite night = null!;
    [Setting] private string takenDownBy = "";
    [Setting] private ParticleSystem drops = null!;

    private MapObject tower = null!;
    private bool hangs;

    public override Rect LocalBounds => hangs ? new(0, 0, Length, Top) : default;

    private float Top => tower.CurrentLevel.Picture.LocalBounds.Top - Knot;

    protected override void OnStarted() => tower = Object.GetInParents<MapObject>()!;

    protected override void OnUpdate()
    {
        bool isWet = !State.Current.IsAlien && GameQuestsSingleton.Instance.QuestsManager.GetQuestCompleteTotalCount(takenDownBy) == 0;
        drops.Node.LocalPosition = new(Length * 0.6f, Top - Hang * 0.6f, 0);
        if (isWet == hangs)
            return;
        hangs = isWet;
        if (hangs)
            drops.Play();
        else
            drops.Stop();
    }

    protected override void Draw(DrawList list)
    {
        if (hangs)
            Ribbon.Draw(list, night, Pieces, Line, Color, Width);

        Vector2 Line(int piece)
        {
            float part = (float)piece / Pieces;
            return new Vector2(Node.WorldPosition.X, Node.WorldPosition.Y + Top) + new Vector2(Length * part, -Hang * part * part + Flutter * part * MathF.Sin(Time.Now * 2.2f - part * 7));
        }
    }
}
