namespace MatchGame;

/// <summary>A flower that is matched by its colour and opens a petal with every hit. In full bloom it is picked.</summary>
public sealed class GameElementFlowerView : GameElementBaseView
{
    /// <summary>What levels' targets count.</summary>
    private const string Key = nameof(ElementType.Flower);

    /// <summary>In the order in which they open; the last one only when the flower is picked.</summary>
    [Setting] public Image[] m_petals = [];

    private Sprite whole = null!;

    public GameElementFlower FlowerModel => (GameElementFlower)ElementModel;

    public override Sprite TrailSprite => whole;

    public override void Init()
    {
        whole = ColorPictures.Of("flower", FlowerModel.FlowerColor);
        m_Background.Sprite = ColorPictures.Of("flower", FlowerModel.FlowerColor, "centre");
        for (int i = 0; i < m_petals.Length; i++)
        {
            m_petals[i].Sprite = ColorPictures.Of("flower", FlowerModel.FlowerColor, m_petals[i].Name);
            m_petals[i].Object.SetActive(i < (int)FlowerModel.CurrentGrade);
        }
    }

    /// <param name="number">From 1.</param>
    public void OpenPetal(int number)
    {
        Image petal = m_petals[number - 1];
        petal.Object.SetActive(true);
        GameControllerBase.EffectManager.GetEffect<ImageEffect>("ImageEffect-Appear").Configurate([petal.Node]).Play();
    }

    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (FlowerModel.CurrentGrade == GameElementFlower.FLowerGrade.ThirdGrade)
            return true;
        FlowerModel.UpgradeFlowerPetals();
        ShowHit(new UpgradeFlowerTask(this), request);
        return false;
    }

    protected override void FlyToGoal(CellView.KillEnemyParams request)
    {
        TargetController targets = GameControllerBase.TargetController;
        if (targets.TryFindOpenTarget(Key, out TargetController.TargetType slot))
            ReplaceKillTask(new FlyFlowerTask(this, targets.GetTargetTransform(slot), Key));
    }
}
