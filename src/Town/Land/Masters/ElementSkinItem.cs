namespace Quarrowfall.Town.Land.Masters;

/// <summary>A look of a charm to choose.</summary>
public sealed class ElementSkinItem : Component
{
    [Setting] private Image slot = null!;
    [Setting] private Image picture = null!;
    [Setting] private SceneObject locked = null!;
    [Setting] private Sprite chosenSlot = null!;
    [Setting] private Sprite lockedSlot = null!;

    private Action? choose;

    /// <summary>A look that isn't made yet says so.</summary>
    public void OnClick()
    {
        Sound.Play("click_toggle");
        if (choose is null)
            GameScreen.Current.Say("level_new_element_skin_will_open_default");
        else
            choose();
    }

    public void Init(Sprite look, bool isOpen, bool isChosen, Action onChosen)
    {
        picture.Sprite = look;
        picture.Alpha = isOpen ? 1 : 0.45f;
        locked.SetActive(!isOpen);
        if (isChosen)
            slot.Sprite = chosenSlot;
        else if (!isOpen)
            slot.Sprite = lockedSlot;
        choose = isOpen ? onChosen : null;
    }
}
