namespace Quarrowfall.Engine.Ui;

/// <summary>Lets the layout groups of a world work, inner ones first, once a frame.</summary>
internal sealed class Layout
{
    /// <summary>Groups inside groups settle in as many rounds as they are deep; two that fight each other must end sometime.</summary>
    private const int MaxRounds = 8;

    public Layout() => World.Current.LayingOut += Refresh;

    /// <summary>In the order in which they were switched on, parents first.</summary>
    public List<LayoutGroup> Groups { get; } = [];

    private void Refresh()
    {
        bool isChanged = true;
        for (int round = 0; isChanged && round < MaxRounds; round++)
        {
            isChanged = false;
            for (int i = Groups.Count - 1; i >= 0; i--)
                isChanged |= Groups[i].Refresh();
        }
    }
}
