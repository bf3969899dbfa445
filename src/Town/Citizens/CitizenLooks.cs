namespace Citizens;

/// <summary>Whose pictures somebody has: his own, but for the scientist, who may be a creature by now.</summary>
public static class CitizenLooks
{
    public static CitizenName Of(CitizenName name) => name == CitizenName.Scientist && State.Current.IsScientistCreature ? CitizenName.Creature : name;

    public static Sprite? PortraitOf(CitizenName name) => Resources.Load<Sprite>($"Characters/{Of(name)}");
}
