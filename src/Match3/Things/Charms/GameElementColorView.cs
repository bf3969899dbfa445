namespace MatchGame;

/// <summary>A plain chip.</summary>
public sealed class GameElementColorView : GameElementBaseView
{
    /// <summary>The chip's picture follows from its colour and from how far the town has refined it.</summary>
    public override void Init()
    {
        GameElementColor.Color color = ((GameElementColor)ElementModel).m_Color;
        int level = (int)GameControllerBase.Instance.GetElementLevel(color);
        m_Background.Sprite = Resources.Load<Sprite>($"board/chip_{color.ToString().ToLowerInvariant()}_{level}");
    }

    public override void ForceKill()
    {
        CountAsDestroyed();
        Object.Destroy();
    }
}
