using Quarrowfall.Match3.Effects;
using Quarrowfall.Match3.Effects.Elements;

namespace MatchGame;

/// <summary>Shows a move that was left at the end of a won level turning an element into a super element.</summary>
public sealed class SpawnSuperCellOnEndTask(GameElementBaseView[] gameElements, GameElementBaseView superElement, float delay, Action? onStart, Action? onComplite) : TaskBase
{
    private CreateSuperChip m_createSuperChipEffect = null!;

    public override void Run()
    {
        if (delay > 0)
            BoardTween.Delay(superElement.Object, ID, delay, Play);
        else
            Play();
        SoundsAdapter.PlaySound("VictoryCreateSuperCell");
    }

    private void Play()
    {
        onStart?.Invoke();
        superElement.HideElement();
        m_createSuperChipEffect = GameControllerBase.EffectManager.GetEffect<CreateSuperChip>();
        m_createSuperChipEffect.Configurations(superElement.Node, [.. gameElements.Select(static element => element.Node)]).Play(() =>
        {
            Report();
            onComplite?.Invoke();
        });
    }

    public override void ForceStop()
    {
        BoardTween.Complete(ID);
        if (m_createSuperChipEffect != null)
            m_createSuperChipEffect.Stop(EStopMode.Immediate);
        Report();
    }
}
