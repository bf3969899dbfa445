namespace Quarrowfall.Kit.Controls;

/// <summary>Stands on the object that holds the windows: Tab leads to the next field of the topmost one that takes text, from the last back to the first.</summary>
public sealed class InputNavigator : Component
{
    [Setting] private Key[] NavigationKeys = [Key.Tab];

    protected override void OnUpdate()
    {
        if (!Array.Exists(NavigationKeys, Input.WasPressed))
            return;
        Node? top = Node.Children.LastOrDefault(static child => child.Object.IsActiveInScene && child.Object.GetInChildren<InputField>() != null);
        if (top == null)
            return;
        InputField[] fields = [.. top.Object.GetAllInChildren<InputField>(false).Where(static field => field.Interactable).OrderByDescending(static field => field.Node.WorldPosition.Y)];
        if (fields.Length > 0)
            fields[(Array.IndexOf(fields, Focus.Current) + 1) % fields.Length].Press();
    }
}
