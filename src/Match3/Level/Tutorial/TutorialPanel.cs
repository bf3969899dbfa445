namespace MatchGame;

/// <summary>What steps of lessons can speak of on the board's panel.</summary>
public sealed class TutorialPanel : Component
{
    [Setting] private Node m_targets = null!;
    [Setting] private Node m_turnsTimer = null!;
    [Setting] private Node m_bombBonus = null!;
    [Setting] private Node m_swapBonus = null!;
    [Setting] private Node m_bonusStar = null!;
    [Setting] private Node m_points = null!;

    /// <summary>What the level asks for stands on it.</summary>
    [Setting] private Node parchment = null!;

    /// <summary>No lesson speaks of it, and none may hide it.</summary>
    [Setting] private Node pause = null!;

    /// <summary>Null for what isn't a part of the panel. The level may hide the others.</summary>
    public Node? Find(TutorialGameStepElementHighlightedObjectType kind) => kind switch
    {
        TutorialGameStepElementHighlightedObjectType.Goal => m_targets,
        TutorialGameStepElementHighlightedObjectType.BombBonus => m_bombBonus,
        TutorialGameStepElementHighlightedObjectType.SwapBonus => m_swapBonus,
        TutorialGameStepElementHighlightedObjectType.Star => m_bonusStar,
        TutorialGameStepElementHighlightedObjectType.Steps => m_turnsTimer,
        TutorialGameStepElementHighlightedObjectType.Points => m_points,
        _ => null,
    };

    /// <summary>The board and the panel, which words may not cover, nor an arrow to one of its parts the others.</summary>
    public Node[] KeptInSight(Node? pointedAt)
    {
        IEnumerable<Node> cells = GameControllerBase.GameFieldController.FindCells(static cell => !cell.CellModel.IsHole()).Select(static cell => cell.Node);
        Node[] parts = [m_targets, m_turnsTimer, m_bombBonus, m_swapBonus, m_bonusStar, m_points, pause, parchment];
        return [.. cells, .. parts.Where(part => part != pointedAt && part.Object.IsActiveInScene)];
    }
}
