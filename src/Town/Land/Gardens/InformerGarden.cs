namespace Quarrowfall.Town.Land.Gardens;

/// <summary>Shows over a building what it has made.</summary>
public sealed class InformerGarden : TouchPopup
{
    [Setting] private SceneObject m_ResourceDustIcon = null!;
    [Setting] private SceneObject m_ResourceCoinIcon = null!;

    public void SetPrize(CurrencyType prize)
    {
        m_ResourceDustIcon.SetActive(prize == CurrencyType.Game);
        m_ResourceCoinIcon.SetActive(prize == CurrencyType.Premium);
    }
}
