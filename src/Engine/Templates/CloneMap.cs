using System.Collections;

namespace Quarrowfall.Engine.Templates;

/// <summary>Knows, during one cloning, which copy stands for which original.</summary>
internal sealed class CloneMap
{
    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    public void Add(object original, object copy) => copies.Add(original, copy);

    /// <summary>Values that original and copy can simply both hold.</summary>
    public static bool IsShared(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal)
        || type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4) || type == typeof(Color) || type == typeof(Rect)
        || typeof(Delegate).IsAssignableFrom(type) || typeof(ISharedAsset).IsAssignableFrom(type);

    /// <summary>
    /// Lists, arrays and plain records are copied deep; what belongs to the cloned objects is replaced by its copy; everything else is shared.
    /// </summary>
    public object? Copy(object? value)
    {
        if (value is null)
            return null;
        if (copies.TryGetValue(value, out object? known))
            return known;
        Type type = value.GetType();
        if (value is Entity || IsShared(type))
            return value;
        if (value is Array array)
        {
            Array copy = Array.CreateInstance(type.GetElementType()!, array.Length);
            copies.Add(value, copy);
            for (int i = 0; i < array.Length; i++)
                copy.SetValue(Copy(array.GetValue(i)), i);
            return copy;
        }
        if (value is IList list)
        {
            IList copy = (IList)Activator.CreateInstance(type)!;
            copies.Add(value, copy);
            foreach (object? item in list)
                copy.Add(Copy(item));
            return copy;
        }
        if (value is IClonable clonable)
            return clonable.CloneFor(this);
        if (type.IsValueType || type.GetConstructor(Type.EmptyTypes) is null)
            return value;
        object record = Activator.CreateInstance(type)!;
        copies.Add(value, record);
        ComponentType.Of(type).CopySettings(value, record, this);
        return record;
    }
}

/// <summary>A loaded thing that never changes with its user: a sprite, a sound, a clip, a curve.</summary>
public interface ISharedAsset;

/// <summary>A value that knows itself what a clone takes over.</summary>
internal interface IClonable
{
    object CloneFor(CloneMap map);
}
