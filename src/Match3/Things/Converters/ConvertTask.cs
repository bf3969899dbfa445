using Quarrowfall.Match3.Effects.Stars;

namespace MatchGame;

/// <summary>A star flies from a machine to a chip, which turns into another element. The board goes on when the new element begins to show.</summary>
/// <param name="machine">The cell of the clock or converter.</param>
/// <param name="oldElement">The chip; its cell already holds the new element.</param>
public abstract class ConvertTask<TStar, TChange>(CellView machine, GameElementBaseView oldElement, GameElementBaseView newElement, string starSound, string changeSound)
    : TaskBase
    where TStar : StarEffect
    where TChange : CreateSuperChip
{
    public override string DebuInfoParams() => newElement.ToString()!;

    public override void Run()
    {
        GameControllerBase.EffectManager.GetEffect<TStar>()
            .Configuration(machine.ElementView!.Node, machine.CellModel.m_column, machine.CellModel.m_row, _ => Transform(), null, [oldElement.Node]).Play();
        SoundsAdapter.PlaySound(starSound);
    }

    private void Transform()
    {
        newElement.StopElasticMove(isForce: true);
        newElement.AddPlayEffect();
        oldElement.AddPlayEffect();
        TChange effect = GameControllerBase.EffectManager.GetEffect<TChange>();
        m_currentEffect = effect;
        effect.ProgressDelay = GameConfig.StopCreateSuperInInterval;
        effect.OnProgressAction = () =>
        {
            newElement.StartElasticMove();
            ReportAndComplete();
        };
        effect.Configurations(newElement.Node, [oldElement.Node]).Play(() =>
        {
            newElement.RemovePlayEffect();
            oldElement.RemovePlayEffect();
            oldElement.ForceKill();
        });
        SoundsAdapter.PlaySound(changeSound);
    }
}

/// <summary>A clock turns a chip into what its level has it make.</summary>
public sealed class ClockConvertTask(CellView clock, GameElementBaseView oldElement, GameElementBaseView newElement)
    : ConvertTask<FlyClockStar, ClockConvert>(clock, oldElement, newElement, "CreateSun", "CreateSuperCellSound");

/// <summary>A converter turns a chip into a paw.</summary>
public sealed class ConverterConvertTask(CellView converter, GameElementBaseView oldElement, GameElementBaseView newElement)
    : ConvertTask<FlyConvertStar, ConverterConvert>(converter, oldElement, newElement, "event_star_fly", "");
