namespace Quarrowfall.Match3.Effects.Actions;

/// <summary>Changes each of some items, starting from how it was found. Items that go meanwhile are left out.</summary>
/// <typeparam name="TState">What is remembered of an item.</typeparam>
public abstract class ItemsEffectAction<TItem, TState>(BaseEffectActionSettings settings, IReadOnlyList<TItem> items) : BaseEffectAction(settings)
    where TItem : Entity
{
    private readonly TState[] starts = new TState[items.Count];

    protected abstract TState Remember(TItem item);

    protected abstract void Apply(TItem item, TState start, float t);

    protected virtual void Reset(TItem item, TState start)
    {
    }

    protected virtual void End(TItem item, TState start)
    {
    }

    protected sealed override void Begin() => ForEach(i => starts[i] = Remember(items[i]));

    protected sealed override void Apply(float t) => ForEach(i => Apply(items[i], starts[i], t));

    protected sealed override void Reset() => ForEach(i => Reset(items[i], starts[i]));

    protected sealed override void End() => ForEach(i => End(items[i], starts[i]));

    private void ForEach(Action<int> change)
    {
        for (int i = 0; i < items.Count; i++)
            if (items[i] != null)
                change(i);
    }
}
