namespace MatchGame;

/// <summary>Records the levels that are played, so that each can be played again move by move.</summary>
public static class ReplayManager
{
    public static bool IsRecording => true;
}
