namespace MatchGame;

/// <summary>
/// Shows a hit that an element has dealt with by itself: it loses a layer, or breaks. The board goes on when the effect has come to its point.
/// </summary>
/// <param name="effect">One of the board's short effects.</param>
/// <param name="color">In which its pieces are painted, if they can be.</param>
public abstract class HitTask(GameElementBaseView element, string effect, string sound, GameElementColor.Color color = GameElementColor.Color.None)
    : KillGameElementTask
{
    public override void Run()
    {
        if (element == null)
        {
            Complete();
            return;
        }
        OnTaskStart?.Invoke();
        GameControllerBase.EffectController.Show(effect, element.Node.WorldPosition, color).OnEffectComplete = Complete;
        SoundsAdapter.PlaySound(sound);
        ShowResult();
        if (!element.IsGameObjectDestroy)
            GameControllerBase.EffectManager.GetEffect<ImageEffect>("ImageEffect-Hit").Configurate([element.Node]).Play();
    }

    /// <summary>Shows what is left of the element, or removes it.</summary>
    protected abstract void ShowResult();

    public override void ForceStop() => Report();

    /// <summary>What the hit leaves, like a jar its sand, waits for the end of the task.</summary>
    public override void GiveUp() => ReportAndComplete();
}
