namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Where a part of the town's screen leaves it. The last two are for groups, which leave by their own size.</summary>
public enum HudSide
{
    Bottom,
    Top,
    Left,
    Right,
    RigthRoot,
    TopRoot,
}
