namespace Quarrowfall.Match3.Demonstration;

/// <summary>Shows one of several pictures: a gem by chance, or any of them by its number.</summary>
public sealed class SpriteRndSelector : Component, IBasicColor, IHasTrailForFlyEffect
{
    [Setting] public Sprite[] m_Sprites = [];

    /// <summary>The colours of the gems, which are the first of the pictures.</summary>
    [Setting] public GameElementColor.Color[] m_Colors = [];

    [Setting] public Image m_Image = null!;

    /// <summary>The place of the picture that is shown.</summary>
    public int Type { get; private set; }

    public GameElementColor.Color BasicColor => Type < m_Colors.Length ? m_Colors[Type] : GameElementColor.Color.None;

    public Sprite? TrailSprite => m_Image.Sprite;

    public void SetRandomGem() => SetType(Rand.Range(0, m_Colors.Length));

    public void SetType(int type)
    {
        Type = type;
        m_Image.Sprite = m_Sprites[type];
    }

    protected override void OnCreated() => SetRandomGem();
}
