namespace Quarrowfall.Check.Rules;

/// <summary>Every sprite, window and effect for which the code asks by its name has a file.</summary>
internal sealed class NamedFilesRule(SourceNames code, ResourceFiles files) : NamesRule
{
    public override IEnumerable<string> Check()
    {
        string[] folders = [.. Directory.GetDirectories(files.Folder).Select(static folder => Path.GetFileName(folder) + "/")];
        return
        [
            .. Missing(code.All().Where(name => folders.Any(folder => name.Text.StartsWith(folder, StringComparison.Ordinal)) && !name.Text.Contains(' ')), path => files.Exists(path) || files.Exists(path + "*"), "file"),
            .. Missing([.. code.GivenToMethod("EffectController.Show"), .. code.GivenTo("effect").Where(static name => !name.Text.Contains('/')), .. files.Attributes["m_pieces"]], name => files.Exists($"effects/particles/{name}"), "effect"),
            .. Missing([.. code.GivenToMethod("GetEffect"), .. code.GivenTo("effectName"), .. code.All().Where(static name => name.Text.Contains("Effect-"))],
                name => files.Exists($"effects/motions/{name}"), "effect"),
            .. Missing([.. code.GivenToMethod("GetWindowFSMLumoUI"), .. code.GivenToMethod("DialogAdapter.Show")],
                name => files.Exists($"Windows/LUI/{name}") || files.Exists($"Windows/LUI/Match3/{name}"), "window"),
        ];
    }
}
