namespace MatchGame;

/// <summary>Keeps the player's fingers off the board with a panel that takes all touches.</summary>
public sealed class LockGameFieldController : Component
{
    [Setting] public SceneObject lockPanel = null!;

    public void LockGameField() => lockPanel.SetActive(true);

    public void UnLockGameField() => lockPanel.SetActive(false);
}
