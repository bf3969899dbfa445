namespace MatchGame;

/// <summary>A counter whose plain number never stands in memory, so that nobody finds it by searching for it.</summary>
public readonly struct SecureInt
{
    private readonly int offset, value;

    public SecureInt(int number)
    {
        // Not from the board's own stream: counting must not change what a replay draws.
        offset = Chance.Range(1, 1000);
        value = unchecked(number + offset);
    }

    public int GetValue() => unchecked(value - offset);

    public static implicit operator SecureInt(int number) => new(number);
    public static implicit operator int(SecureInt secure) => secure.GetValue();

    public override string ToString() => GetValue().ToString();
}
