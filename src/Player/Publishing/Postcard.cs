namespace Quarrowfall.Player.Publishing;

/// <summary>The picture on which the player's town sends its greetings.</summary>
public sealed class Postcard : Component
{
    private const int Width = 1334, Height = 750;

    [Setting] private Camera view = null!;
    [Setting] private Label greetings = null!;

    /// <summary>Draws it in the player's language, without showing it on the screen.</summary>
    public static Texture Draw()
    {
        SceneObject card = Resources.Load<SceneObject>("Prefabs/Postcard")!.Clone();
        Postcard postcard = card.Get<Postcard>()!;
        postcard.greetings.Text = string.Format(Localization.Translate("postcard_greetings"), State.Player.NameToday);
        using RenderTexture drawn = new(Width, Height);
        postcard.view.Target = drawn;
        postcard.view.DrawNow();
        Texture picture = drawn.Cut(0, 0, Width, Height);
        card.DestroyNow();
        return picture;
    }
}
