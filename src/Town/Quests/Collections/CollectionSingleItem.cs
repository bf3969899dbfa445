namespace Quests;

/// <summary>One thing of the album: its picture, or only its outline while it wasn't found.</summary>
public sealed class CollectionSingleItem : Component
{
    private static readonly Color Silhouette = new(0, 0, 0, 0.4f);

    [Setting] private Image m_icon = null!;
    [Setting] private Image m_Background = null!;

    /// <summary>Not on the parts of a wonder.</summary>
    [Setting] private Label? m_Count;
    [Setting] private Button m_InfoButton = null!;

    public CollectionItemDescription Description { get; private set; } = null!;

    public void Init(CollectionItemDescription item, Action<CollectionItemDescription> tapped)
    {
        Description = item;
        m_icon.Sprite = item.Picture;
        m_icon.Color = item.Count > 0 ? Color.White : Silhouette;
        if (m_Count != null)
            m_Count.Text = item.Count > 1 ? CountText.Times(item.Count) : "";
        m_InfoButton.Click.Add(() =>
        {
            Sound.Play("click");
            tapped(item);
        });
    }

    /// <summary>Draws the eye to it.</summary>
    public void Highlight()
    {
        Tween.PunchScale(m_icon.Object, new(0.3f, 0.3f, 0)).Start();
        Tween.Value(2).Target(m_Background.Object).OnUpdate(progress => m_Background.Color = Color.Lerp(Color.White, new(1, 0.82f, 0.3f), MathF.Sin(progress * MathF.PI))).Start();
    }
}
