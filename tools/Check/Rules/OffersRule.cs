using Quarrowfall.Player.Store;

namespace Quarrowfall.Check.Rules;

/// <summary>The shop has what offers sell.</summary>
internal sealed class OffersRule(ResourceFiles files) : NamesRule
{
    public override IEnumerable<string> Check() =>
        Missing(files.Entries["id"].Where(static id => id.Text != "" && id.Place.StartsWith("resources/configs/LinkNodes", StringComparison.Ordinal)), static id => CoinsSettings.Instance.GetModelById(id) is not null, "product");
}
