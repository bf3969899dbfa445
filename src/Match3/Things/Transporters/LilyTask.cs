namespace MatchGame;

/// <summary>A lily goes on, and what it carries stays in its middle: on the way the pictures of both don't trail behind on their springs.</summary>
public abstract class LilyTask(SceneObject lily, GameElementBaseView element) : TaskBase
{
    private readonly ElementMove lilyMove = lily.Get<ElementMove>()!;

    protected SceneObject Lily => lily;

    protected void Hold()
    {
        lilyMove.ForceStop();
        if (element != null)
            element.StopElasticMove(isForce: true);
    }

    protected void LetGo()
    {
        lilyMove.StartMove();
        if (element != null)
            element.StartElasticMove();
    }

    protected void PutAt(Vector3 place)
    {
        lily.Node.LocalPosition = place;
        if (element != null)
            element.Node.LocalPosition = place;
    }

    protected void Scale(float scale)
    {
        lily.Node.LocalScale = new(scale, scale, 1);
        if (element != null)
            element.Node.LocalScale = new(scale, scale, 1);
    }
}
