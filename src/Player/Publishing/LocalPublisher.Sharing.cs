using System.Globalization;

namespace Quarrowfall.Player.Publishing;

public sealed partial class LocalPublisher
{
    /// <summary>Puts the picture where the player keeps his own and shows it to him; the words wait in the clipboard, to go along with it.</summary>
    public Task<bool> Share(string text, string picture)
    {
        try
        {
            string place = Path.Combine(Device.PicturesFolder, $"Quarrowfall {GameClock.Current.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)}{Path.GetExtension(picture)}");
            File.Copy(picture, place, overwrite: true);
            Clipboard.Text = text;
            Browser.ShowPicture(place);
            return Task.FromResult(true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The picture can't be kept: {error.Message}");
            return Task.FromResult(false);
        }
    }
}
