namespace Citizens;

/// <summary>Whose pictures somebody has: his own, but for the scientist, who may be a creature by now.</summary>
public static class CitizenLooks
{
    public static CitizenName Of(CitizenName name) => name == CitizenName.Scientist && State.Current.IsScientistCreature ? CitizenName.Creature : name;

    /// <summary>Who walks in the town with that portrait.</summary>
    public static CitizenName PersonWith(CitizenName portrait) => portrait switch
    {
        CitizenName.Creature => CitizenName.Scientist,
        CitizenName.LibrarianWithoutGlasses => CitizenName.Librarian,
        _ => portrait,
    };

    public static Sprite? PortraitOf(CitizenName name) => Resources.Load<Sprite>($"Characters/{Of(name)}");
}
