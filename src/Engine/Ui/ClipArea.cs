using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>Shows the images and labels below its node only inside its rectangle, where alone they can be touched.</summary>
public sealed class ClipArea : Component, IUiScope, ITouchFilter
{
    /// <summary>How far the graphics may reach beyond the rectangle: left, bottom, right and top.</summary>
    [Setting] public Vector4 Margin { get; set; }

    protected internal override void OnEnabled() => Scopes.Join(this);

    protected internal override void OnDisabled() => Scopes.Leave(this);

    private Rect Area
    {
        get
        {
            Rect area = Node.Rect!.Local;
            return new(area.X - Margin.X, area.Y - Margin.Y, area.Width + Margin.X + Margin.Z, area.Height + Margin.Y + Margin.W);
        }
    }

    void IUiScope.Narrow(ref Surroundings surroundings)
    {
        Rect area = Area;
        Matrix3x2 place = Node.WorldMatrix;
        Vector2 a = Vector2.Transform(area.Min, place), b = Vector2.Transform(area.Max, place);
        Vector2 c = Vector2.Transform(new(area.X, area.Top), place), d = Vector2.Transform(new(area.Right, area.Y), place);
        surroundings.ClipTo(Rect.FromCorners(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d))));
    }

    bool ITouchFilter.IsRaycastLocationValid(Vector2 screenPoint, Camera eventCamera)
    {
        Vector3 local = Node.ToLocal(eventCamera.ToWorld(screenPoint));
        return Area.Contains(new(local.X, local.Y));
    }
}
