namespace Quarrowfall.Engine.Inputs;

/// <summary>Says, for each touch on its object or below it in the hierarchy, whether it hits there; a touch refused reaches what lies behind.</summary>
public interface ITouchFilter
{
    bool IsRaycastLocationValid(Vector2 screenPoint, Camera eventCamera);
}
