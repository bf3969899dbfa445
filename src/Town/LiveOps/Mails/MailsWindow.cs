namespace Quarrowfall.Town.LiveOps.Mails;

/// <summary>Lists what the mails bring, and gives it.</summary>
public sealed class MailsWindow : Component
{
    public const string WindowName = "MailWindow";

    [Setting] private Label _addBonusText = null!;

    public void OnClickOkButton()
    {
        new GameMails(State.Player).TakeAll();
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
    }

    protected override void OnEnabled() => _addBonusText.Text = string.Join('\n', new GameMails(State.Player).Mails
        .Select(static mail => $"{Localization.Translate(mail.MessageLocalizationId)}: {mail.Present().Amount}"));
}
