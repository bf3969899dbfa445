namespace MatchGame;

/// <summary>A lily goes on, and what it carries stays in its middle.</summary>
public abstract class LilyTask(SceneObject lily, GameElementBaseView element) : TaskBase
{
    private readonly Node[] moved = element == null ? [lily.Node] : [lily.Node, element.Node];

    protected SceneObject Lily => lily;

    /// <summary>On the way the element's picture doesn't trail behind on its spring.</summary>
    protected void Hold()
    {
        if (element != null)
            element.StopElasticMove(isForce: false);
    }

    /// <summary>What has just fallen onto the lily comes to its place on the way.</summary>
    protected void Settle(float progress)
    {
        if (element != null && element.m_ElementMove != null)
            element.m_ElementMove.Settle(progress);
    }

    protected void LetGo()
    {
        if (element != null)
            element.StartElasticMove();
    }

    protected void PutAt(Vector3 place) => Array.ForEach(moved, node => node.LocalPosition = place);

    protected void Scale(float scale) => Array.ForEach(moved, node => node.LocalScale = new(scale, scale, 1));
}
