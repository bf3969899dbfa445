namespace Quarrowfall.Player.Publishing;

public sealed partial class LocalPublisher
{
    public Task<bool> Share(string text, string picture) => Task.FromResult(false);
}
