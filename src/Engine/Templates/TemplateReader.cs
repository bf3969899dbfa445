/*
 * Builds an object tree or a data asset from XML in two phases. Fill walks the elements, makes and
 * places objects, attaches components and queues them in unset; Finish then runs Set over the
 * queue, when the objects that a "#" reference may name exist. An include clones another template
 * and lays its own element over the copy. Malformed values and unknown names are gathered in
 * faults and thrown together at the end, so one reading reports many of them.
 */
using System.Collections;
using System.Xml;
using System.Xml.Linq;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Templates;

/// <summary>
/// Reads a window, town object, scene or data asset from its XML. First all objects and components are made, then their settings are read,
/// so that any can refer to any other.
/// </summary>
internal sealed class TemplateReader
{
    /// <summary>
    /// What Place accepts on an object. "template" is read by Include, but stands here because an
    /// include element passes through Place as well.
    /// </summary>
    private static readonly string[] PlaceAttributes =
        ["name", "tag", "layer", "active", "at", "turn", "scale", "size", "anchor", "pivot", "stretch", "plain", "template"];

    private readonly string file;
    private readonly List<string> faults = [];
    /// <summary>
    /// Waiting for Finish, in the order of making. Self is the object that holds the component and
    /// the start for its "#" references; a data asset has none.
    /// </summary>
    private readonly List<(object Target, SceneObject? Self, XElement Element)> unset = [];
    /// <summary>
    /// Stays null while a data asset is read.
    /// </summary>
    private SceneObject? root;

    private TemplateReader(string path) => file = path + ".xml";

    /// <summary>Reads an object; throws a <see cref="TemplateException"/> with all that is wrong.</summary>
    public static SceneObject? ReadObject(string path, byte[] data)
    {
        TemplateReader reader = new(path);
        XElement element = Parse(data);
        if (element.Name.LocalName != "object")
            return null;
        // "windows/shop" gives the name "shop", which a name attribute on the element can still
        // replace.
        SceneObject made = reader.root = new(path[(path.LastIndexOf('/') + 1)..], world: null);
        // Registered before it is filled. Include compares what it loads with root and so refuses
        // a template that includes itself.
        Resources.Keep(typeof(SceneObject), path, made);
        reader.Fill(made, element, isIncluded: false);
        reader.Finish();
        return made;
    }

    public static DataAsset? ReadAsset(string path, byte[] data)
    {
        TemplateReader reader = new(path);
        XElement element = Parse(data);
        if (element.Name.LocalName == "object")
            return null;
        if (TemplateTypes.Find(element.Name.LocalName, typeof(DataAsset)) is not { } type)
            throw new TemplateException([reader.At(element, $"there is no data asset class {element.Name.LocalName}")]);
        DataAsset made = (DataAsset)Activator.CreateInstance(type)!;
        made.Name = path[(path.LastIndexOf('/') + 1)..];
        Resources.Keep(typeof(DataAsset), path, made);
        // Without self and root a "#" reference finds no object, so in a data asset it ends as a
        // fault.
        reader.unset.Add((made, null, element));
        reader.Finish();
        return made;
    }

    private static XElement Parse(byte[] data)
    {
        using MemoryStream stream = new(data);
        using XmlReader xml = XmlReader.Create(stream, new() { DtdProcessing = DtdProcessing.Prohibit });
        return XDocument.Load(xml, LoadOptions.SetLineInfo).Root!;
    }

    private void Finish()
    {
        foreach ((object target, SceneObject? self, XElement element) in unset)
            Set(target, element, self);
        if (faults.Count > 0)
            throw new TemplateException(faults);
    }

    /// <summary>Gives an object what stands in its element. In an included template, children and components of the same name are changed instead of added.</summary>
    private void Fill(SceneObject target, XElement element, bool isIncluded)
    {
        // A malformed value ends the placing of this object with one fault, but its children are
        // still read.
        Try(element, () => Place(target, element));
        foreach (XElement child in element.Elements())
        {
            string name = child.Name.LocalName;
            if (name == "object")
            {
                // Only a child that the included template already had is filled as included. A new
                // one starts empty, so its components are added and not looked up.
                SceneObject? known = isIncluded ? target.Find((string?)child.Attribute("name") ?? "") : null;
                Fill(known ?? NewChild(target), child, known is not null);
            }
            else if (name == "include")
            {
                Include(target, child);
            }
            else if (TemplateTypes.Find(name, typeof(Component)) is { } type)
            {
                // In an included copy that already has an Image, an image element changes that
                // one; otherwise a new one is attached.
                Component? component = isIncluded ? target.Get(type) : null;
                if (component is null)
                    target.AttachNew(component = (Component)Activator.CreateInstance(type)!);
                unset.Add((component, target, child));
            }
            else
            {
                faults.Add(At(child, "there is no such component, or several share the name"));
            }
        }
    }

    private static SceneObject NewChild(SceneObject parent)
    {
        SceneObject made = new("object", world: null);
        // Attached before it is filled, since Place looks at the parent's rectangle.
        made.Node.AttachNew(parent.Node);
        return made;
    }

    private void Include(SceneObject parent, XElement element)
    {
        string path = (string?)element.Attribute("template") ?? "";
        if (Resources.Load<SceneObject>(path) is not { } template || ReferenceEquals(template, root))
        {
            faults.Add(At(element, $"there is no template \"{path}\" to include", "template"));
            return;
        }
        // The copy brings the template's children and components with it, and the include element
        // then changes or extends them.
        SceneObject copy = template.Clone(parent.Node);
        Fill(copy, element, isIncluded: true);
    }

    private void Place(SceneObject target, XElement element)
    {
        Node node = target.Node;
        string? Text(string name) => (string?)element.Attribute(name);

        foreach (XAttribute attribute in element.Attributes())
            if (!PlaceAttributes.Contains(attribute.Name.LocalName))
                faults.Add(At(element, "objects have no such attribute", attribute.Name.LocalName));

        // Missing attributes keep the present value, so an included copy retains the template's
        // name and tag.
        target.Name = Text("name") ?? target.Name;
        target.Tag = Text("tag") ?? target.Tag;
        if (Text("layer") is { } layer)
            target.Layer = (int)ValueReader.Read(layer, typeof(int), null, null)!;
        if (Text("active") is { } active)
            target.IsActive = (bool)ValueReader.Read(active, typeof(bool), null, null)!;

        // An object gets a rectangle if its parent has one or if it carries one of the four
        // attributes itself; plain="true" prevents both.
        bool isPlain = Text("plain") == "true";
        if (!isPlain && (node.Parent is { Rect: not null } || new[] { "size", "anchor", "pivot", "stretch" }.Any(name => Text(name) != null)))
        {
            bool isNew = node.Rect is null;
            UiRect rectangle = node.UseRect();

            // Without a place of its own it stands on its anchors, wherever the parent's middle is.
            if (isNew)
                rectangle.AnchoredPosition = Vector2.Zero;
            PlaceRect(rectangle, Text);
        }

        // Comes after PlaceRect, so that it has the last word on the position. With a rectangle,
        // "10 20 5" gives the anchored position (10, 20) and the depth 5; without one it is the
        // local position.
        if (Text("at") is { } at)
        {
            Vector3 place = ValueReader.ReadVector3(at);
            if (node.Rect is { } rect)
            {
                node.LocalPosition = new(0, 0, place.Z);
                rect.AnchoredPosition = new(place.X, place.Y);
            }
            else
            {
                node.LocalPosition = place;
            }
        }
        // "90" turns about z only, as (0, 0, 90), and three numbers give all angles. Two pass the
        // first check but fail the second, which wants exactly one.
        if (Text("turn") is { } turn)
            node.LocalRotation = ValueReader.Numbers(turn, 1, 3) is { Length: 3 } angles ? new(angles[0], angles[1], angles[2]) : new(0, 0, ValueReader.Numbers(turn, 1, 1)[0]);
        // "2" scales all axes, "2 3" gives (2, 3, 1).
        if (Text("scale") is { } scale)
            node.LocalScale = ValueReader.Numbers(scale, 1, 3) switch
            {
                [var all] => new(all),
                [var x, var y] => new(x, y, 1),
                var three => new(three[0], three[1], three[2]),
            };
    }

    private static void PlaceRect(UiRect rect, Func<string, string?> text)
    {
        if (text("anchor") is { } anchor)
        {
            // Two numbers put both anchors on one point: "0.5 1" makes AnchorMin and AnchorMax
            // (0.5, 1).
            float[] numbers = ValueReader.Numbers(anchor, 2, 4);
            rect.AnchorMin = new(numbers[0], numbers[1]);
            rect.AnchorMax = numbers.Length == 4 ? new(numbers[2], numbers[3]) : rect.AnchorMin;
        }
        if (text("pivot") is { } pivot)
            rect.Pivot = (Vector2)ValueReader.Read(pivot, typeof(Vector2), null, null)!;
        if (text("stretch") is { } stretch)
        {
            // Margins count inwards from the edges, so the last two are negated: "10 20 30 40"
            // gives OffsetMin (10, 20) and OffsetMax (-30, -40). "true" means no margins.
            float[] margins = stretch == "true" ? [0, 0, 0, 0] : ValueReader.Numbers(stretch, 4, 4);
            rect.Stretch();
            rect.OffsetMin = new(margins[0], margins[1]);
            rect.OffsetMax = -new Vector2(margins[2], margins[3]);
        }
        if (text("size") is { } size)
            rect.SizeDelta = (Vector2)ValueReader.Read(size, typeof(Vector2), null, null)!;
    }

    /// <summary>Reads attributes and child elements into the members of a component, data asset or record.</summary>
    private void Set(object target, XElement element, SceneObject? self)
    {
        // Serves queued components and assets as well as the nested records that ReadElement
        // makes.
        ComponentType type = ComponentType.Of(target.GetType());
        foreach (XAttribute attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            if (type.Find(name) is { } setting)
                Try(element, () => setting.Set(target, ValueReader.Read(attribute.Value, setting.Type, self, root)), name);
            else
                faults.Add(At(element, $"{target.GetType().Name} has no such setting", name));
        }
        foreach (XElement child in element.Elements())
        {
            // An exact name replaces the whole value; the name plus "s" adds to the list that is
            // there, so in an include the item joins those cloned from the template. Arrays and
            // lists that are null don't match and are reported as unknown.
            if (type.Find(child.Name.LocalName) is { } setting)
                Try(child, () => setting.Set(target, ReadElement(child, setting.Type, self)));
            else if (type.Find(child.Name.LocalName + "s") is { } list && list.Get(target) is IList { IsFixedSize: false } items)
                // A list's items may also stand without the list around them: <state/> in States.
                Try(child, () => items.Add(ReadElement(child, ValueReader.ElementOf(list.Type)!, self)));
            else
                faults.Add(At(child, $"{target.GetType().Name} has no such setting"));
        }
    }

    private object? ReadElement(XElement element, Type type, SceneObject? self)
    {
        if (ValueReader.ElementOf(type) is { } itemType)
            return ValueReader.MakeList(type, element.Elements().Select(item => ReadElement(item, itemType, self)).ToList());
        // value="5" is short for the whole value, unless the type has a setting called Value,
        // which then receives it as an ordinary attribute.
        if ((string?)element.Attribute("value") is { } value && ComponentType.Of(type).Find("value") is null)
            return ValueReader.Read(value, type, self, root);

        // An item may name a class of its own where the list holds several kinds.
        Type made = char.IsUpper(element.Name.LocalName[0]) ? TemplateTypes.Find(element.Name.LocalName, type) ?? type : type;
        // Happens when the wanted type is abstract or an interface and the element names no
        // fitting class.
        if (made.IsAbstract)
            throw new FormatException($"\"{element.Name.LocalName}\" is no kind of {type.Name}");
        // A struct stays boxed while Set fills it by reflection, so the returned object holds the
        // changes.
        object record = Activator.CreateInstance(made)!;
        Set(record, element, self);
        return record;
    }

    /// <summary>
    /// Turns only a FormatException into a fault; any other exception ends the reading.
    /// </summary>
    private void Try(XElement element, Action read, string? attribute = null)
    {
        try
        {
            read();
        }
        catch (FormatException error)
        {
            faults.Add(At(element, error.Message, attribute));
        }
    }

    /// <summary>
    /// Gives, for example: windows/shop.xml(12): include, template: there is no template "x" to
    /// include.
    /// </summary>
    private string At(XElement element, string problem, string? attribute = null) =>
        $"{file}({((IXmlLineInfo)element).LineNumber}): {element.Name.LocalName}{(attribute == null ? "" : $", {attribute}")}: {problem}";
}
