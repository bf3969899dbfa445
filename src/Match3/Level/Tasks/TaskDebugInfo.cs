namespace MatchGame;

/// <summary>What a developer sees of a running task.</summary>
public sealed record TaskDebugInfo(string m_TaskName, bool m_IsTaskPause, string m_elementParams);
