/*
 * Serves film requests from the game's own theatre.
 */
namespace Quarrowfall.Player.Publishing;

public sealed partial class LocalPublisher
{
    /// <summary>
    /// The place doesn't influence which film plays.
    /// </summary>
    public Task<bool> PlayVideo(string place) => FilmTheatre.Play();
}
