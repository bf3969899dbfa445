namespace Quarrowfall.Town.Land.Objects;

/// <summary>A component of a map object that has to know where the object stands.</summary>
public interface IMapObjectPart
{
    void OnPlace(MapObject mapObject)
    {
    }

    /// <summary>The player has taken it up, or holds it over another cell.</summary>
    void OnCarry(MapObject mapObject)
    {
    }

    void OnRemove(MapObject mapObject)
    {
    }

    /// <summary>A reward has brought or raised it, or it has come in another's place. What belongs to its level hears of that, too.</summary>
    void OnBuilt(MapObject mapObject)
    {
    }

    /// <summary>The player has tapped it; told as widely.</summary>
    void OnTapped(MapObject mapObject)
    {
    }

    /// <summary>Its district goes into the darkness, or comes out of it.</summary>
    void OnDark(MapObject mapObject, bool isDark)
    {
    }
}
