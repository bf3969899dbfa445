namespace Quarrowfall.Engine.Graphics;

/// <summary>
/// Keeps its object and all below it together: nothing from outside comes between them, whatever their orders.
/// Only a drawable that names a sorting layer leaves the group.
/// </summary>
public class SortingGroup : Component
{
    /// <summary>Where the whole group stands; without a name it stays inside the group around it.</summary>
    [Setting] public string SortingLayer { get; set; } = "";
    [Setting] public int Order { get; set; }
}
