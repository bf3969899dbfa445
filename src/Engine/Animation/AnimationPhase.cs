using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Animation;

/// <summary>Steps all that is animated at the animators' place in the frame, in the order in which it was switched on.</summary>
internal sealed class AnimationPhase
{
    private readonly List<IAnimated?> running = [];

    public AnimationPhase() => World.Current.Animating += Step;

    public void Add(IAnimated animated) => running.Add(animated);

    /// <summary>Leaves a gap, because the list may be in the middle of its round.</summary>
    public void Remove(IAnimated animated)
    {
        int index = running.IndexOf(animated);
        if (index >= 0)
            running[index] = null;
    }

    private void Step()
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i] is Component component)
                Guard.Run(component, static component => ((IAnimated)component).Animate(Time.Delta));
        running.RemoveAll(static animated => animated is null);
    }
}

/// <summary>A component that moves things at the animators' place in the frame.</summary>
internal interface IAnimated
{
    void Animate(float seconds);
}
