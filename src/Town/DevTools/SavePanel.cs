namespace Quarrowfall.Town.DevTools;

/// <summary>Asks a developer for a name: of a snapshot that is to be saved, or of a level that is to be tried.</summary>
public sealed class SavePanel : Component
{
    [Setting] private SceneObject panel = null!;
    [Setting] private InputField _inputField = null!;
    [Setting] private Label question = null!;
    [Setting] private Button confirm = null!;
    [Setting] private Button cancel = null!;

    private Action<string> named = static _ => { };

    /// <param name="isFit">The panel stays until there is a name that will do.</param>
    public void ActivatePanel(string text, string proposal, Func<string, bool> isFit, Action<string> whenNamed)
    {
        question.Text = text;
        _inputField.Text = proposal;
        named = name =>
        {
            if (!isFit(name))
                return;
            panel.SetActive(false);
            whenNamed(name);
        };
        Node.MoveToFront();
        panel.SetActive(true);
        Focus.Current = _inputField;
    }

    protected override void OnCreated()
    {
        panel.SetActive(false);
        confirm.Click.Add(() => named(_inputField.Text));
        cancel.Click.Add(() => panel.SetActive(false));
        EscapeKey.OverWindows.Add(CloseByKey);
    }

    protected override void OnDestroyed() => EscapeKey.OverWindows.Remove(CloseByKey);

    private bool CloseByKey()
    {
        bool wasOpen = panel.IsActive;
        panel.SetActive(false);
        return wasOpen;
    }
}
