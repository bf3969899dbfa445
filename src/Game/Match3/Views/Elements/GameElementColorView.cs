namespace MatchGame;

/// <summary>A plain chip. When its colour is what the level asks for, it flies to the target's counter instead of bursting.</summary>
public sealed class GameElementColorView : GameElementBaseView
{
    /// <summary>The chip's picture follows from its colour and from how far the town has refined it.</summary>
    public override void Init()
    {
        GameElementColor.Color color = ((GameElementColor)ElementModel).m_Color;
        int level = (int)GameControllerBase.Instance.GetElementLevel(color);
        m_Background.Sprite = Resources.Load<Sprite>($"board/chip_{color.ToString().ToLowerInvariant()}_{level}");
    }

    public override void Kill(CellView.KillEnemyParams request)
    {
        base.Kill(request);
        FlyToOpenTarget(request);
    }

    public override void ForceKill()
    {
        CountAsDestroyed();
        Object.Destroy();
    }
}
