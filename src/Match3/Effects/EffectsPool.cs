namespace Quarrowfall.Match3.Effects;

/// <summary>Keeps copies of templates that come and go all the time, so that a turn makes few new objects. It empties itself when the board goes off.</summary>
public sealed class EffectsPool : Component
{
    /// <summary>A template of which a turn needs many copies at once.</summary>
    public sealed class PoolElements
    {
        public SceneObject m_Prefab = null!;
        public int m_PoolCount;
    }

    [Setting] public List<PoolElements> m_PoolElements = [];

    private readonly Dictionary<SceneObject, Stack<SceneObject>> free = [];
    private readonly Dictionary<SceneObject, SceneObject> templates = [];

    /// <summary>Switched off, so that nothing runs on copies while they are made.</summary>
    private SceneObject shelf = null!;

    /// <summary>A copy, still switched off and anywhere.</summary>
    public SceneObject Take(SceneObject template)
    {
        Stack<SceneObject> copies = CopiesOf(template);
        while (copies.TryPop(out SceneObject? copy))
            if (copy != null)
            {
                copy.Node.LocalScale = template.Node.LocalScale;
                return copy;
            }
        return Make(template);
    }

    /// <summary>Takes a copy back; one that went with the object it was on is no trouble.</summary>
    public void GiveBack(SceneObject copy)
    {
        if (copy == null || !templates.TryGetValue(copy, out SceneObject? template) || !copy.IsActive)
            return;
        copy.SetActive(false);
        copy.Node.SetParent(shelf.Node, keepWorldPlace: false);
        CopiesOf(template).Push(copy);
    }

    public void TakeAllBack()
    {
        foreach (SceneObject copy in templates.Keys.ToArray())
            GiveBack(copy);
    }

    /// <summary>Makes copies of a template that will be needed soon.</summary>
    public void Prepare(SceneObject template, int count)
    {
        while (CopiesOf(template).Count < count)
            CopiesOf(template).Push(Make(template));
    }

    /// <summary>Reads all effects and super elements and makes some copies, so that none of it has to happen in the middle of a turn.</summary>
    protected override void OnEnabled()
    {
        foreach (string effect in (IEnumerable<string>)[.. Resources.List<BaseEffect>("effects/motions/"), .. Resources.List<BaseEffect>("effects/low/")])
            Resources.Load<BaseEffect>(effect);
        foreach (string element in Resources.List<SceneObject>("board/elements/Super_"))
            Resources.Load<SceneObject>(element);
        foreach (PoolElements element in m_PoolElements)
            Prepare(element.m_Prefab, element.m_PoolCount);
    }

    protected override void OnDisabled()
    {
        foreach (SceneObject copy in templates.Keys)
            copy.Destroy();
        templates.Clear();
        free.Clear();
    }

    private Stack<SceneObject> CopiesOf(SceneObject template)
    {
        if (!free.TryGetValue(template, out Stack<SceneObject>? copies))
            free[template] = copies = [];
        return copies;
    }

    private SceneObject Make(SceneObject template)
    {
        if (shelf == null)
        {
            shelf = new("free copies", Node);
            shelf.SetActive(false);
        }
        SceneObject copy = template.Clone(shelf.Node);
        copy.SetActive(false);
        templates[copy] = template;
        return copy;
    }
}
