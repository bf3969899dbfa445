namespace Quarrowfall.Town.Land.Popups;

/// <summary>Spreads a light whenever it comes into view: slowly for the first time, quickly after that.</summary>
public sealed class SpreadingLight : Component
{
    private const float FirstTime = 1.4f, LaterTime = 0.5f;

    private bool wasSeen;

    protected override void OnCreated() => Get<Image>()!.VisibilityChanged += isVisible =>
    {
        if (!isVisible)
            return;
        Tween.Stop(Node);
        Node.LocalScale = Vector3.Zero;
        Tween.Scale(Node, wasSeen ? LaterTime : FirstTime).To(Vector3.One).Ease(Easing.EaseOutQuad).Start();
        wasSeen = true;
    };

    protected override void OnDisabled()
    {
        Tween.Stop(Node);
        Node.LocalScale = Vector3.One;
    }
}
