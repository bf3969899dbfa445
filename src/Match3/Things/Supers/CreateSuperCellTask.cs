namespace MatchGame;

/// <summary>Shows matched elements melting into the super element that their match has made. The turn goes on while it still plays.</summary>
public sealed class CreateSuperCellTask(List<GameElementBaseView> gameElements, GameElementBaseView superElement) : KillGameElementTask
{
    public override string DebuInfoParams() => superElement.ToString();

    public override void Run()
    {
        superElement.HideElement();
        superElement.StopElasticMove(isForce: true);
        CreateSuperChip effect = GameControllerBase.EffectManager.GetEffect<CreateSuperChip>();
        m_currentEffect = effect;

        // Nothing of it may go while the effect plays.
        superElement.AddPlayEffect();
        gameElements.ForEach(static element => element.AddPlayEffect());
        effect.ProgressDelay = GameConfig.StopCreateSuperInInterval;
        effect.OnProgressAction += () =>
        {
            superElement.StartElasticMove();
            ReportAndComplete();
        };
        effect.Configurations(superElement.Node, [.. gameElements.Select(static element => element.Node)]).Play(OnPlayed);
        SoundsAdapter.PlaySound("CreateSuperCellSound");
    }

    private void OnPlayed()
    {
        superElement.RemovePlayEffect();
        foreach (GameElementBaseView element in gameElements)
        {
            element.RemovePlayEffect();
            element.DestroyGameObject();
        }
    }
}
