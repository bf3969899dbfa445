namespace MatchGame;

public partial class CellView
{
    /// <summary>
    /// Whether a blow of the hammer would change anything here: the element, what holds it, the carpet below or a fence beside it.
    /// Some elements can't be struck at all.
    /// </summary>
    public bool FeelsHammer()
    {
        if (CellModel.IsHole())
            return false;
        if (IsCellEmpty)
            return IsCellHasCarpet;
        GameElementBase element = ElementView.ElementModel;
        return element.IsHammerDestroy() && (element.FeelsHammer
            || GameControllerBase.BlockerController.IsCellUnderBlocker(this)
            || GameControllerBase.FenceController.HasBreakableFence(this)
            || (IsCellHasCarpet && !KeepsHammerFromCarpet(element.GetElementType())));
    }

    private static bool KeepsHammerFromCarpet(ElementType kind) => kind is ElementType.Bee or ElementType.Sand or ElementType.PearlBank or ElementType.Crowd;

    /// <summary>The hammer booster strikes the cell. Unlike an ordinary hit it asks most elements no leave.</summary>
    public void BombEmptyCell(bool isSaveVisualStates)
    {
        KillEnemyParams request = NewRequest(KillBy.BombBonus, isSaveVisualStates);
        GameElementBaseView view = ElementView!;
        switch (this.HeldKind())
        {
            // These handle the hit themselves, and stay in their cell as long as they live. A bee never dies.
            case ElementType.SandBank or ElementType.Box or ElementType.SecretsBox or ElementType.Sand or ElementType.Gun or ElementType.Bee:
                view.TryKill(request);
                break;
            case ElementType.Ice or ElementType.PearlBank:
                if (view.TryKill(request))
                    view.Kill(request);
                break;
            case ElementType.Lamp or ElementType.Crowd or ElementType.Clock or ElementType.Converter:
                TryKillCarpet(request);
                view.TryKill(request);
                break;
            case ElementType.Flower:
                TryKillCarpet(request);
                if (view.TryKill(request))
                {
                    view.Kill(request);
                    ElementView = null;
                }
                break;
            case ElementType.Empty:
                TryKillCarpet(request);
                break;
            default:
                TryKillCarpet(request);
                ElementView = null;
                view.Kill(request);
                request.VisualState?.Add(view.KillTask);
                break;
        }
        FinishRecording(request.VisualState);
    }
}
