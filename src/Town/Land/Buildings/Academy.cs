namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Makes what helps on every board, without a sound.</summary>
public sealed class Academy : Laboratory
{
    protected override IReadOnlyList<BonusesCrafting> Queues => State.Current.PassiveBonuses.Craftings;

    protected override string? Noise => null;
}
