namespace Quarrowfall.Engine.Inputs;

/// <summary>Takes what is typed while it has the focus.</summary>
public interface ITextTarget
{
    void OnText(string text);

    /// <summary>What an input method shows while the user still chooses; empty when that is over. It isn't text yet.</summary>
    void OnComposition(string text);

    /// <summary>A key went down, or repeats because it is held.</summary>
    void OnKey(Key key);
}
