/*
 * Cuts a sprite into triangles and moves them by a formula of the elapsed time. Shatter builds the
 * splinters and a mesh with matching corners, OnUpdate advances the time and Place rewrites the
 * corners, until Reset clears both. The list of splinters doubles as the state: while it is empty,
 * OnUpdate does nothing and the mesh isn't touched.
 */
namespace Quarrowfall.Match3.Demonstration;

/// <summary>Breaks the sprite on its object into splinters that fly apart and fall, and makes it whole again.</summary>
public sealed class SpriteShatter : Component
{
    private const int Pieces = 3;
    private const float Force = 2.6f, Spin = 6, Gravity = 5;

    /// <summary>A triangle of the picture on its way.</summary>
    private sealed class Splinter(Vector2[] corners)
    {
        public readonly Vector2 Middle = (corners[0] + corners[1] + corners[2]) / 3;
        public Vector2 Velocity;
        public float Spin;

        /// <summary>
        /// Turns the corner about the triangle's middle, then adds the flight and the fall. At 0
        /// seconds it gives the corner unchanged; after 1 second the fall alone is 5 / 2 = 2.5
        /// down.
        /// </summary>
        public Vector2 Corner(int index, float seconds) =>
            Vector2.Transform(corners[index] - Middle, Matrix3x2.CreateRotation(Spin * seconds)) + Middle + Velocity * seconds - new Vector2(0, Gravity / 2 * seconds * seconds);
    }

    private readonly List<Splinter> splinters = [];
    private SpriteRenderer picture = null!;
    private float passed;

    public bool IsBroken => splinters.Count > 0;

    public void Shatter()
    {
        if (IsBroken)
            return;
        Rect area = picture.LocalBounds;
        Vector2[,] grid = new Vector2[Pieces + 1, Pieces + 1];
        // Neighbouring triangles take their corners from this shared grid, so the pieces fit
        // without gaps. Its 4 by 4 points give 9 fields of two triangles each: 18 splinters with
        // 54 corners.
        for (int x = 0; x <= Pieces; x++)
            for (int y = 0; y <= Pieces; y++)
                grid[x, y] = new(Jag(x), Jag(y));
        List<Vector2> texture = [];
        for (int x = 0; x < Pieces; x++)
            for (int y = 0; y < Pieces; y++)
            {
                Add(grid[x, y], grid[x, y + 1], grid[x + 1, y]);
                Add(grid[x + 1, y], grid[x, y + 1], grid[x + 1, y + 1]);
            }
        passed = 0;
        picture.Mesh = new(new Vector2[texture.Count], [.. texture], [.. Enumerable.Range(0, texture.Count)]);
        // The mesh starts with all corners at zero, so they are placed at once, at time 0, where
        // the pieces still form the whole picture.
        Place();

        // The edge of the picture stays straight.
        static float Jag(int line) => (line is 0 or Pieces ? line : line + Chance.Range(-0.3f, 0.3f)) / Pieces;

        void Add(params Vector2[] fractions)
        {
            texture.AddRange(fractions);
            // The Spin being set is the splinter's own; the one in the range is the constant 6.
            Splinter splinter = new([.. fractions.Select(fraction => area.Min + fraction * area.Size)]) { Spin = Chance.Range(-Spin, Spin) };
            splinter.Velocity = (splinter.Middle - area.Center) / area.Size * Force * Chance.Range(0.6f, 1.4f) + new Vector2(0, Force / 2);
            splinters.Add(splinter);
        }
    }

    public void Reset()
    {
        splinters.Clear();
        picture.Mesh = null;
    }

    protected override void OnCreated() => picture = Get<SpriteRenderer>()!;

    protected override void OnUpdate()
    {
        if (!IsBroken)
            return;
        passed += Time.Delta;
        Place();
    }

    private void Place()
    {
        // Corners follow the order in which Add stored them, three to a splinter: i = 7 is corner
        // 1 of splinter 2.
        for (int i = 0; i < splinters.Count * 3; i++)
            picture.Mesh!.Corners[i] = splinters[i / 3].Corner(i % 3, passed);
    }
}
