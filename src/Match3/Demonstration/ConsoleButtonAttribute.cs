namespace Quarrowfall.Match3.Demonstration;

/// <summary>Gives an operation a button of its own in the effects scene.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ConsoleButtonAttribute(string buttonText, bool complete) : Attribute
{
    public string m_ButtonText => buttonText;

    /// <summary>The button shows a whole scene of the board, and not a single effect.</summary>
    public bool m_Complete => complete;
}
