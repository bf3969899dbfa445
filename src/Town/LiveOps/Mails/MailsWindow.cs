namespace Quarrowfall.Town.LiveOps.Mails;

/// <summary>Lists what the mails bring, and gives it.</summary>
public sealed class MailsWindow : Component
{
    public const string WindowName = "MailWindow";

    [Setting] private Label _addBonusText = null!;

    public void OnClickOkButton()
    {
        GameMails mails = new(State.Player);
        Mail[] taken = [.. mails.Summed];
        mails.TakeAll();
        foreach (Mail mail in taken)
            mail.Present().Fly(_addBonusText.Node);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
    }

    protected override void OnEnabled()
    {
        (string Message, Reward Present)[] lines = [.. new GameMails(State.Player).Summed.Select(static mail => (Localization.Translate(mail.MessageLocalizationId), mail.Present()))];
        _addBonusText.Pictures = [.. lines.Select(static line => Resources.Load<Sprite>(line.Present.Picture)!)];
        string words = Localization.Translate("mails_line");
        _addBonusText.Text = string.Join('\n', lines.Select((line, index) => $"<sprite={index}> {string.Format(words, line.Message, line.Present.Amount)}"));
    }
}
