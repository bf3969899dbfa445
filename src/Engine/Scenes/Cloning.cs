namespace Quarrowfall.Engine.Scenes;

public static class Cloning
{
    /// <summary>Copies the component's whole object and answers the same component of the copy.</summary>
    public static T Clone<T>(this T component, Node? parent = null) where T : Component =>
        Counterpart(component, Required(component).Object.Clone(parent));

    /// <inheritdoc cref="SceneObject.Clone(Node, Vector3)"/>
    public static T Clone<T>(this T component, Node parent, Vector3 localPosition) where T : Component =>
        Counterpart(component, Required(component).Object.Clone(parent, localPosition));

    /// <summary>Copies the asset's settings; what only code gave the original stays with it.</summary>
    public static T CloneAsset<T>(this T asset) where T : DataAsset => Cloner.Clone(asset);

    private static T Required<T>(T component) where T : Component =>
        component != null ? component : throw new ArgumentNullException(nameof(component), "There is no template to clone.");

    private static T Counterpart<T>(T component, SceneObject copy) where T : Component
    {
        int index = 0;
        foreach (Component other in component.Object.Components)
        {
            if (ReferenceEquals(other, component))
                break;
            if (!other.IsDying)
                index++;
        }
        return (T)copy.Components[index];
    }
}
