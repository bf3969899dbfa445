using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;
using Game;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Kit.Storage;
using Quests;

namespace Quarrowfall.Check.Rules;

/// <summary>Every configuration can be read, and holds nothing that the game would refuse.</summary>
internal sealed partial class ConfigurationsRule(ResourceFiles files) : IRule
{
    [GeneratedRegex(@"LineNumber: (\d+)")]
    private static partial Regex Line { get; }

    /// <summary>What the fault speaks of.</summary>
    [GeneratedRegex("\"([^\"]+)\"")]
    private static partial Regex Quoted { get; }

    public IEnumerable<string> Check()
    {
        foreach (Type type in (Type[])[.. typeof(BaseGameConfig).Assembly.GetTypes(), .. typeof(GameQuestsConfig).Assembly.GetTypes()])
            if (type.IsSubclassOf(typeof(BaseGameConfig)) && !type.IsAbstract)
            {
                BaseGameConfig config = (BaseGameConfig)Activator.CreateInstance(type)!;
                foreach (string fault in FaultsOf($"configs/{config.Name}.json", config.LoadInGame))
                    yield return fault;
            }
        foreach (string file in files.Find("configs/LinkNodes*.json"))
            foreach (string fault in FaultsOf(file, () => ConfigReader.Read<IReadOnlyList<Table>>(File.ReadAllText(Path.Combine(files.Folder, file)))))
                yield return fault;
    }

    private List<string> FaultsOf(string file, Action read)
    {
        List<string> faults = [];
        Log.Faults += faults.Add;
        ConfigReader.IsStrict = true;
        try
        {
            read();
        }
        catch (Exception error) when (faults.Count == 0 && error is InvalidDataException or JsonException)
        {
            faults.Add(error.Message);
        }
        catch (InvalidDataException)
        {
            // The log has the reason.
        }
        finally
        {
            Log.Faults -= faults.Add;
            ConfigReader.IsStrict = false;
        }
        return [.. faults.Select(fault => Place(file, fault.Split('\n')[0]))];
    }

    private string Place(string file, string fault)
    {
        string place = Line.Match(fault) is { Success: true } line ? $"resources/{file}({int.Parse(line.Groups[1].Value, CultureInfo.InvariantCulture) + 1})"
            : files.PlaceOf(file, Quoted.Match(fault).Groups[1].Value);
        return $"{place}: {fault}";
    }
}
