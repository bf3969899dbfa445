using System.Reflection;
using System.Text.Json.Serialization;

namespace Quarrowfall.Kit.Storage;

/// <summary>
/// The classes that a message may name. Messages also come from outside, so nothing else is ever created because one asks for it.
/// </summary>
public static class RecordTypes
{
    private static readonly Dictionary<string, Type> ByName = [];
    private static readonly Dictionary<Type, FieldInfo[]> Fields = [];

    /// <summary>Lets messages hold records of a class: its public fields, by name, except those that JSON leaves out too.</summary>
    public static void Register<T>() where T : class, new()
    {
        ByName[NameOf(typeof(T))] = typeof(T);
        Fields[typeof(T)] =
        [
            .. typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public)
                .Where(field => !field.IsDefined(typeof(JsonIgnoreAttribute)))
                .OrderBy(field => field.MetadataToken),
        ];
    }

    internal static string ModuleOf(Type type) => type.Assembly.GetName().Name!;

    internal static string NameOf(Type type) => type.FullName!;

    internal static Type? Find(string name) => ByName.GetValueOrDefault(name);

    internal static FieldInfo[] FieldsOf(Type type) =>
        Fields.TryGetValue(type, out FieldInfo[]? fields) ? fields : throw new ArgumentException($"Messages can't hold a {type}: it isn't registered.");
}
