namespace Citizens;

/// <summary>Whoever says something when he is tapped: one of the people, or the goddess.</summary>
public interface ITalkingObject
{
    CitizenName CharName { get; }
    TalkController Talk { get; }

    /// <summary>He is there, and not in a door.</summary>
    bool CanTalk { get; }

    /// <summary>Where the camera finds him, in the town's units.</summary>
    Vector2 Place { get; }

    /// <summary>The height in the town at which his picture ends: what he says has room below it.</summary>
    float Foot { get; }

    /// <summary>Hides what he wishes for: the game has him speak, and he is the one to look at. He waits where he is. Whoever has no wishes and goes nowhere needs none of it.</summary>
    /// <param name="seconds">Until the camera is there.</param>
    void SuppressPopupsForTalking(float seconds)
    {
    }

    void RevealPopupsAfterTalking()
    {
    }
}
