using Game.Debugging;

namespace Quarrowfall.Town.DevTools;

/// <summary>Opens the developer console for those who know which of the invisible buttons to tap, in which order.</summary>
public sealed class EnableConsoleButton : Component
{
    [Setting] private Button[] m_buttons = [];

    /// <summary>The numbers of the buttons, from 0.</summary>
    [Setting] private string m_cheateForConsole = "";

    /// <summary>Seconds for the whole sequence, from the first tap on.</summary>
    [Setting] private float m_cheateTimer = 7;

    private string typed = "";
    private double firstTap;

    protected override void OnCreated()
    {
        foreach ((int number, Button button) in m_buttons.Index())
            button.Click.Add(() => Type($"{number}"));
    }

    /// <summary>A mistake stays until the window is opened anew.</summary>
    protected override void OnEnabled() => typed = "";

    private static void Unlock()
    {
        CustomDebug.CreateConsole();
        Log.IsOn = true;
        Log.Info("\u0421onsole enabled");
    }

    private void Type(string number)
    {
        double now = World.Current.Clock.RealSeconds;
        if (typed == "")
            firstTap = now;
        typed += number;
        if (typed == m_cheateForConsole && now - firstTap <= m_cheateTimer)
            Unlock();
    }
}
