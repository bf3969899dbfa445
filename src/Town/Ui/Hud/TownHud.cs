namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Stands on the town's root and puts the town's screen under all windows, for as long as the town is on.</summary>
public sealed class TownHud : Component
{
    [Setting] private LguiHud template = null!;

    /// <summary>Of the interface; the screen becomes its first child.</summary>
    [Setting] private Node canvas = null!;

    private LguiHud? hud;

    protected override void OnEnabled()
    {
        if (hud == null)
        {
            hud = template.Object.Clone(canvas).Get<LguiHud>()!;
            hud.Node.MoveToBack();
        }
        hud.Object.SetActive(true);
    }

    protected override void OnDisabled()
    {
        if (hud != null)
            hud.Object.SetActive(false);
    }
}
