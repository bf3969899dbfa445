namespace Quarrowfall.Player.Rewards;

public enum ChestColor
{
    None,
    Red,
    Blue,
    Green,
    Bronze,
}

/// <summary>A chest in a window: its colour tells where it comes from, and it opens and closes.</summary>
public sealed class ChestController : Component
{
    /// <summary>Seconds until what is inside can come out.</summary>
    private const float OpeningTime = 0.35f;

    public sealed class ChestSettings
    {
        public ChestColor Type { get; set; }
        public Color Color { get; set; }
    }

    /// <summary>The painted parts; the fittings stay golden.</summary>
    [Setting] private Image[] _images = [];

    [Setting] private ChestSettings[] _settings = [];

    public void SetColor(ChestColor color)
    {
        if (Array.Find(_settings, settings => settings.Type == color) is { } found)
            foreach (Image image in _images)
                image.Color = found.Color;
    }

    /// <summary>Lets the window come to rest, and then opens the chest.</summary>
    /// <param name="pause">Seconds before it.</param>
    public IEnumerator<Wait> Open(float pause)
    {
        yield return Wait.Seconds(pause);
        SetTrigger("Open");
        Sound.Play("eventbox");
        yield return Wait.Seconds(OpeningTime);
    }

    /// <summary>"Open" or "Close".</summary>
    public void SetTrigger(string name) => Get<Animator>()!.SetTrigger(name);
}
