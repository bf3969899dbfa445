namespace MatchGame;

/// <summary>A lamp that every hit makes brighter. A full one waits for the end of the turn, when it lights up the board.</summary>
public sealed class GameElementLampView : LayeredElementView
{
    /// <summary>Shines as long as the lamp is full.</summary>
    [Setting] public SceneObject m_fullLight = null!;

    public GameElementLamp LampModel => (GameElementLamp)ElementModel;

    /// <summary>Hits that the lamp got while it was full.</summary>
    public int OverflowUpgrade { get; private set; }

    public override void Init() => ShowGrade(LampModel.CurrentGrade);

    public void ShowGrade(GameElementLamp.LampGrades grade)
    {
        ShowLevel((int)grade);
        m_fullLight.SetActive(grade == GameElementLamp.LampGrades.ThirdGrade);
    }

    /// <summary>Charges the lamp; it never dies.</summary>
    public override bool TryKill(CellView.KillEnemyParams request)
    {
        if (LampModel.IsFull)
        {
            OverflowUpgrade++;
            ShowHit(new AutoMatchTouchTask(this), request);
        }
        else
        {
            Upgrade(request);
        }
        return false;
    }

    /// <summary>Gives the lamp the hits that it couldn't take, as many as fill it.</summary>
    public void TakeStoredHits()
    {
        for (; OverflowUpgrade > 0 && !LampModel.IsFull; OverflowUpgrade--)
            Upgrade(default);
    }

    /// <summary>Sends suns to elements drawn by lot, and leaves the lamp dark.</summary>
    public void LightUpField(int count)
    {
        List<GameElementBaseView> candidates = GameControllerBase.GameFieldController.GetElementsForFlySuns(), targets = [];
        if (candidates.Count == 0)
            Log.Error($"There is no place to shoot, it is necessary to give to the game designers: {GameControllerBase.Instance.m_levelID}");
        while (targets.Count < count && candidates.Count > 0)
        {
            GameElementBaseView target = candidates.TakeRandom()!;
            target.IsHighlighted = true;
            targets.Add(target);
        }
        if (targets.Count > 0)
            GameControllerBase.TaskManager.AddTask(new MoveObjectFromLampTask(this, targets));
        Upgrade(default);
    }

    private void Upgrade(CellView.KillEnemyParams request)
    {
        LampModel.Upgrade();
        ShowHit(new UpgradeLampTask(this), request);
    }
}
