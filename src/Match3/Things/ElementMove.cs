namespace MatchGame;

/// <summary>The visible part of an element trails behind its own position on a damped spring, so that falls and swaps look soft.</summary>
public sealed class ElementMove : Component
{
    /// <summary>One way of trailing. Distances are in world units.</summary>
    public sealed class ElasticPreset
    {
        public string name = "";
        public float spring;
        public float friction;

        /// <summary>How far the element must go before its picture follows.</summary>
        public float threhold;
    }

    private enum PlayedStates
    {
        Unknown,
        Disabled,
        Enabled,
    }

    /// <summary>The springs' steps are sixtieths of a second, on slow machines several a frame. A long stop of the game needs no more than the last.</summary>
    private const int StepsPerSecond = 60, MostStepsPerFrame = 15;

    /// <summary>A squared distance too small to be seen.</summary>
    private const float Nothing = 1e-10f;

    /// <summary>The visible part.</summary>
    [Setting] public SceneObject m_object = null!;

    /// <summary>How far the picture jumps when a swap isn't possible.</summary>
    [Setting] public float swapPower = 0.17f;

    [Setting]
    public List<ElasticPreset> m_PresetsList =
    [
        // On a softer spring, the elements of a long fall run into each other.
        new() { name = "default", spring = 0.4f, friction = 0.6f },
        new() { name = "teleportIn", spring = 0.8f, friction = 0.6f },
        new() { name = "teleportOut", spring = 0.8f, friction = 0.6f },

        // Stiff, so that a new element isn't seen above its cell when it comes out from under the generator's mask.
        new() { name = "generator", spring = 0.9f, friction = 0.6f },
    ];

    private ElasticPreset m_currentPreset = new();
    private PlayedStates m_isPlayed;
    private Vector3 m_LastRootPosition, v;
    private bool m_isMovementStarted;

    /// <summary>Further objects that stay with the visible part: a light star, a glow.</summary>
    public List<SceneObject> ControlledObjectsList { get; } = [];

    protected override void OnStarted() => InitOnce();

    protected override void OnDisabled() => m_isPlayed = PlayedStates.Unknown;

    public void Init()
    {
        Rest();
        SwitchPresetTo("default");
    }

    public void StartMove()
    {
        InitOnce();
        Rest();
    }

    /// <summary>The picture springs to its element from where it was seen before.</summary>
    public void StartMoveFrom(Vector3 seen)
    {
        StartMove();
        ChangePosition(seen);
    }

    /// <summary>The picture stays where it is.</summary>
    public void Stop()
    {
        InitOnce();
        m_isPlayed = PlayedStates.Disabled;
    }

    /// <summary>The picture jumps to the element's own place and stays there.</summary>
    public void ForceStop()
    {
        Stop();
        ChangePosition(Node.WorldPosition);
    }

    /// <summary>The element jumps to where its picture is seen, and both stay there.</summary>
    public void StopAtPicture()
    {
        if (m_object != null)
            Node.WorldPosition = m_object.Node.WorldPosition;
        ForceStop();
    }

    /// <summary>A picture that was stopped behind its element comes so much of the rest of the way to it.</summary>
    public void Settle(float part)
    {
        if (m_object != null)
            ChangePosition(Vector3.Lerp(m_object.Node.WorldPosition, Node.WorldPosition, part));
    }

    public void SwitchPresetTo(string name)
    {
        InitOnce();
        if (m_PresetsList.Find(preset => preset.name == name) is { } found)
            m_currentPreset = found;
        else
            Log.Error($"ElementMove: can't find move preset by name '{name}' on {Name}");
    }

    public void AddObjectToControl(SceneObject controlled) => ControlledObjectsList.Add(controlled);

    /// <summary>The picture jumps out toward where the player wanted the element to go, and springs back.</summary>
    public void ImpossibleSwap(SwapElementsController.Direction direction)
    {
        SwitchPresetTo("teleportOut");
        m_LastRootPosition = Node.WorldPosition + direction switch
        {
            SwapElementsController.Direction.up => new(0, swapPower, 0),
            SwapElementsController.Direction.donw => new(0, -swapPower, 0),
            SwapElementsController.Direction.left => new(-swapPower, 0, 0),
            SwapElementsController.Direction.right => new(swapPower, 0, 0),
            _ => Vector3.Zero,
        };
    }

    /// <summary>The picture jumps away from a point, as if a shock had reached it, and springs back. The element itself keeps its place.</summary>
    public void PushAway(Vector3 center, float power)
    {
        Vector3 away = (Node.WorldPosition - center) with { Z = 0 };
        if (m_isPlayed == PlayedStates.Disabled || away == Vector3.Zero)
            return;
        SwitchPresetTo("teleportOut");
        m_LastRootPosition = Node.WorldPosition + Vector3.Normalize(away) * swapPower * power;
    }

    /// <summary>Puts the picture, and all that stays with it, somewhere.</summary>
    public void ChangePosition(Vector3 position)
    {
        if (m_object != null)
            m_object.Node.WorldPosition = position;
        foreach (SceneObject controlled in ControlledObjectsList)
            if (controlled != null)
                controlled.Node.WorldPosition = position;
        m_LastRootPosition = position;
    }

    protected override void OnLateUpdate()
    {
        // The rest of a step isn't carried over: the game runs a little faster than the clock, and now and then a frame would have two steps.
        int steps = Math.Clamp((int)MathF.Round(Time.Delta * StepsPerSecond), 1, MostStepsPerFrame);
        for (int i = 0; i < steps && m_isPlayed == PlayedStates.Enabled; i++)
            Follow();
    }

    private void Follow()
    {
        Vector3 delta = Node.WorldPosition - m_LastRootPosition;
        if (!m_isMovementStarted)
        {
            if (delta.Length() <= m_currentPreset.threhold)
            {
                ChangePosition(m_LastRootPosition);
                return;
            }
            m_isMovementStarted = true;
        }
        v = (v + delta * m_currentPreset.spring) * m_currentPreset.friction;
        m_isMovementStarted = v.LengthSquared() > Nothing || delta.LengthSquared() > Nothing;
        ChangePosition(m_isMovementStarted ? m_LastRootPosition + v : Node.WorldPosition);
    }

    private void InitOnce()
    {
        if (m_isPlayed == PlayedStates.Unknown)
            Init();
    }

    private void Rest()
    {
        m_isPlayed = PlayedStates.Enabled;
        m_LastRootPosition = Node.WorldPosition;
        m_isMovementStarted = false;
        v = Vector3.Zero;
    }
}
