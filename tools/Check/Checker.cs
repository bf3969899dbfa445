using Quarrowfall.Check.Rules;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Check;

/// <summary>
/// Looks for everything that a file under "resources" or the code names and nobody has made, or that doesn't fit together.
/// A rule is a small class; a new one joins the list here.
/// </summary>
public static class Checker
{
    /// <summary>All mistakes, each with its file and line.</summary>
    public static IEnumerable<string> Run()
    {
        string data = Directory.CreateTempSubdirectory("quarrowfall-check-").FullName;
        try
        {
            using HeadlessHost host = new(data);

            // Read later, the texts' mistakes would be taken for those of the configuration that asks for the first text.
            Localization.Prepare();
            ResourceFiles files = new(FolderSource.FindBuiltIn());
            SourceNames code = new(Path.Combine(Path.GetDirectoryName(files.Folder)!, "src"));
            IRule[] rules =
            [
                new FileNamesRule(files.Names), new EmptyFilesRule(files), new ConfigurationsRule(files), new TemplatesRule(files), new SettingsRule(files), new NamedFilesRule(code, files), new SoundsRule(code, files),
                new TextTablesRule(files), new TermsRule(code, files), new TextLinesRule(files), new ConfigurationKeysRule(code, files), new ConfigurationNamesRule(files), new EnumNumbersRule(code),
                new LevelsRule(), new TownPlanRule(files), new TownObjectsRule(), new PricesRule(), new InhabitantsRule(), new StoryRule(files), new RoundsRule(files), new RequestsRule(files),
                new OffersRule(files), new UnusedRule(code, files),
            ];
            List<string> mistakes = [];
            foreach (IRule rule in rules)
                try
                {
                    mistakes.AddRange(rule.Check());
                }
                catch (InvalidDataException) when (mistakes.Count > 0)
                {
                    // It looks into a configuration that can't be read, and that is said already.
                }
                catch (Exception error)
                {
                    mistakes.Add($"{rule.GetType().Name} can't go on: {error}");
                }
            return [.. mistakes.Distinct()];
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }
}
