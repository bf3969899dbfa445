namespace Game.Cutscenes;

/// <summary>
/// What the town or the player gets in the middle of a scene, saved in one piece with all that is noted about it. The scene chooses the moment; whoever
/// plays the scene gives it afterwards in any case, so that a scene that has broken off costs nobody anything.
/// </summary>
/// <param name="give">Answers what stands in the town now, if anything does.</param>
public sealed class Gift(Func<MapObject?> give)
{
    public bool IsGiven { get; private set; }
    public MapObject? Built { get; private set; }

    public void Give()
    {
        if (IsGiven)
            return;
        State.Player.SaveTogether(() => Built = give());
        IsGiven = true;
    }
}
