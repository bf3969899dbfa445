namespace Quarrowfall.Engine.Ui;

/// <summary>Puts a component among those that change the graphics below its node, and takes it out again.</summary>
internal static class Scopes
{
    public static void Join(Component component)
    {
        UiRect rect = component.Node.UseRect();
        if (!rect.Scopes.Contains((IUiScope)component))
            rect.Scopes = [.. rect.Scopes, (IUiScope)component];
    }

    public static void Leave(Component component)
    {
        UiRect rect = component.Node.UseRect();
        rect.Scopes = [.. rect.Scopes.Where(scope => !ReferenceEquals(scope, component))];
    }
}
