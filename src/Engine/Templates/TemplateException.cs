namespace Quarrowfall.Engine.Templates;

/// <summary>A template names something that isn't there. Each fault names its file, line and attribute.</summary>
public sealed class TemplateException(IReadOnlyList<string> faults) : Exception(string.Join('\n', faults))
{
    public IReadOnlyList<string> Faults { get; } = faults;
}
