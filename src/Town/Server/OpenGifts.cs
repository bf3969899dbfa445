namespace Quarrowfall.Town.Server;

/// <summary>
/// What the server was asked to hand out and whose answer hasn't come. It counts a gift as taken before the game has it, so the question is saved first and asked again at the next start;
/// it goes from the save together with the gift's coming.
/// </summary>
/// <param name="key">The place in the player's state.</param>
internal sealed class OpenGifts(string key)
{
    private static GameState Player => State.Player;

    public Table All => Player.Get(key, new Table());

    /// <summary>To be called before the server is asked; throws when the question can't be saved.</summary>
    /// <param name="about">What has to be known to ask once more.</param>
    public void Open(string name, object about)
    {
        Table before = All;
        if (Write(new(before) { [name] = about }))
            return;
        Player.Set(key, before);
        throw new NothingSavedException();
    }

    /// <summary>The server has decided. Nothing happens when another answer to the same question came before.</summary>
    public void Close(string name, Action give)
    {
        Table left = new(All);
        if (left.Remove(name))
            Player.SaveTogether(() =>
            {
                Write(left);
                give();
            });
    }

    private bool Write(Table open)
    {
        Player.Set(key, open);
        return Player.Save();
    }
}
