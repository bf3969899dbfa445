namespace MatchGame;

/// <summary>A lily floats on to the next cell, with what it carries. Their pictures follow on their springs.</summary>
public sealed class MoveTransporterTask(SceneObject lily, GameElementBaseView element, Vector3 position) : TaskBase
{
    public override void Run()
    {
        lily.Node.LocalPosition = position;
        if (element != null)
            element.Node.LocalPosition = position;
        Report();
    }

    public override void ForceStop() => Run();
}
