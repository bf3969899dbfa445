using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Check.Rules;

/// <summary>Every component, setting and reference of every template is there, and every clip moves something.</summary>
internal sealed class TemplatesRule : IRule
{
    public IEnumerable<string> Check()
    {
        List<string> faults = [];
        Log.Faults += faults.Add;
        try
        {
            foreach (string path in Resources.List<SceneObject>(""))
                if (Resources.Load<SceneObject>(path) is { } template)
                    foreach (Animator animator in template.GetAllInChildren<Animator>(includeInactive: true))
                        faults.AddRange(animator.FindFaults().Select(fault => $"resources/{path}.xml, {animator.Object.Path}: {fault}"));
                else
                    Resources.Load<DataAsset>(path);
        }
        finally
        {
            Log.Faults -= faults.Add;
        }
        return faults;
    }
}
