namespace Quarrowfall.Engine.Animation;

/// <summary>Shows pictures one after the other on the object's image or sprite.</summary>
public sealed class SpriteAnimation : Component, IAnimated
{
    private Drawable? shown;
    private Member? picture;
    private float time;

    [Setting] public Sprite[] Frames { get; set; } = [];

    /// <summary>Pictures a second.</summary>
    [Setting] public float Rate { get; set; } = 12;

    [Setting] public bool Loop { get; set; } = true;

    /// <summary>Starts whenever its object is switched on.</summary>
    [Setting] public bool PlaysAtOnce { get; set; } = true;

    public bool IsPlaying { get; private set; }

    /// <summary>Begins at the first picture.</summary>
    public void Play()
    {
        IsPlaying = true;
        time = 0;
        Show();
    }

    protected internal override void OnEnabled()
    {
        Object.World!.Part<AnimationPhase>().Add(this);
        if (PlaysAtOnce)
            Play();
    }

    protected internal override void OnDisabled() => Object.World!.Part<AnimationPhase>().Remove(this);

    void IAnimated.Animate(float seconds)
    {
        if (!IsPlaying)
            return;
        time += seconds;
        bool isOver = time * Rate >= Frames.Length;
        if (isOver && Loop)
            time -= Frames.Length / Rate;
        else if (isOver)
            IsPlaying = false;
        Show();
    }

    private void Show()
    {
        if (shown == null)
        {
            shown = Get<Drawable>();
            picture = shown == null ? null : Member.Find(shown.GetType(), "Sprite");
        }
        if (picture == null || Frames.Length == 0)
            return;
        int frame = (int)(time * Rate);
        picture.Set(shown!, Frames[Loop ? frame % Frames.Length : Math.Min(frame, Frames.Length - 1)]);
    }
}
