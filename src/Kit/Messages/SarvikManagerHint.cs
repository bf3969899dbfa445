namespace Quarrowfall.Kit.Messages;

/// <summary>
/// Covers the screen while somebody outside the game works: nothing can be touched, and after a moment a sign turns.
/// Who has waited long enough may go on without an answer.
/// </summary>
public sealed class SarvikManagerHint : Component
{
    private const float SignDelay = 0.5f, PatienceTime = 6;

    /// <summary>Catches all touches.</summary>
    [Setting] private SceneObject block = null!;
    [Setting] private SceneObject symbol = null!;
    [Setting] private LumoUISimpleButton goOn = null!;

    private TaskCompletionSource? left;
    private bool isPlayerAsked;
    private float waited;

    /// <summary>Meanwhile it is the player's turn: the cover makes way for a window that asks him, or shows him something.</summary>
    public static bool IsPlayerAsked
    {
        set
        {
            if (Current != null)
                Current.isPlayerAsked = value;
        }
    }

    /// <summary>Nobody else has the player's attention.</summary>
    public static bool IsWaiting => Current != null && Current.left != null && !Current.isPlayerAsked;

    /// <summary>None in scenes without it; there nobody can leave.</summary>
    private static SarvikManagerHint? Current { get => Remembered<SarvikManagerHint>.Value; set => Remembered<SarvikManagerHint>.Value = value; }

    /// <summary>Covers the screen until some work is done. False when the player didn't want to wait so long.</summary>
    public static async Task<bool> WaitFor(Task work)
    {
        if (Current == null || work.IsCompleted)
        {
            await work;
            return true;
        }
        SarvikManagerHint cover = Current;
        cover.left = new();
        cover.OnUpdate();
        bool isDone = await Task.WhenAny(work, cover.left.Task) == work;
        cover.left = null;
        cover.OnUpdate();
        return isDone;
    }

    protected override void OnCreated()
    {
        Current = this;
        goOn.NotFsmAction = () => left?.TrySetResult();
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        bool isWaiting = left != null && !isPlayerAsked;
        waited = isWaiting ? waited + Time.RealDelta : 0;
        block.SetActive(isWaiting);
        symbol.SetActive(waited > SignDelay);
        goOn.Object.SetActive(waited > PatienceTime);
    }
}
