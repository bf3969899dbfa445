namespace MatchGame;

/// <summary>A box of up to three layers around an element. A coloured one only feels what is matched in its colour beside it.</summary>
public sealed class GameElementBoxView : ContainerView
{
    public BoxModel Model => (BoxModel)ElementModel;

    public override void Init() => SetImage(Model.Level);

    public void SetImage(BoxModel.BoxLevels level) => m_Background.Sprite = ColorPictures.Of("box", Model.BoxColor, (int)level);

    /// <summary>Takes off a layer; the last hit opens the box.</summary>
    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (Model.State == BoxModel.BoxStates.Kill)
            return false;
        CountAsDestroyed();
        Model.DowngradeBoxLevel();
        if (Model.State == BoxModel.BoxStates.Kill)
        {
            GameControllerBase.TargetController.UpdateLogicStateTargets(Model.StatisticsKey);
            GameControllerBase.TargetController.UpdateViewStateTargets(Model.StatisticsKey);
            ReleaseContent(request);
        }
        else
        {
            CountOnBoard();
        }
        ShowHit(new KillBoxTask(this), request);
        return false;
    }
}
