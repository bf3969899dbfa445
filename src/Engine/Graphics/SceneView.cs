using System.Diagnostics;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Graphics.Rendering;

namespace Quarrowfall.Engine.Graphics;

/// <summary>
/// What the cameras of a world see. Each frame it works out order and visibility and draws the cameras' textures, then the window;
/// without one the screen is drawn only when someone wants a picture.
/// </summary>
internal sealed class SceneView
{
    /// <summary>
    /// So long frames wait, all together, for pictures that they have nothing to show for: a new scene appears whole, not piece by piece.
    /// After that it goes on without them, so that whatever moves doesn't stand still.
    /// </summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromMilliseconds(250);

    /// <summary>So often pictures are waited for in one frame: what has come may show that others lack.</summary>
    private const int LastAttempt = 2;

    /// <summary>Outlines and shadows may stand out of what a drawable says it covers.</summary>
    private const float Margin = 0.3f;

    private readonly World world = World.Current;
    private readonly DrawOrder order = new();
    private readonly DrawList list = new();
    private readonly List<Camera> drawing = [];

    /// <summary>What each camera shows in this frame.</summary>
    private readonly List<(Camera Camera, Rect Area)> views = [];

    private List<Drawable> seen = [], seenBefore = [];
    private TimeSpan patience = LongestWait;

    public SceneView() => world.Drawing += Update;

    /// <summary>Draws the window that shows the world in each frame; none without a window.</summary>
    public Renderer? Window { get; set; }

    /// <summary>All cameras that are on.</summary>
    public List<Camera> Cameras { get; } = [];

    /// <summary>How long the last drawing took to say what is to be drawn, without the drawing itself.</summary>
    public TimeSpan QueueingTime { get; private set; }

    /// <summary>Pictures are waited for however long they take, so that what is drawn depends on nothing but the scene.</summary>
    public bool IsDriven { get; set; }

    public void Collect() => order.Collect(world);

    /// <summary>Draws what the screen shows.</summary>
    public void DrawScreen(Renderer renderer) => DrawAll(renderer, null);

    /// <summary>Draws one camera, which may be off, into its texture, as the scene is now. Such a picture is kept, so it waits for whatever it shows.</summary>
    public void DrawNow(Renderer renderer, Camera camera)
    {
        Collect();
        drawing.Clear();
        drawing.Add(camera);
        DrawListed(renderer, camera.Target, waitsForAll: true);
    }

    private void Update()
    {
        SortCameras();
        Collect();
        FindVisible();
        for (int i = 0; i < Cameras.Count; i++)
            if (Cameras[i].Target is { } target && IsFirstWith(target, i))
                DrawAll(Renderer.Current, target);
        if (Window is { } window)
            DrawScreen(window);
    }

    /// <summary>Those of equal order stay as they are.</summary>
    private void SortCameras()
    {
        for (int i = 1; i < Cameras.Count; i++)
            for (int j = i; j > 0 && Cameras[j - 1].Order > Cameras[j].Order; j--)
                (Cameras[j - 1], Cameras[j]) = (Cameras[j], Cameras[j - 1]);
    }

    private bool IsFirstWith(RenderTexture target, int index)
    {
        for (int i = 0; i < index; i++)
            if (Cameras[i].Target == target)
                return false;
        return true;
    }

    private void FindVisible()
    {
        (seen, seenBefore) = (seenBefore, seen);
        seen.Clear();
        views.Clear();
        foreach (Camera camera in Cameras)
            views.Add((camera, camera.WorldArea));
        foreach (Drawable drawable in order.Drawables)
            if (IsSeen(drawable))
                seen.Add(drawable);

        // Whoever is no longer in the list has left: gone from view, switched off or destroyed.
        foreach (Drawable drawable in seenBefore)
            drawable.IsVisible = false;
        foreach (Drawable drawable in seen)
            drawable.IsVisible = true;
        foreach (Drawable drawable in seenBefore)
            if (!drawable.IsVisible && !drawable.IsGone)
                Guard.Run(drawable, static left => ((Drawable)left).TellVisibility());
        foreach (Drawable drawable in seen)
            if (!drawable.WasVisible)
                Guard.Run(drawable, static come => ((Drawable)come).TellVisibility());
    }

    private bool IsSeen(Drawable drawable)
    {
        try
        {
            Rect bounds = drawable.Bounds;
            foreach ((Camera camera, Rect area) in views)
                if (area.Overlaps(bounds) && camera.Sees(drawable.Object.Layer))
                    return true;
        }
        catch (Exception error)
        {
            Log.Exception(error, drawable.Object.Path);
        }
        return false;
    }

    private void DrawAll(Renderer renderer, RenderTexture? target)
    {
        drawing.Clear();
        foreach (Camera camera in Cameras)
            if (camera.Target == target)
                drawing.Add(camera);
        DrawListed(renderer, target, waitsForAll: IsDriven);
    }

    private void DrawListed(Renderer renderer, RenderTexture? target, bool waitsForAll)
    {
        int lowest = drawing.FindLastIndex(static camera => camera.HidesAllBelow), attempt = 0;
        Color background = lowest >= 0 ? drawing[lowest].Background : target is null ? Color.Black : Color.Clear;
        do
        {
            QueueingTime = TimeSpan.Zero;
            renderer.Atlas.BeginFrame();
            renderer.SetTarget(target is null ? null : renderer.Prepare(target));
            renderer.Clear(background);
            for (int i = Math.Max(lowest, 0); i < drawing.Count; i++)
                Draw(drawing[i], renderer, i == lowest, isLast: attempt == LastAttempt || !waitsForAll && patience <= TimeSpan.Zero);
        }
        while (attempt++ < LastAttempt && (waitsForAll ? renderer.Atlas.WaitForAll() : WaitForPictures(renderer.Atlas)));
        if (target is not null)
            target.IsNewer = true;
        renderer.SetTarget(null);

        // A listener may draw again, which uses the same list.
        if (renderer.Atlas.IsComplete)
            for (int i = 0; i < drawing.Count; i++)
                drawing[i].TellDrawnWhole();
    }

    /// <summary>True when there is more to show than before.</summary>
    private bool WaitForPictures(Atlas atlas)
    {
        if (!atlas.LacksPictures)
            patience = LongestWait;
        else if (patience > TimeSpan.Zero)
        {
            long start = Stopwatch.GetTimestamp();
            atlas.WaitForMissing(patience);
            patience -= Stopwatch.GetElapsedTime(start);
            return true;
        }
        return false;
    }

    private void Draw(Camera camera, Renderer renderer, bool isFilled, bool isLast)
    {
        long start = Stopwatch.GetTimestamp();
        list.Begin(renderer, camera);
        Rect area = camera.WorldArea;
        if (!isFilled)
            list.Fill(area, camera.Background);
        area = new(area.X - Margin, area.Y - Margin, area.Width + 2 * Margin, area.Height + 2 * Margin);
        foreach (Drawable drawable in order.Drawables)
        {
            if (drawable.IsGone || !camera.Sees(drawable.Object.Layer))
                continue;
            try
            {
                if (drawable.Bounds.Overlaps(area))
                    drawable.Draw(list);
            }
            catch (Exception error)
            {
                Log.Exception(error, drawable.Object.Path);
            }
            list.ForgetClips();
        }
        QueueingTime += Stopwatch.GetElapsedTime(start);

        // Without some of its pictures it would only be drawn to be drawn anew.
        if (isLast || !renderer.Atlas.LacksPictures)
            list.Submit();
    }
}
