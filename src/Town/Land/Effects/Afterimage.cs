using Quarrowfall.Town.Land.Colours;

namespace Quarrowfall.Town.Land.Effects;

/// <summary>What is still seen of something where it was: its pictures, each as it looked at that moment. Whoever leaves one lets it fade.</summary>
public sealed class Afterimage : Component
{
    private const float FadeTime = 0.2f;

    private readonly List<(SpriteRenderer Picture, float Alpha)> pictures = [];

    /// <summary>Of 1, which is as it was.</summary>
    public float Alpha
    {
        get;
        set
        {
            field = value;
            foreach ((SpriteRenderer picture, float before) in pictures)
                picture.Alpha = before * value;
        }
    } = 1;

    /// <param name="foot">The point on which it stands; there it stays if it shrinks.</param>
    public static Afterimage Of(Map map, Node foot, IEnumerable<SpriteRenderer> seen)
    {
        SceneObject left = new($"left_{foot.Object.Name}", map.ObjectsRoot);
        left.Node.WorldPosition = foot.WorldPosition;
        Afterimage made = left.Add<Afterimage>();
        foreach (SpriteRenderer picture in seen)
            if (picture.Enabled && picture.Object.IsActiveInScene && picture.Alpha > 0)
                made.Copy(picture);
        return made;
    }

    /// <param name="size">The part of its size to which it shrinks meanwhile.</param>
    public void FadeOut(float seconds = FadeTime, float size = 1) => Tween.Value(seconds).RealTime().Target(this).OnUpdate(progress =>
    {
        Alpha = 1 - progress;
        Node.LocalScale = new(float.Lerp(1, size, progress));
    }).OnComplete(Object.Destroy).Start();

    /// <summary>It may go while it fades, with the town.</summary>
    protected override void OnDestroyed() => Tween.Stop(this);

    private void Copy(SpriteRenderer picture)
    {
        SceneObject copied = new(picture.Object.Name, picture.Node);
        copied.Node.SetParent(Node);
        SpriteRenderer copy = picture is TownPicture ? copied.Add<TownPicture>() : copied.Add<SpriteRenderer>();
        copy.LookLike(picture);
        pictures.Add((copy, copy.Alpha));
    }
}
