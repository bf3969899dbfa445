namespace Quarrowfall.Match3.Effects.Actions;

public enum ERunMode
{
    Once,
    Loop,
}

/// <summary>Which way the time of an action runs; the ping-pongs change it with every pass.</summary>
public enum ERunDirection
{
    Positive,
    Negative,
    PinPong,
    ReversePinPong,
}

/// <summary>How long and how often an action runs. Templates hold these records; nothing writes into them while the game runs.</summary>
public abstract class BaseEffectActionSettings : ISharedAsset
{
    /// <summary>One that is switched off changes nothing and counts as done.</summary>
    public bool m_Enabled = true;

    public float m_Delay;

    /// <summary>Seconds from one end to the other.</summary>
    public float m_Duration = 1;

    public ERunMode m_runMode;
    public ERunDirection m_runDirection;
}
