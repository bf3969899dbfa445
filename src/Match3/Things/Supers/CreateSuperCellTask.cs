namespace MatchGame;

/// <summary>Shows matched elements melting into the super element that their match has made. The turn goes on while it still plays.</summary>
public sealed class CreateSuperCellTask : KillGameElementTask
{
    private readonly List<GameElementBaseView> m_gameElements;
    private readonly GameElementBaseView m_superElement;

    public CreateSuperCellTask(List<GameElementBaseView> gameElements, GameElementBaseView superElement)
    {
        m_gameElements = gameElements;
        m_superElement = superElement;
        DebugParams = superElement.ToString();
    }

    public override void Run()
    {
        m_superElement.HideElement();
        m_superElement.StopElasticMove(isForce: true);
        CreateSuperChip effect = GameControllerBase.EffectManager.GetEffect<CreateSuperChip>();
        m_currentEffect = effect;

        // Nothing of it may go while the effect plays.
        m_superElement.AddPlayEffect();
        m_gameElements.ForEach(static element => element.AddPlayEffect());
        effect.ProgressDelay = GameConfig.StopCreateSuperInInterval;
        effect.OnProgressAction += () =>
        {
            m_superElement.StartElasticMove();
            ReportAndComplete();
        };
        effect.Configurations(m_superElement.Node, [.. m_gameElements.Select(static element => element.Node)]).Play(OnPlayed);
        SoundsAdapter.PlaySound("CreateSuperCellSound");
    }

    private void OnPlayed()
    {
        m_superElement.RemovePlayEffect();
        foreach (GameElementBaseView element in m_gameElements)
        {
            element.RemovePlayEffect();
            element.DestroyGameObject();
        }
    }
}
