namespace Quarrowfall.Town.Land.Popups;

/// <summary>What lies over what where things float over the town close together: a higher number in front. The name of what the player has just tapped comes before others' bubbles.</summary>
public static class PopupOrder
{
    public const int Work = 9, Building = 10, Quest = 23, Title = 24, Talk = 25, Emotion = 26, Placing = 30;

    private const int FirstHelp = 17, HelpStep = 2;

    /// <summary>Several people may ask for help at once.</summary>
    /// <param name="asking">Counted from 0.</param>
    public static int Help(int asking) => FirstHelp + HelpStep * asking;
}
