namespace Citizens;

/// <summary>Somebody's wish for decorations: how many he has, what he pays, and the way to more of them.</summary>
public sealed class CharacterDesireInformationWindow : Component
{
    private const string WindowName = "CharacterDesireInfoWindow";

    [Setting] private Image m_CharacterIcon = null!;
    [Setting] private Label m_Description = null!;
    [Setting] private Image m_Icon = null!;
    [Setting] private Label m_CurrentBuildingsCount = null!;
    [Setting] private Label m_DesiredBuildingsCount = null!;
    [Setting] private SceneObject m_PrestigePrizeVariant = null!;
    [Setting] private Label m_PrestigeAmount = null!;
    [Setting] private SceneObject m_CoinsPrizeVariant = null!;
    [Setting] private Label m_CoinsAmount = null!;
    [Setting] private LumoUISimpleButton m_HelpButton = null!;
    [Setting] private LumoUISimpleButton m_CancelDesireButton = null!;

    public static void Show(CharacterDesire desire, CharacterDesiresManager manager)
    {
        DialogsManager.GetWindowReference<CharacterDesireInformationWindow>(WindowName)!.SetDesire(desire, manager);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    private void SetDesire(CharacterDesire desire, CharacterDesiresManager manager)
    {
        m_CharacterIcon.Sprite = CitizenLooks.PortraitOf(desire.Character);
        m_CharacterIcon.UseNativeSize();
        m_Description.Term = Localization.Has(desire.CharacterPhrase) ? desire.CharacterPhrase : "alert_no_description";
        MapObjectIcon.Show(m_Icon, MapObjectsController.FindObject(desire.BuildingId)!);
        m_CurrentBuildingsCount.Text = $"{desire.BuildingsCreatedCount}";
        m_DesiredBuildingsCount.Text = $"/{desire.BuildingsToCreateCount}";
        bool isPrestige = desire.RewardType == CharacterDesire.DesireRewardType.Prestige;
        m_PrestigePrizeVariant.SetActive(isPrestige);
        m_CoinsPrizeVariant.SetActive(!isPrestige);
        m_PrestigeAmount.Text = m_CoinsAmount.Text = $"{desire.RewardAmount.Val}";
        m_HelpButton.NotFsmAction = () => Help(desire.BuildingId);
        m_CancelDesireButton.NotFsmAction = () => AskToCancel(desire, manager);
    }

    private static void Help(string wanted)
    {
        MapObject? inTown = WayToWish.ChooseToShow(Map.Instance!, WayToWish.InTown(Map.Instance!, wanted));
        MapObject? template = MapObjectsController.FindObject(wanted);
        if (inTown != null)
            WayToWish.ShowInTown(WindowName, inTown);
        else if (template != null && WayToWish.IsSold(template))
            WayToWish.ShowInShop(WindowName, wanted);
    }

    private static void AskToCancel(CharacterDesire desire, CharacterDesiresManager manager) =>
        MessageBox.Show(new("win_cancel_desire_title", "win_cancel_desire_description")
        {
            Answers = [new("win_cancel_desire_button", () => manager.CancelDesire(desire))],
            HasCross = true,
            OnCross = () => Show(desire, manager),
        });
}
