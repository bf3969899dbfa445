namespace Citizens;

/// <summary>Something that the player can give, with its price in dust.</summary>
public sealed class CharacterHelpDesireSolutionItem : Component
{
    [Setting] private Image m_DesiredObjectIcon = null!;
    [Setting] private Label m_CostText = null!;
    [Setting] private Button m_UseSolutionButton = null!;

    public void Init(CharacterHelpDesireSolutionDescription solution, Action use)
    {
        m_DesiredObjectIcon.Sprite = Resources.Load<Sprite>(solution.Picture);
        m_CostText.Text = $"{solution.DustPrice}";
        m_UseSolutionButton.Click.Add(use);
    }
}
