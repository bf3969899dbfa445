namespace Quarrowfall.Kit.Controls;

/// <summary>Carries its children round an ellipse. The nearer ones are larger and lie in front: each wears a <see cref="SortingGroup"/> of its own.</summary>
public sealed class MoveByEllipse : Component
{
    /// <summary>What lies between the nearest and the furthest takes an order in the middle. Names and bubbles lie before all of them.</summary>
    private const int NearestOrder = 7;

    [Setting] private float _moveWidth = 10;
    [Setting] private float _moveHeight = 5;

    /// <summary>Radians a second.</summary>
    [Setting] private float _speed = 1;

    /// <summary>The size at the back, and in front.</summary>
    [Setting] private Vector2 _scaleFromTo = Vector2.One;

    /// <summary>Mirrors them when they go to the left.</summary>
    [Setting] private bool _looksAhead;

    private float phase;

    public void Clear()
    {
        Node.DestroyChildren();
        phase = 0;
    }

    protected override void OnUpdate()
    {
        phase = (phase + Time.Delta * _speed) % MathF.Tau;
        for (int i = 0; i < Node.ChildCount; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau / Node.ChildCount * i + phase);
            float nearness = (1 - sin) / 2, size = float.Lerp(_scaleFromTo.X, _scaleFromTo.Y, nearness);
            Node element = Node.Child(i);
            element.LocalPosition = new(_moveWidth * cos, _moveHeight * sin, 0);
            element.LocalScale = new(_looksAhead && sin > 0 ? -size : size, size, 1);
            element.Object.Get<SortingGroup>()!.Order = (int)(nearness * NearestOrder);
        }
    }
}
