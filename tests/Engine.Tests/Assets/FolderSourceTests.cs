/*
 * Checks that a folder source leaves out files whose names begin with "._".
 */
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Tests.Assets;

public class FolderSourceTests
{
    [Fact]
    public void WhatAMacPutsBesideEachFileOnAStickIsNoResource()
    {
        string folder = Directory.CreateTempSubdirectory("quarrowfall-test-").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "town"));
        foreach (string name in (ReadOnlySpan<string>)["bench.xml", "._bench.xml"])
            File.WriteAllText(Path.Combine(folder, "town", name), "");
        FolderSource source = new(folder);
        // The names are read after the folder is gone, so the source must have listed them when it
        // was made.
        Directory.Delete(folder, recursive: true);
        Assert.Equal(["town/bench.xml"], source.Files);
    }
}
