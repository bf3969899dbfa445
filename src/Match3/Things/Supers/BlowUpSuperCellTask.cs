/*
 * Plays the explosion that SuperElementBaseView creates for a blast whose hits have already
 * changed the board. Run starts the effect, OnWave lets each reached cell show its recorded hits,
 * and OnExploded completes and reports the task. For a chained super element the task is suspended
 * and joins the visual state of its cell, so it waits for the earlier wave.
 */
using Quarrowfall.Match3.Effects.Blasts;

namespace MatchGame;

/// <summary>Plays a super element's explosion. Each cell that its wave reaches shows one of the hits recorded there.</summary>
public class BlowUpSuperCellTask : KillGameElementTask
{
    /// <summary>
    /// Stays null in tasks made by the protected constructor.
    /// </summary>
    private readonly SuperElementBaseView m_superElement = null!;
    private readonly CellView.KillEnemyParams m_superElementKillParams;
    private readonly string m_explosionEffectName = "";
    private readonly Vector2[] cellEffect = [];

    /// <summary>For tasks that show something else.</summary>
    protected BlowUpSuperCellTask()
    {
    }

    public BlowUpSuperCellTask(SuperElementBaseView view, CellView.KillEnemyParams request, ExplosionEffectType type, IEnumerable<Vector2> flashes)
    {
        m_superElement = view;
        m_superElementKillParams = request;
        m_explosionEffectName = GetEffectName(type);
        // Copied, because the view clears and refills its own list at the next blast.
        cellEffect = [.. flashes];
        DebugParams = view.ToString();
    }

    public override void Run()
    {
        OnTaskStart?.Invoke();
        m_currentEffect = GameControllerBase.EffectManager.GetEffect<ExplosionEffect>(m_explosionEffectName)
            .Configuration(m_superElement.Node, m_superElementKillParams.Row, m_superElementKillParams.Column, OnWave, cellEffect);
        m_currentEffect.Play(OnExploded);
    }

    private static void OnWave(int row, int column, float power, bool destroy)
    {
        // The wave also calls for cells that it doesn't destroy; their recorded hits stay
        // untouched.
        if (!destroy)
            return;
        CellView? cell = GameControllerBase.GameFieldController.GetCellView(row, column);
        if (cell == null)
            return;
        cell.TasksInVisual();
        cell.PlayVisualStates(isOneByOne: true);
    }

    private void OnExploded()
    {
        // Only a gun's explosion skips the vibration.
        if (m_superElement == null || m_superElement is not GameElementGunView)
            DeviceAdapter.Vibrate();

        // A gun can be hit again before the board goes on.
        m_taskCompleted = true;
        // The completed flag is set before this call, so handlers already see the task as
        // finished.
        OnTaskCompleted?.Invoke();
        Report();
    }

    /// <summary>
    /// The range relies on the enum's order: Small to Vertical must stay together, as the name is
    /// built from the value, such as ExplosionEffect-Big. The constructor calls this, so an unknown
    /// type throws when the task is made, not when it runs.
    /// </summary>
    private static string GetEffectName(ExplosionEffectType type) => type switch
    {
        >= ExplosionEffectType.Small and <= ExplosionEffectType.Vertical or ExplosionEffectType.Gift => $"ExplosionEffect-{type}",
        ExplosionEffectType.GunRight => "ExplosionGunEffect-Right",
        ExplosionEffectType.GunLeft => "ExplosionGunEffect-Left",
        ExplosionEffectType.GunTop => "ExplosionGunEffect-Top",
        ExplosionEffectType.GunBottom => "ExplosionGunEffect-Bottom",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Неверный тип таска на взрыв супер-фишки. No effect shows such an explosion."),
    };
}
