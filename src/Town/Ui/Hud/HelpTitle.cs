namespace Quarrowfall.Town.Ui.Hud;

/// <summary>What a window puts into the lines that explain its parts.</summary>
public interface IHelpTitleParams
{
    string[] GetTitleParams();
}

/// <summary>Makes a title or a picture in a window explain itself in a short line when it is tapped.</summary>
public sealed class HelpTitle : Component
{
    [Setting] private string m_IDLocalization = "cancel";

    protected override void OnCreated() => Get<Button>()!.Click.Add(() =>
    {
        Sound.Play("click");
        LguiHud.Current!.ShowAlertTranslate(m_IDLocalization, strs: Object.GetInParents<IHelpTitleParams>()?.GetTitleParams());
    });

    protected override void OnDisabled() => AlertMessage.DeleteAllAlerts();
}
