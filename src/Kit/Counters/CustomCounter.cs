namespace Quarrowfall.Kit.Counters;

/// <summary>Runs to whatever number its owner sets.</summary>
public sealed class CustomCounter : Counter
{
    private int _newValue;

    public void SetValue(int v) => _newValue = v;

    protected override int GetValue() => _newValue;
}
