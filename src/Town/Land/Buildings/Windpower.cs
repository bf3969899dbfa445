namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Its wind keeps some more houses going.</summary>
public sealed class Windpower : Component
{
    [Setting] public int addBuildingsCount = 3;
}
