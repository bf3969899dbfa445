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
        private int holds;
        private bool isSaveAsked, isSaveForced;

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

        /// <summary>The store is about to be written: whoever keeps some of its values elsewhere sets them now.</summary>
        public event Action? Saving;

        /// <summary>The store was written, as far as the disk took it.</summary>
        public event Action? Saved;

        public object? this[string key] { get => Values[key]; set => Set(key, value); }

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

        /// <summary>Writes the store if it has changed, or in any case; within <see cref="SaveTogether"/> only at its end.</summary>
        /// <returns>Whether all that was set is on the disk now. Nobody may be asked for what the game would forget.</returns>
        public bool Save(bool force = false)
        {
            isSaveForced |= force;
            isSaveAsked = holds > 0;
            if (isSaveAsked)
                return false;
            Saving?.Invoke();
            force = isSaveForced;
            isSaveForced = false;
            if (path == null || !IsDirty && !force)
                return !IsDirty;
            IsDirty = !SafeFile.Write(path, Encode());
            Saved?.Invoke();
            return !IsDirty;
        }

        /// <summary>
        /// Whatever is set within comes to the disk in one piece, whoever asks for a save meanwhile: a game that ends in the middle has all
        /// of it or nothing. One may stand inside another; the outermost one writes.
        /// </summary>
        /// <inheritdoc cref="Save" path="/returns"/>
        public bool SaveTogether(Action change)
        {
            holds++;
            try
            {
                change();
            }
            finally
            {
                holds--;
            }
            return holds == 0 && isSaveAsked ? Save() : !IsDirty;
        }

        private byte[] Encode()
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
