namespace MatchGame;

/// <summary>One of the gems on a gift. It goes out when its colour is matched beside the gift.</summary>
public sealed class GiftItem : Component
{
    [Setting] public Animator _itemAnimator = null!;
    [Setting] public Image m_gem = null!;

    /// <summary>Which colour puts it out.</summary>
    public GameElementColor.Color MatchColor { get; private set; }

    public bool IsOff { get; private set; }

    /// <summary>The angle under which it is seen from the gift's middle.</summary>
    public float Angle => MathF.Atan2(Node.LocalPosition.Y, Node.LocalPosition.X) * 180 / MathF.PI;

    public void Init(GameElementColor.Color color)
    {
        MatchColor = color;
        if (color != GameElementColor.Color.None)
            m_gem.Sprite = ColorPictures.Of("gift_item", color);
    }

    public void PutOut()
    {
        IsOff = true;
        _itemAnimator.SetTrigger("OffItem");
    }
}
