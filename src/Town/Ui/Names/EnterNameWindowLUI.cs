/*
 * Checks a town's name while it is typed and stores it when it is confirmed. OnNameInput cleans
 * the text, asks TownName for a verdict, and sets the button and the alert by it. SetPlayerName
 * cleans and checks once more before it saves. Opening fills in the stored name and sends it down
 * the same path.
 */
using Quarrowfall.Town.Server.Social;
using Quarrowfall.Town.Ui.Accounts;
using Quarrowfall.Town.Ui.Hud.Counters;

namespace Quarrowfall.Town.Ui.Names;

/// <summary>Lets the player name the town, or sign in, which may name it, too. What the name lacks is said while it is typed.</summary>
public sealed class EnterNameWindowLUI : Component
{
    public const string WindowName = "EnterNameWindow";

    /// <summary>Seconds without typing until the player hears that the name is too short: it only has begun.</summary>
    private const float AlertTime = 5;

    [Setting] private InputField input = null!;
    [Setting] private Label alert = null!;
    [Setting] private Button confirm = null!;
    [Setting] private LumoUISimpleButton account = null!;
    [Setting] private Label accountCaption = null!;

    public void OnNameInput(string typed)
    {
        string name = TownName.Clean(typed);
        if (name != typed)
            input.Text = name;
        TownName.Verdict verdict = TownName.Check(name);
        confirm.Interactable = verdict.IsAccepted;
        alert.OnTranslating = text => string.Format(text, verdict.Number);
        alert.Text = "";
        // A waiting alert belongs to the text before this keystroke and would appear over the new
        // verdict.
        Tween.Stop(this);
        // An empty name is refused, too, but only by the disabled button.
        if (verdict.AlertTerm == "" || name == "")
            return;
        // "Abc" has 3 of 4 letters and waits; a name of 12 letters is accepted, yet its alert
        // comes at once.
        if (verdict.IsTooShort)
            Tween.Delay(AlertTime, () => alert.Term = verdict.AlertTerm).RealTime().Target(this).Start();
        else
            alert.Term = verdict.AlertTerm;
    }

    public void SetPlayerName()
    {
        string name = TownName.Clean(input.Text);
        if (!TownName.Check(name).IsAccepted)
            return;
        State.Player.EnteredName = State.Player.Name = name;
        State.Player.Save();
        PrestigeCounter.OnScreen!.UpdateName();
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
    }

    protected override void OnCreated() => account.NotFsmAction = static async () => await AccountButtons.ComeOrGo();

    protected override void OnEnabled()
    {
        bool isSignedIn = SocialService.CurrentSocial.IsLoggedIn;
        account.Object.SetActive(SocialService.IsThere);
        account.AttachedButton.Interactable = !isSignedIn;
        accountCaption.Term = isSignedIn ? "account_there" : "account_connect";
        input.Text = State.Player.EnteredName;
        // Sets button and alert for the filled-in name before anything is typed.
        OnNameInput(input.Text);
    }

    protected override void OnDisabled() => Tween.Stop(this);
}
