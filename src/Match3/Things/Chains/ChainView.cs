/*
 * Draws a chain and applies hits to its ChainModel. Initialize must come first, as the picture,
 * the direction and the hits all read the model. TryKill changes model and statistics at once,
 * while the queued KillChainTask shows the result later.
 */
namespace MatchGame;

/// <summary>A chain over two neighbouring cells.</summary>
public sealed class ChainView : Component
{
    public enum ChainDirectionType
    {
        Horizontal,
        HorizontalRightSkew,
        HorizontalLeftSkew,
        Vertical,
    }

    [Setting] public Image m_LevelImage = null!;

    /// <summary>One picture for each level, the weakest chain first.</summary>
    [Setting] public Sprite[] m_AllLevelsImages = [];

    [Setting] public Animator m_chainAnimator = null!;

    public ChainModel ChainModel { get; private set; } = null!;

    public void Initialize(ChainModel chainModel)
    {
        ChainModel = chainModel;
        SetImage(chainModel.Level);
        m_chainAnimator.SetTrigger(GetDirection() switch
        {
            ChainDirectionType.Horizontal => "Horizontal",
            ChainDirectionType.HorizontalRightSkew => "SkewRight",
            ChainDirectionType.HorizontalLeftSkew => "SkewLeft",
            _ => "Vertical",
        });
    }

    /// <summary>A right skew rises to the right.</summary>
    public ChainDirectionType GetDirection()
    {
        // From row 2, column 3 to row 3, column 4 both differences are 1, a right skew; to row 1,
        // column 4 they are 1 and -1, a left skew. Swapping the ends flips both signs and gives
        // the same answer.
        int right = ChainModel.SecondElementColumn - ChainModel.FirstElementColumn, up = ChainModel.SecondElementRow - ChainModel.FirstElementRow;
        return right == 0 ? ChainDirectionType.Vertical
            : up == 0 ? ChainDirectionType.Horizontal
            : right > 0 == up > 0 ? ChainDirectionType.HorizontalRightSkew
            : ChainDirectionType.HorizontalLeftSkew;
    }

    /// <summary>
    /// Level1 takes picture 0. None is raised to Level1 and a level beyond the pictures gets the
    /// last one, but the array must hold at least one.
    /// </summary>
    public void SetImage(ChainModel.ChainLevels level) =>
        m_LevelImage.Sprite = m_AllLevelsImages[Math.Clamp((int)level, 1, m_AllLevelsImages.Length) - 1];

    /// <summary>Takes a hit; true when the chain breaks.</summary>
    public bool TryKill(CellView.KillEnemyParams request)
    {
        GameFieldControllerStats stats = GameControllerBase.GameFieldController.Stats;
        // Counted before the downgrade, since the key comes from the level that is lost. A chain
        // already broken isn't counted again, though TryKill still returns true.
        if (ChainModel.State != ChainModel.ChainStates.Kill)
            stats.MoveToDestroyed(GameFieldControllerStatsKeyGenerator.GenerateKey(ChainModel.Level));
        ChainModel.DowngradeChainLevel();
        bool isBroken = ChainModel.State == ChainModel.ChainStates.Kill;
        if (!isBroken)
            stats.AddFieldElementStats(GameFieldControllerStatsKeyGenerator.GenerateKey(ChainModel.Level));
        // The task copies level and state when it is made, so it has to follow the downgrade.
        KillChainTask task = new(this);
        GameControllerBase.TaskManager.AddTask(task);
        request.VisualState?.Add(task);
        return isBroken;
    }

    /// <summary>The player has tried to move what the chain holds, or a hit has loosened it.</summary>
    public void PlayShakeAnimation()
    {
        m_chainAnimator.SetTrigger("Shake");
        SoundsAdapter.PlaySound("AnimateChain");
    }
}
