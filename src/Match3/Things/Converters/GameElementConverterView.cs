namespace MatchGame;

/// <summary>A converter, with a light for each hit that it has taken.</summary>
public sealed class GameElementConverterView : GameElementBaseView
{
    /// <summary>In the order in which they light up.</summary>
    [Setting] public SceneObject[] m_spheres = [];

    public GameElementConverter ConverterModel => (GameElementConverter)ElementModel;

    public override void Init() => UpgradeSphereGrade(0);

    public void UpgradeSphereGrade(int grade)
    {
        for (int i = 0; i < m_spheres.Length; i++)
            m_spheres[i].SetActive(i < grade);
        if (grade > 0)
            SoundsAdapter.PlaySound("spruce up");
    }

    /// <summary>Charges the converter; it never dies.</summary>
    public override bool TryKill(CellView.KillEnemyParams request)
    {
        ConverterModel.UpgradeLevel();
        FakeTask task = new(isNeedFinishTask: true);
        task.OnTaskStart = () => UpgradeSphereGrade(ConverterModel.CurrentLevel);
        ShowHit(task, request);
        return false;
    }

    /// <summary>The charge has been used.</summary>
    public void Convert()
    {
        ConverterModel.ResetLevel();
        UpgradeSphereGrade(0);
    }
}
