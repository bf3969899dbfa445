using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Town.Tests.ResourceFiles;

public class TemplateFilesTests
{
    /// <summary>Designers hear here, with file and line, what they have misspelt.</summary>
    [Fact]
    public void EveryNameInEveryTemplateIsThere()
    {
        Resources.AddBuiltIn();
        List<string> faults = [];
        Log.Faults += faults.Add;
        try
        {
            foreach (string path in Resources.List<SceneObject>(""))
                if (Resources.Load<SceneObject>(path) is { } template)
                    foreach (Animator animator in template.GetAllInChildren<Animator>(includeInactive: true))
                        faults.AddRange(animator.FindFaults().Select(fault => $"{path}, {animator.Object.Path}: {fault}"));
                else
                    Resources.Load<DataAsset>(path);
        }
        finally
        {
            Log.Faults -= faults.Add;
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
