using System.Numerics;
using System.Text;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Templates;

namespace Quarrowfall.Engine.Tests.Templates;

public sealed class Probe : Component
{
    [Setting] public SceneObject? Title;
    [Setting] public Probe? Other;
    [Setting] public Vector2 Power;
    [Setting] public List<Step> Steps = [];
    [Setting] public Signal Pressed = new();
    [Setting] public DayOfWeek Day;
    public int Presses;

    public void OnPress(int times) => Presses += times;

    public class Step
    {
        public string Name = "";
        public float Length = 1;
        public Node? At;
    }

    public sealed class LongStep : Step
    {
        public int Repeats;
    }
}

public sealed class TemplateTests
{
    private readonly World world = new();

    private static SceneObject Read(string xml) => TemplateReader.ReadObject("windows/Test", Encoding.UTF8.GetBytes(xml))!;

    [Fact]
    public void ATemplateIsReadAndItsCopiesKeepToThemselves()
    {
        SceneObject template = Read("""
            <object size="200 100">
              <Probe title="#panel/title" other="#inner" power="1.5 -2" day="friday" pressed="OnPress(3)">
                <steps>
                  <item name="up" length="0.5" at="#inner" />
                  <LongStep repeats="4" />
                </steps>
              </Probe>
              <object name="panel" stretch="10 20 30 40"><object name="title" at="5 6" size="10 10" /></object>
              <object name="inner" active="false"><Probe other="#Test" /></object>
            </object>
            """);
        SceneObject copy = template.Clone();
        Probe probe = copy.Get<Probe>()!;
        probe.Steps[0].Name = "changed";
        probe.Pressed.Invoke();

        Assert.Equal("Test", copy.Name);
        Assert.Equal(3, probe.Presses);
        Assert.Equal(DayOfWeek.Friday, probe.Day);
        Assert.True(probe.Title == copy.Find("panel/title"));
        Assert.True(probe.Other!.Other == probe);
        Assert.True(probe.Steps[0].At == copy.Find("inner")!.Node);
        Assert.Equal(4, Assert.IsType<Probe.LongStep>(probe.Steps[1]).Repeats);
        Assert.Equal("up", template.Get<Probe>()!.Steps[0].Name);
        Assert.Equal(new Vector2(160, 40), copy.Find("panel")!.Node.Rect!.Size);
        Assert.Equal(-5f, copy.Find("panel/title")!.Node.WorldPosition.X);
        Assert.DoesNotContain(world.FindAll<Probe>(includeInactive: true), found => found == template.Get<Probe>());
    }

    [Fact]
    public void AnObjectWithoutAPlaceLiesOnItsAnchor()
    {
        SceneObject template = Read("""<object size="100 60" pivot="0.5 0"><object name="low" anchor="0.5 0" size="20 20" /><object name="middle" size="20 20" /></object>""");
        Assert.Equal((0, 30), (template.Find("low")!.Node.LocalPosition.Y, template.Find("middle")!.Node.LocalPosition.Y));
    }

    [Fact]
    public void EveryWrongNameIsToldWithItsLineAndAttribute()
    {
        TemplateException error = Assert.Throws<TemplateException>(() => Read("""
            <object colour="red">
              <Probe title="#nobody" power="1 x" day="someday" pressed="OnPressed" speed="1" />
              <Unknown />
              <include template="no/such" />
            </object>
            """));
        Assert.Equal(
            ["(1): object, colour", "(3): Unknown", "(4): include, template", "(2): Probe, title", "(2): Probe, power", "(2): Probe, day", "(2): Probe, pressed", "(2): Probe, speed"],
            error.Faults.Select(fault => string.Join(":", fault.Replace("windows/Test.xml", "").Split(':')[..2])));
    }

    [Fact]
    public void AnIncludedTemplateCanBeChangedInPlace()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "button.xml"), """<object size="50 20"><Probe power="1 1" /><object name="text"><Probe day="monday" /></object></object>""");
        FolderSource source = new(folder);
        Resources.AddSource(source);
        try
        {
            SceneObject window = Read("""
                <object><include template="button" name="ok" at="7 8"><Probe power="2 2" /><object name="text"><Probe day="sunday" /></object></include></object>
                """);
            SceneObject button = window.Find("ok")!;
            Assert.Equal(new Vector2(2, 2), button.Get<Probe>()!.Power);
            Assert.Equal(DayOfWeek.Sunday, button.Find("text")!.Get<Probe>()!.Day);
            Assert.Equal(new Vector2(50, 20), button.Node.Rect!.Size);
            Assert.Single(button.Components);
            Assert.Null(Resources.Load<SceneObject>("Button"));
        }
        finally
        {
            Resources.RemoveSource(source);
            Directory.Delete(folder, recursive: true);
        }
    }
}
