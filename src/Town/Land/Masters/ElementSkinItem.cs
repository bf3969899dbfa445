namespace Quarrowfall.Town.Land.Masters;

/// <summary>A look of a charm to choose.</summary>
public sealed class ElementSkinItem : Component
{
    [Setting] private Image slot = null!;
    [Setting] private Image picture = null!;
    [Setting] private SceneObject locked = null!;
    [Setting] private Sprite chosenSlot = null!;
    [Setting] private Sprite lockedSlot = null!;

    private Action tapped = null!;

    public void OnClick()
    {
        Sound.Play("click_toggle");
        tapped();
    }

    public void Init(Sprite look, bool isOpen, bool isChosen, Action onTapped)
    {
        picture.Sprite = look;
        picture.Alpha = isOpen ? 1 : 0.45f;
        locked.SetActive(!isOpen);
        if (isChosen)
            slot.Sprite = chosenSlot;
        else if (!isOpen)
            slot.Sprite = lockedSlot;
        tapped = onTapped;
    }
}
