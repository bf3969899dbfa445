using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Check.Rules;

/// <summary>Every component, setting and reference of every template is there, and every clip moves something.</summary>
internal sealed class TemplatesRule(ResourceFiles files) : IRule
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
                        faults.AddRange(animator.FindFaults().Select(fault => $"{PlaceOfKeys(fault) ?? $"resources/{path}.xml, {animator.Object.Path}"}: {fault}"));
                else
                    Resources.Load<DataAsset>(path);
        }
        finally
        {
            Log.Faults -= faults.Add;
        }
        return WithoutEchoes(faults);
    }

    /// <summary>Wrong keys are a mistake of the clip, in whichever template it plays.</summary>
    private string? PlaceOfKeys(string fault) => files.Attributes["keys"].FirstOrDefault(keys => fault.Contains($"in \"{keys.Text}\":"))?.Place;

    /// <summary>Whoever lacks something only because its file can't be read makes no mistake himself.</summary>
    private static IEnumerable<string> WithoutEchoes(List<string> faults)
    {
        string[] unreadable = [.. faults.Select(static fault => fault.Split(" can't be read: ")).Where(static parts => parts.Length > 1).Select(static parts => Path.ChangeExtension(parts[0], null))];
        bool IsEcho(string line) => Array.Exists(unreadable, path => line.Contains($"\"{path}\"") && !line.StartsWith($"{path}.", StringComparison.Ordinal));

        return faults.Select(fault => string.Join('\n', fault.Split('\n').Where(line => !IsEcho(line)))).Where(static fault => fault != "");
    }
}
