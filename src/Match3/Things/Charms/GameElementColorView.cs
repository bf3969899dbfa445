namespace MatchGame;

/// <summary>A plain chip.</summary>
public sealed class GameElementColorView : GameElementBaseView
{
    /// <summary>The chip's picture follows from its colour and from how far the town has refined it.</summary>
    public override void Init()
    {
        GameElementColor.Color color = ((GameElementColor)ElementModel).m_Color;
        int level = (int)GameController.Level.LevelOf(color);
        m_Background.Sprite = ColorPictures.Of("chip", color, level);
    }

    public override void ForceKill()
    {
        CountAsDestroyed();
        Object.Destroy();
    }
}
