using Quarrowfall.Kit.Storage;
using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Tests.Town;

public sealed class SavedThingTests
{
    /// <summary>The records of earlier versions, with everything that they can hold.</summary>
    [Fact]
    public void ThingsAreSavedAsTheyWereRead()
    {
        Table[] records =
        [
            new() { ["identifier"] = "b_cottage", ["x"] = 45, ["y"] = 57 },
            new() { ["identifier"] = "d_bench", ["x"] = 46, ["y"] = 58, ["instance"] = 3, ["level"] = 0, ["currentSprite"] = 1 },
            new() { ["identifier"] = "b_cottage", ["x"] = 45, ["y"] = 57, ["level"] = 2, ["upgrading"] = true, ["upgradeStartTime"] = 12.5, ["upgradeEndTime"] = 312.5 },
            new() { ["identifier"] = "d_well", ["x"] = 1, ["y"] = 2, ["upgrading"] = true, ["upgradeStartTime"] = 1.0, ["upgradeEndTime"] = 2.0, ["paid"] = 90, ["paidType"] = 1, ["paidFrom"] = 0 },
            new() { ["identifier"] = "stone1", ["x"] = 3, ["y"] = 4, ["destroying"] = true, ["destroyStartTime"] = 7.0, ["destroyEndTime"] = 27.0 },
        ];
        Assert.All(records, static record => Assert.Equal(record, SavedThing.From(record)!.ToTable()));
        Assert.Null(SavedThing.From("no thing"));
    }
}
