using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Scenes;

public sealed class SceneLoaderTests : IDisposable
{
    private readonly World world = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("quarrowfall-test-");
    private readonly FolderSource scenes;
    private readonly List<string> loaded = [];

    public SceneLoaderTests()
    {
        folder.CreateSubdirectory("scenes");
        File.WriteAllText(Path.Combine(folder.FullName, "part.xml"), """<object name="part" />""");
        File.WriteAllText(Path.Combine(folder.FullName, "scenes", "first.xml"), """<object><object name="one" /></object>""");
        File.WriteAllText(Path.Combine(folder.FullName, "scenes", "second.xml"), """
            <object><object name="two"><include template="part" /></object><include template="part" name="three" /></object>
            """);
        Resources.AddSource(scenes = new(folder.FullName));
        SceneLoader.Loaded += loaded.Add;
    }

    public void Dispose()
    {
        SceneLoader.Loaded -= loaded.Add;
        Resources.RemoveSource(scenes);
        folder.Delete(recursive: true);
    }

    private string Roots => string.Join(' ', world.RootNodes.Select(root => root.Object.Name));

    [Fact]
    public void AnotherSceneTakesThePlaceOfAllThatDoesntSurvive()
    {
        new SceneObject("kept") { SurvivesSceneLoads = true };
        Assert.True(SceneLoader.Load("first"));
        Assert.Equal("kept one", Roots);
        Assert.False(SceneLoader.Load("none"));
        Assert.Equal("kept one", Roots);
        Assert.True(SceneLoader.Load("second"));
        Assert.Equal("kept two three", Roots);
        Assert.Equal(["first", "second"], loaded);
    }

    [Fact]
    public void ASceneInTheBackgroundWaitsUntilItMayBegin()
    {
        SceneLoader.Load("first");
        SceneLoading loading = SceneLoader.LoadInBackground("second", activates: false);
        List<float> seen = [];
        for (int frame = 0; frame < 10; frame++)
        {
            world.Step(0.02);
            seen.Add(loading.Progress);
        }
        Assert.Equal([0.3f, 0.6f, 0.9f], seen.Distinct().Select(progress => MathF.Round(progress, 3)));
        Assert.Equal(("one", false), (Roots, loading.IsDone));

        loading.MayActivate = true;
        world.Step(0.02);
        Assert.Equal(("two three", true, 1f), (Roots, loading.IsDone, loading.Progress));
    }

    [Fact]
    public void ASceneThatIsntThereEndsItsLoadingAndChangesNothing()
    {
        SceneLoader.Load("first");
        SceneLoading loading = SceneLoader.LoadInBackground("none");
        world.Step(0.02);
        world.Step(0.02);
        Assert.Equal((true, true, "one"), (loading.IsDone, loading.HasFailed, Roots));
    }
}
