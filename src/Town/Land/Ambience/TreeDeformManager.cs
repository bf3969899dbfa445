namespace Quarrowfall.Town.Land.Ambience;

/// <summary>The wind in the town's trees. Only a part of them sways, as each costs some work in every frame.</summary>
public sealed class TreeDeformManager : Singleton<TreeDeformManager>
{
    /// <summary>How many of a hundred trees sway.</summary>
    [Setting] private int m_percent = 50;

    /// <summary>How far the tops swing, as a part of the tree's height.</summary>
    [Setting] private float range = 0.075f;

    /// <summary>How far they always lean.</summary>
    [Setting] private float add = 0.06f;

    /// <summary>Radians a second.</summary>
    [Setting] private float speed = 1;

    /// <summary>Those that sway come first.</summary>
    private readonly List<TreeDeformer> trees = [];
    private int swaying;

    public void AddForm(TreeDeformer tree) => trees.Add(tree);

    public void RemoveForm(TreeDeformer tree)
    {
        int index = trees.IndexOf(tree);
        if (index < 0)
            return;
        trees.RemoveAt(index);
        if (index < swaying)
            swaying--;
    }

    protected override void OnUpdate()
    {
        // Draws lots among those that stand still whenever others have come or gone.
        for (int share = (int)MathF.Round(trees.Count / 100f * m_percent); swaying < share; swaying++)
        {
            int chosen = Chance.Range(swaying, trees.Count);
            (trees[swaying], trees[chosen]) = (trees[chosen], trees[swaying]);
        }
        for (int i = 0; i < swaying; i++)
            trees[i].Sway(range, add, speed * Time.Delta);
    }
}
