namespace MatchGame;

/// <summary>One end of a pair of portals; it knows the cells of both.</summary>
public sealed class PortalModel(PortalDescription description)
{
    public int EntryRow => description.m_EntryRow;
    public int EntryColumn => description.m_EntryColumn;
    public int ExitRow => description.m_ExitRow;
    public int ExitColumn => description.m_ExitColumn;
    public bool m_IsEntry => description.m_IsEntry;
    public bool m_IsExit => description.m_IsExit;
}
