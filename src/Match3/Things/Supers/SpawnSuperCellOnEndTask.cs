namespace MatchGame;

/// <summary>Shows a move that was left at the end of a won level: it leaves the counter as a spark and turns an element into a super element.</summary>
/// <param name="element">What stands in the place.</param>
/// <param name="superElement">What grows there.</param>
/// <param name="number">Which of the moves it is, from 0; each is heard a tone higher.</param>
/// <param name="delay">In seconds.</param>
public sealed class SpawnSuperCellOnEndTask(GameElementBaseView element, GameElementBaseView superElement, int number, float delay) : TaskBase
{
    private BaseEffect? effect;
    private TweenLeg? pause;

    public override void Run()
    {
        pause = Tween.Leg(superElement, delay).OnComplete(SendSpark).Start();
        SoundsAdapter.PlaySound("VictoryCreateSuperCell");
    }

    private void SendSpark()
    {
        GameControllerBase.Instance.TransformTurn();
        SoundsAdapter.SetStep("MagicTimeMove", number);
        SoundsAdapter.PlaySound("MagicTimeMove");
        DustFlyEffect spark = GameControllerBase.EffectManager.GetEffect<DustFlyEffect>("DustFlyEffect-StarDust");
        effect = spark;
        spark.Configuration(null, superElement.Node.WorldPosition, [GameControllerBase.TargetController.GetChipTarget().WorldPosition]).Play(Grow);
    }

    private void Grow()
    {
        CreateSuperChip growth = GameControllerBase.EffectManager.GetEffect<CreateSuperChip>();
        effect = growth;
        growth.Configurations(superElement.Node, [element.Node]).Play(() =>
        {
            element.DestroyGameObject();
            Report();
        });
    }

    public override void ForceStop()
    {
        pause?.Finish();
        if (effect != null)
            effect.Stop(EStopMode.Immediate);
        Report();
    }
}
