using Quarrowfall.Player.Store;

namespace Quarrowfall.Check.Rules;

/// <summary>The shop has what offers sell.</summary>
internal sealed class OffersRule(ResourceFiles files) : NamesRule
{
    public override IEnumerable<string> Check()
    {
        IEnumerable<SourceNames.Name> offered = files.Entries["id"].Where(static id => id.Text != "" && id.Place.StartsWith("resources/configs/LinkNodes", StringComparison.Ordinal));
        return Missing(offered, static id => CoinsSettings.Instance.GetModelById(id) is not null, "product");
    }
}
