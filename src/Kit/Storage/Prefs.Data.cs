using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Quarrowfall.Kit.Storage;

public static partial class Prefs
{
    /// <summary>One store. It is written only by <see cref="Save"/>, and only when something was set since.</summary>
    public sealed class Data : IEnumerable<KeyValuePair<object, object?>>
    {
        /// <summary>None for a store that only lives in memory.</summary>
        private readonly string? path;
        private int size = 256;

        /// <summary>Makes a store without a file, for values that belong to someone else.</summary>
        public Data() => Values = [];

        internal Data(string id, bool temporary)
        {
            path = PathOf(id, temporary);
            Values = SafeFile.Read(path, Decode, out FileDamage damage) ?? [];
            Damage = damage;
        }

        /// <summary>The store's values; what is changed in it directly waits for the next change through the store itself.</summary>
        public Table Values { get; private set; }

        /// <summary>What had become of the file when the store was loaded. Whoever keeps a player's progress here has to tell him.</summary>
        public FileDamage Damage { get; }

        /// <summary>Something was set that isn't in the file yet.</summary>
        public bool IsDirty { get; private set; }

        public object? this[string key]
        {
            get => Values[key];
            set => Set(key, value);
        }

        /// <inheritdoc cref="Table.Get{T}(object)"/>
        public T? Get<T>(string key) => Values.Get<T>(key);

        /// <inheritdoc cref="Table.Get{T}(object, T)"/>
        [return: NotNullIfNotNull(nameof(defaultValue))]
        public T? Get<T>(string key, T? defaultValue) => Values.Get(key, defaultValue);

        public void Set(string key, object? value)
        {
            Values[key] = value;
            IsDirty = true;
        }

        /// <summary>Replaces all values.</summary>
        public void SetAll(Table values)
        {
            Values = values;
            IsDirty = true;
        }

        public bool HasKey(string key) => Values.ContainsKey(key);

        /// <summary>The removal reaches the file with the next change.</summary>
        public void DeleteKey(string key) => Values.Remove(key);

        public void DeleteAll()
        {
            Values.Clear();
            IsDirty = true;
        }

        /// <summary>Writes the store if it has changed, or in any case.</summary>
        public void Save(bool force = false)
        {
            if (path != null && (IsDirty || force))
                IsDirty = !SafeFile.Write(path, Encode());
        }

        /// <summary>The content as it would be written.</summary>
        public byte[] Encode()
        {
            byte[] message = BinMsg.Encode(Values, size + 32);
            size = message.Length;
            return message;
        }

        private Table? Decode(byte[] message)
        {
            size = message.Length;
            return BinMsg.Decode(message) as Table;
        }

        public IEnumerator<KeyValuePair<object, object?>> GetEnumerator() => Values.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
