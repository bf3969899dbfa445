namespace Quarrowfall.Engine.Scenes;

/// <summary>Settings that stand in a template file of their own, without a scene object: a composite effect, a table of prizes.</summary>
public abstract class DataAsset : Entity
{
    public string Name { get; set; } = "";

    /// <summary>Runs once when a copy was made of the asset in the template.</summary>
    protected internal virtual void OnCreated()
    {
    }
}
