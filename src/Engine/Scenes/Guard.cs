namespace Quarrowfall.Engine.Scenes;

/// <summary>Keeps an error inside the callback that made it.</summary>
internal static class Guard
{
    public static void Run(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            Log.Exception(error, component.IsGone ? component.GetType().Name : $"{component.Object.Path} ({component.GetType().Name})");
        }
    }

    public static void Run(Action call, string where)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Exception(error, where);
        }
    }
}
