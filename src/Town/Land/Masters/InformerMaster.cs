using ElementKey = Game.ItemLevel.ElementKey;

namespace Quarrowfall.Town.Land.Masters;

/// <summary>Shows over a master's house the charm that he has just finished.</summary>
public sealed class InformerMaster : TouchPopup
{
    [Setting] private Image picture = null!;

    public void SetLook(ElementKey color, int level) => picture.Sprite = PictureOf(color, level);

    internal static Sprite PictureOf(ElementKey color, int level) => Resources.Load<Sprite>($"board/chip_{color.ToString().ToLowerInvariant()}_{level}")!;
}
