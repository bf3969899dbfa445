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
            || (IsCellHasCarpet && element.Hammer is not (HammerBlow.HitsElement or HammerBlow.HitsLikeBlast)));
    }

    /// <summary>The hammer booster strikes the cell.</summary>
    public void BombEmptyCell(bool isSaveVisualStates)
    {
        GameElementBaseView? view = ElementView;
        HammerBlow blow = view == null ? HammerBlow.HitsCarpet : view.ElementModel.Hammer;
        if (blow == HammerBlow.HitsLikeBlast)
        {
            EmptyCell(KillBy.BombBonus, isSaveVisualStates);
            return;
        }
        KillEnemyParams request = NewRequest(KillBy.BombBonus, isSaveVisualStates);
        if (blow != HammerBlow.HitsElement)
            TryKillCarpet(request);
        if (blow == HammerBlow.Breaks || blow != HammerBlow.HitsCarpet && view!.TryKill(request))
        {
            ElementView = null;
            view!.Kill(request);
            request.VisualState?.Add(view.KillTask);
        }
        FinishRecording(request.VisualState);
    }
}
