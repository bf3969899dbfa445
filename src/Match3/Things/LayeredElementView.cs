namespace MatchGame;

/// <summary>An element that is worn down layer by layer, with a picture for each of its levels.</summary>
public abstract class LayeredElementView : GameElementBaseView
{
    /// <summary>The lowest level first.</summary>
    [Setting] public Sprite[] m_levels = [];

    /// <param name="index">Which of the pictures, from 0.</param>
    public void ShowLevel(int index) => m_Background.Sprite = m_levels[index];
}
