/*
 * Gives each button of the settings its target: a window of the game, or a mail for error reports.
 * The actions and the phone number are set once on creation, while the visibility of the rating
 * and report buttons is looked up anew each time the component is enabled.
 */
using lGui.M3;
using MatchGame;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Town.Ui.Social;

namespace Quarrowfall.Town.Ui.Settings;

/// <summary>The ways from the settings to other windows and pages.</summary>
public sealed class SettingsButtonsWindow : Component
{
    [Setting] private LumoUISimpleButton privacyButton = null!;
    [Setting] private LumoUISimpleButton rateButton = null!;
    [Setting] private LumoUISimpleButton remindersButton = null!;

    /// <summary>Hidden in this edition; developers can have it shown.</summary>
    [Setting] private LumoUISimpleButton m_reportErrorButton = null!;

    [Setting] private Label m_PhoneNumberText = null!;

    private static GameState Player => State.Player;

    /// <summary>Some channels want their players to find a number to call.</summary>
    private static bool IsPhoneShown => Array.Exists(["oppo", "vivo"], static channel => Services.Publisher.Channel.Contains(channel, StringComparison.OrdinalIgnoreCase));

    protected override void OnCreated()
    {
        privacyButton.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI(PrivacyPolicyWindow.WindowName).Show();
        rateButton.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI(RateTheGameWindow.WindowName).Show();
        remindersButton.NotFsmAction = static () =>
        {
            DialogsManager.GetWindowFSMLumoUI(M3LocalPushWindow.WindowName, DialogAdapter.Match3Folder).Show();
            DialogsManager.GetWindowReference<M3LocalPushWindow>(M3LocalPushWindow.WindowName)!.ShowChoice();
        };
        // The mail is formed at the click, so it carries the player's level and the language of
        // that moment.
        m_reportErrorButton.NotFsmAction = static () => Browser.Open(FormErrorReport());
        m_PhoneNumberText.Text = IsPhoneShown ? ServiceConfig.Current.Phone : "";
    }

    protected override void OnEnabled()
    {
        // Hidden as long as the configuration names no page to rate the game on.
        rateButton.Object.SetActive(RateTheGameWindow.IsOffered);
        m_reportErrorButton.Object.SetActive(AdsHelper.ShowsHidden);
    }

    /// <summary>A mail that tells the game's makers where something went wrong.</summary>
    private static string FormErrorReport()
    {
        string subject = Localization.Translate("report_error_title");
        // The translated text refers to these values by place, {0} for the version to {6} for the
        // model. Changing their order here means changing every translation, and a place beyond
        // {6} makes Format throw.
        string body = string.Format(Localization.Translate("report_error_body"),
            Device.GameVersion, Player.GameId, Device.Platform, Services.Publisher.Channel, Player.Level, Device.Id, Device.Model);
        // Unescaped, an "&" or "#" in the text would end the field early; "a & b" becomes
        // "a%20%26%20b".
        return $"mailto:{ServiceConfig.Current.Mail}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}";
    }
}
