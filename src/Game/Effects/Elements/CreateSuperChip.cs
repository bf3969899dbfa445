namespace Quarrowfall.Game.Effects;

/// <summary>Elements melt into a new one: they are drawn to its place and fade, and it grows there in a glow.</summary>
public class CreateSuperChip : BaseEffect
{
    [Setting] public SceneObject? m_destroyParticles;

    /// <summary>How the old elements are drawn to the new one.</summary>
    [Setting] public CurveMoveEffectActionSettings m_gatherSettings = new();

    [Setting] public ImageEffect m_hideChipEffect = null!;

    /// <summary>Must bring the new element from nothing to its full size.</summary>
    [Setting] public ImageEffect m_showSuperChipEffect = null!;

    [Setting] public ShowImageEffect? m_showAuraEffect;

    private Node superChip = null!;
    private Node[] chips = [];

    public CreateSuperChip Configurations(Node created, Node[] targets)
    {
        (superChip, chips) = (created, targets);
        return this;
    }

    protected override void OnPlay(Action effectFinished)
    {
        Vector3 place = superChip.WorldPosition;
        int left = 3;
        Action onPart = () =>
        {
            if (--left > 0)
                return;
            ReportProgress(float.PositiveInfinity);
            effectFinished();
        };
        foreach (Node chip in chips)
            if (m_destroyParticles != null && chip != null)
                _manager.Burst(m_destroyParticles, chip.WorldPosition, _manager.m_effectsTopRoot);
        if (m_showAuraEffect != null)
            GetEffect(m_showAuraEffect).Configuration(place, superChip).Play();
        Play(new CurveMoveEffectAction(m_gatherSettings, _manager.m_effectsMoveRoot, chips, place) { OnProgress = ReportProgress }, onPart);
        GetEffect(m_hideChipEffect).Configurate(chips).Play(onPart);
        GetEffect(m_showSuperChipEffect).Configurate([superChip]).Play(onPart);
    }
}

/// <summary>A converter makes the new element.</summary>
public sealed class ConverterConvert : CreateSuperChip;

/// <summary>A clock makes the new element.</summary>
public sealed class ClockConvert : CreateSuperChip;
