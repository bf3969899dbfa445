namespace MatchGame;

/// <summary>Something in one of the board's colours, which its sparks take on.</summary>
public interface IBasicColor
{
    GameElementColor.Color BasicColor { get; }
}
