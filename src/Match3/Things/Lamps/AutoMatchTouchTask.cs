namespace MatchGame;

/// <summary>A full lamp is hit once more: it keeps the hit for later.</summary>
public sealed class AutoMatchTouchTask(GameElementLampView lamp) : HitTask(lamp, "lamp_touch", "")
{
    protected override void ShowResult()
    {
    }
}
