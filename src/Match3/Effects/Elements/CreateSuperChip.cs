namespace Quarrowfall.Match3.Effects.Elements;

/// <summary>Elements melt into a new one: they are drawn to its place and fade, and it grows there in a glow.</summary>
public class CreateSuperChip : BaseEffect
{
    /// <summary>What bursts out of each element, before the field draws it into the new one.</summary>
    [Setting] public SceneObject? m_destroyParticles;
    [Setting] public CurveVectorFieldEffectActionSettings m_vectorFieldSettings = new();

    /// <summary>How the old elements are drawn to the new one.</summary>
    [Setting] public CurveMoveEffectActionSettings m_gatherSettings = new();

    [Setting] public ImageEffect m_hideChipEffect = null!;

    /// <summary>Must bring the new element from nothing to its full size.</summary>
    [Setting] public ImageEffect m_showSuperChipEffect = null!;

    [Setting] public ShowImageEffect? m_showAuraEffect;

    /// <summary>The strips of light that come from the outermost elements.</summary>
    [Setting] public SceneObject? m_stretchImage;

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
        Action onPart = AfterAll(4, () =>
        {
            ReportProgress(float.PositiveInfinity);
            effectFinished();
        });
        chips = [.. chips.Where(static chip => chip != null)];
        SceneObject[] bursts = m_destroyParticles == null ? [] : [.. chips.Select(chip => Burst(m_destroyParticles, chip))];
        if (m_stretchImage != null)
            foreach (Node chip in FindOutermost(place))
                _manager.ShowStrip(m_stretchImage, chip.WorldPosition, place);
        Play(new CurveVectorFieldEffectAction(m_vectorFieldSettings, [.. bursts.SelectMany(static burst => burst.GetAllInChildren<ParticleSystem>())], superChip), () =>
        {
            foreach (SceneObject burst in bursts)
                TakeBack(burst);
            onPart();
        });
        ShowImages(m_showAuraEffect, place, superChip);
        Play(new CurveMoveEffectAction(m_gatherSettings, _manager.m_effectsMoveRoot, chips, place) { OnProgress = ReportProgress }, onPart);
        GetEffect(m_hideChipEffect).Configurate(chips).Play(onPart);
        GetEffect(m_showSuperChipEffect).Configurate([superChip]).Play(onPart);
    }

    /// <summary>The sparks have the element's colour.</summary>
    private SceneObject Burst(SceneObject template, Node chip)
    {
        SceneObject burst = Show(template, chip.WorldPosition, _manager.m_effectsTopRoot);
        if (burst.Get<PaintedParts>() is { } parts && chip.Object.Get<IBasicColor>() is { } coloured)
            parts.Paint(coloured.BasicColor);
        return burst;
    }

    /// <summary>The elements farthest to the left, to the right, below and above a place.</summary>
    private IEnumerable<Node> FindOutermost(Vector3 place)
    {
        const float tooNear = 10;
        Node layer = _manager.m_effectsMoveRoot;
        Vector3 center = layer.ToLocal(place);
        return FindEnds(chip => layer.ToLocal(chip.WorldPosition).X - center.X).Union(FindEnds(chip => layer.ToLocal(chip.WorldPosition).Y - center.Y));

        IEnumerable<Node> FindEnds(Func<Node, float> distance)
        {
            Node[] line = [.. chips.Where(chip => MathF.Abs(distance(chip)) > tooNear).OrderBy(distance)];
            return line.Length > 0 ? [line[0], line[^1]] : [];
        }
    }
}

/// <summary>A converter makes the new element.</summary>
public sealed class ConverterConvert : CreateSuperChip;

/// <summary>A clock makes the new element.</summary>
public sealed class ClockConvert : CreateSuperChip;
