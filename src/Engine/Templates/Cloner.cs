/*
 * Copies objects, whole scenes and data assets. Objects take two passes over one CloneMap:
 * CopyObjects builds the tree with unset components and enters each original with its copy, then
 * CopySettings fills the components in. A setting may thus refer to something further down the
 * tree, since its copy is already in the map. Attaching to the parent, placing and Refresh follow
 * in that order. A data asset has no tree and goes straight to its settings.
 */
namespace Quarrowfall.Engine.Templates;

internal static class Cloner
{
    /// <summary>Copies an object into the running world (or the parent's template); <paramref name="place"/> sets it before its callbacks run.</summary>
    public static SceneObject Clone(SceneObject original, Node? parent, Action<SceneObject>? place)
    {
        if (original == null)
            throw new ArgumentNullException(nameof(original), "There is no template to clone.");
        // The parent decides even when its own world is null: a copy made under a template then
        // gets no world, and Refresh is skipped.
        World? world = parent is { } above ? above.Object.World : World.Current;
        CloneMap map = new();
        SceneObject copy = CopyObjects(original, world, map);
        CopySettings(original, copy, map);
        copy.Node.AttachNew(parent);
        place?.Invoke(copy);
        world?.Life.Refresh(copy);
        return copy;
    }

    /// <summary>Copies what stands in a scene into the running world, each at its top. They may refer to one another.</summary>
    public static void CloneScene(SceneObject scene)
    {
        World world = World.Current;
        CloneMap map = new();
        // All objects are made before the first setting is copied. Later copies[i] is paired with
        // Child(i), so the scene's children must keep their order in between.
        SceneObject[] copies = [.. scene.Node.Children.Select(child => CopyObjects(child.Object, world, map))];
        for (int i = 0; i < copies.Length; i++)
            CopySettings(scene.Node.Child(i).Object, copies[i], map);
        foreach (SceneObject copy in copies)
            copy.Node.AttachNew(null);
        foreach (SceneObject copy in copies)
            world.Life.Refresh(copy);
    }

    public static T Clone<T>(T original) where T : DataAsset
    {
        T copy = (T)Activator.CreateInstance(original.GetType())!;
        CloneMap map = new();
        // Lets a setting that leads back to the asset find the copy.
        map.Add(original, copy);
        copy.Name = original.Name;
        ComponentType.Of(original.GetType()).CopySettings(original, copy, map);
        copy.OnCreated();
        return copy;
    }

    private static SceneObject CopyObjects(SceneObject original, World? world, CloneMap map)
    {
        SceneObject copy = new(original.Name, world)
        {
            Tag = original.Tag,
            OwnLayer = original.OwnLayer,
            IsActive = original.IsActive,
        };
        map.Add(original, copy);
        map.Add(original.Node, copy.Node);
        copy.Node.CopyPlace(original.Node);
        foreach (Component component in original.Components)
        {
            if (component.IsDying)
                continue;
            Component copied = (Component)Activator.CreateInstance(component.GetType())!;
            map.Add(component, copied);
            copy.AttachNew(copied);
        }
        foreach (Node child in original.Node.Children)
            CopyObjects(child.Object, world, map).Node.AttachNew(copy.Node);
        return copy;
    }

    private static void CopySettings(SceneObject original, SceneObject copy, CloneMap map)
    {
        // Counts only living components, as CopyObjects leaves out the dying: of A, dying B and C
        // the copy holds A and C, so C goes with Components[1]. Both passes must skip alike.
        int next = 0;
        foreach (Component component in original.Components)
        {
            if (component.IsDying)
                continue;
            ComponentType.Of(component.GetType()).CopySettings(component, copy.Components[next++], map);
        }
        for (int i = 0; i < original.Node.ChildCount; i++)
            CopySettings(original.Node.Child(i).Object, copy.Node.Child(i).Object, map);
    }
}
