namespace MatchGame;

/// <summary>
/// Takes one element off the board: it bursts in its place, or flies to a counter. The task reports its end early, so that the board goes on
/// while the rest still plays; the element's object goes with the last effect on it.
/// </summary>
public class KillGameElementTask : TaskBase
{
    private readonly GameElementBaseView m_element = null!;
    private readonly Node m_target = null!;
    private readonly string m_key = "";

    /// <summary>For tasks with an animation of their own.</summary>
    protected KillGameElementTask()
    {
    }

    public KillGameElementTask(GameElementBaseView element, CellView.KillEnemyParams killParams)
    {
        m_element = element;
        KillParams = killParams;
        DebugParams = element.ToString();
    }

    /// <summary>A flight to a counter; the key names the targets that count the element.</summary>
    public KillGameElementTask(
        Node target, GameElementBaseView element, CellView.KillEnemyParams killParams, string key, KillGameElementTaskType type = KillGameElementTaskType.FlyToTarget)
        : this(element, killParams)
    {
        m_target = target;
        m_key = key;
        Type = type;
    }

    public GameElementBaseView GameElement => m_element;
    public CellView.KillEnemyParams KillParams { get; }
    public KillGameElementTaskType Type { get; private set; }

    /// <summary>Called when the element has arrived at its counter.</summary>
    public Action? OnLanded { get; init; }

    /// <summary>The element leaves whole, whatever else happens to its cell.</summary>
    public bool IsFlight => Type is KillGameElementTaskType.FlyToTarget or KillGameElementTaskType.FlyToTurn or KillGameElementTaskType.FlyToTargetBear;

    /// <summary>Gives the task another kind; one that flies keeps flying.</summary>
    public bool TryChangeType(KillGameElementTaskType type)
    {
        if (IsFlight)
            return false;
        Type = type;
        return true;
    }

    public override void Run()
    {
        if (GameControllerBase.TaskManager.IsAllTaskExecuted())
            return;
        if (m_taskCompleted)
        {
            Log.Error($"Logic Error in cell - r{KillParams.Row}c{KillParams.Column}");
            return;
        }
        OnTaskStart?.Invoke();
        switch (Type)
        {
            case KillGameElementTaskType.Destroy:
                Destroy("DestroyObjectEffect", GameConfig.StopDestroyInIntervalByMatch, ReleaseElement);
                break;
            case KillGameElementTaskType.DestroyByExplosion:
                Destroy("DestroyObjectEffect-Wave", GameConfig.StopDestroyInIntervalBySuper, () => GameControllerBase.EffectManager.Delay(0, ReleaseElement));
                break;
            case KillGameElementTaskType.FlyToTarget:
                FlyToTarget("FlyEffect-Element", m_element.ElementModel.Flight);
                break;
            case KillGameElementTaskType.FlyToTurn:
                GameControllerBase.EffectController.Show("chipmoves_start", m_element.Node.WorldPosition);
                SoundsAdapter.PlayFlyTargetSound("GameElementChipMoves");
                FlyToTarget("FlyEffect-ChipMoves", "");
                break;
            case KillGameElementTaskType.FlyToTargetBear:
                GameControllerBase.EffectController.Show("bear_flight", m_element.Node);
                FlyToTarget("FlyEffect-Bear", "butterfly");
                m_element.m_Background.Enabled = false;
                break;
            default:
                throw new NullReferenceException($"Неизвестный тип таска на удаление игрового элемента. Nothing shows how {m_element} in r{KillParams.Row}c{KillParams.Column} goes by \"{Type}\".");
        }
    }

    protected void Complete()
    {
        m_taskCompleted = true;
        ReportAndComplete();
    }

    private void Destroy(string effectName, float reportAt, Action onEnded)
    {
        m_element.AddPlayEffect();
        DestroyObjectEffect effect = GameControllerBase.EffectManager.GetEffect<DestroyObjectEffect>(effectName);
        effect.ProgressDelay = reportAt;
        effect.OnProgressAction = Complete;
        m_currentEffect = effect;
        effect.Configure([m_element.Node]).Play(onEnded);
        if (m_element.m_pieces != "")
            GameControllerBase.EffectController.Show(m_element.m_pieces, m_element.Node.WorldPosition, m_element.ElementModel.GetColorForMatch());
        SoundsAdapter.PlaySound(m_element.m_SoundIDDestroy);
    }

    private void FlyToTarget(string effectName, string soundKey)
    {
        HideWaitingLightStar();

        // A charm that has just fallen flies from where it is seen.
        if (m_element.m_ElementMove != null)
            m_element.m_ElementMove.StopAtPicture();
        m_element.AddPlayEffect();
        GameControllerBase.TargetController.UpdateLogicStateTargets(m_key);

        // The board doesn't wait for the flight.
        m_taskCompleted = true;
        Report();
        m_currentEffect = FlightToTarget.Start(effectName, m_element.Node, m_target, m_key, soundKey, ReleaseElement, OnLanded);
        OnTaskCompleted?.Invoke();
        SoundsAdapter.PlaySound(m_element.m_SoundIDDestroy);
    }

    /// <summary>A light star that has no target of its own goes with its element, unseen.</summary>
    protected void HideWaitingLightStar()
    {
        if (m_element.LigthStartView != null && m_element.LigthStartView.FlyLightStarTask is null)
            m_element.LigthStartView.Object.SetActive(false);
    }

    private void ReleaseElement()
    {
        if (m_element == null)
            return;
        m_element.RemovePlayEffect();
        m_element.DestroyGameObject();
    }
}
