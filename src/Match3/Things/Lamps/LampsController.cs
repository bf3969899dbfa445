namespace MatchGame;

/// <summary>Lets full lamps light up elements all over the board, and gives lamps the hits that they couldn't take while they were full.</summary>
public sealed class LampsController : Component
{
    /// <summary>How many elements a full lamp lights up.</summary>
    public int LightStarsCount { get; private set; }

    private static List<GameElementLampView> Lamps =>
        [.. GameControllerBase.GameFieldController.FindCells(static cell => cell.Holds(ElementType.Lamp)).Select(static cell => (GameElementLampView)cell.ElementView!)];

    public void Init(int lightStarsCount) => LightStarsCount = lightStarsCount;

    /// <summary>Answers whether any lamp was full.</summary>
    public bool FlySuns()
    {
        List<GameElementLampView> full = Lamps.FindAll(static lamp => lamp.LampModel.IsFull);
        full.ForEach(lamp => lamp.LightUpField(LightStarsCount));
        return full.Count > 0;
    }

    /// <summary>Answers whether any lamp had hits left over.</summary>
    public static bool UpgradeLampLevels()
    {
        List<GameElementLampView> hit = Lamps.FindAll(static lamp => lamp.OverflowUpgrade > 0);
        hit.ForEach(static lamp => lamp.TakeStoredHits());
        return hit.Count > 0;
    }
}
