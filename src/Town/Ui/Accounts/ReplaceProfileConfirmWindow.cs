/*
 * Asks for a typed word before a choice about replacing progress can be confirmed. ShowWindow
 * fills the texts and both buttons' actions, then opens the window. OnEnabled empties the field
 * and locks the button, and from then on OnInput cleans what is typed and decides whether the
 * button can be pressed.
 */
using System.Text.RegularExpressions;

namespace Quarrowfall.Town.Ui.Accounts;

/// <summary>Before progress is replaced, the player types a word: nobody does that by mistake.</summary>
public sealed partial class ReplaceProfileConfirmWindow : Component
{
    private const string WindowName = nameof(ReplaceProfileConfirmWindow), m_ConfirmTargetText = "confirm";
    private const int MaxLenghtOfConfirmText = 24;

    [Setting] private Label m_ConfirmText = null!;
    [Setting] private InputField m_ConfirmInput = null!;
    [Setting] private LumoUISimpleButton m_LoadButton = null!;

    /// <summary>Lies over the button until the word is there.</summary>
    [Setting] private SceneObject m_LoadButtonGrey = null!;

    /// <summary>What both of them say.</summary>
    [Setting] private Label[] m_LoadButtonTexts = [];

    [Setting] private LumoUISimpleButton m_CloseButton = null!;

    /// <param name="textTerm">Says which town makes way.</param>
    public static void ShowWindow(string textTerm, string buttonTerm, Action onLoadClick, Action onCloseClick)
    {
        ReplaceProfileConfirmWindow window = DialogsManager.GetWindowReference<ReplaceProfileConfirmWindow>(WindowName)!;
        window.m_ConfirmText.Term = textTerm;
        Array.ForEach(window.m_LoadButtonTexts, label => label.Term = buttonTerm);
        window.m_LoadButton.NotFsmAction = onLoadClick;
        window.m_CloseButton.NotFsmAction = onCloseClick;
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    /// <summary>Of the field.</summary>
    public void OnInput(string typed)
    {
        // Filtered first and cut afterwards, so characters that are thrown out don't use up the
        // 24.
        string text = Unwanted().Replace(typed, "");
        text = text[..Math.Min(text.Length, MaxLenghtOfConfirmText)];
        // Written back only when something was removed, so valid typing leaves the field
        // untouched.
        if (text != typed)
            m_ConfirmInput.Text = text;
        // Case doesn't matter but spaces do: "CONFIRM" unlocks the button, "confirm " doesn't.
        bool isConfirmed = text.Equals(m_ConfirmTargetText, StringComparison.OrdinalIgnoreCase);
        m_LoadButton.AttachedButton.Interactable = isConfirmed;
        m_LoadButtonGrey.SetActive(!isConfirmed);
    }

    protected override void OnEnabled()
    {
        m_ConfirmInput.Text = "";
        // Called directly, so the lock doesn't depend on the field reporting its change.
        OnInput("");
    }

    [GeneratedRegex("[^\u0020-\u007e\u0410-\u044f]+")]
    private static partial Regex Unwanted();
}
