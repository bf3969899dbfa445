namespace Quarrowfall.Town.LiveOps.Mails;

/// <summary>Lists what the mails bring, and gives it.</summary>
public sealed class MailsWindow : Component
{
    public const string WindowName = "MailWindow";

    [Setting] private Label _addBonusText = null!;

    private Reward[] presents = [];

    public void OnClickOkButton()
    {
        new GameMails(State.Player).TakeAll();
        foreach (Reward present in presents)
            present.Fly(_addBonusText.Node);
        presents = [];
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
    }

    /// <summary>Equal presents are added up, so that many mails can still be read.</summary>
    protected override void OnEnabled()
    {
        (string Message, Reward Present)[] lines = [.. new GameMails(State.Player).Mails
            .GroupBy(static mail => mail with { BonusCount = 0 }, static mail => mail.BonusCount, static (kind, counts) => kind with { BonusCount = counts.Sum() })
            .Select(static mail => (Localization.Translate(mail.MessageLocalizationId), mail.Present()))];
        presents = [.. lines.Select(static line => line.Present)];
        _addBonusText.Pictures = [.. lines.Select(static line => Resources.Load<Sprite>(line.Present.Picture)!)];
        string words = Localization.Translate("mails_line");
        _addBonusText.Text = string.Join('\n', lines.Select((line, index) => $"<sprite={index}> {string.Format(words, line.Message, line.Present.Amount)}"));
    }
}
