namespace MatchGame;

/// <summary>Takes weights that have sunk to a bottom catcher, and balloons that have risen to a top catcher, off the board.</summary>
public sealed class CatchersController : Component
{
    private readonly List<CatcherView> m_catchers = [];

    /// <summary>All that the player sees of the exits.</summary>
    public IEnumerable<Node> Pictures => m_catchers.Select(static catcher => catcher.m_Background.Node);

    public void AddCatcher(CatcherView catcher) => m_catchers.Add(catcher);

    /// <summary>Answers whether anything was caught.</summary>
    public bool CheckCatchers()
    {
        bool hasCaught = false;
        foreach (CatcherView catcher in m_catchers)
        {
            CatcherDescription place = catcher.m_CatcherDescr;
            CellView cell = GameControllerBase.GameFieldController[place.m_Row, place.m_Column];
            if (!cell.HasFreeElement()
                || !(place.m_HasBottomCatcher && cell.Holds(ElementType.Weight)) && !(place.m_HasTopCatcher && cell.Holds(ElementType.Balloon)))
                continue;
            cell.UnlockAndRemove();
            hasCaught = true;
        }
        return hasCaught;
    }

    public void Clear()
    {
        m_catchers.ForEach(static catcher => catcher.Object.Destroy());
        m_catchers.Clear();
    }
}
