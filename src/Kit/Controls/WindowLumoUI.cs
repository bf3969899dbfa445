/*
 * Makes list rows for derived windows by cloning a template: both CreateItem overloads first go
 * through RequireFields, which throws when ItemTemplate or ScrollContent is null.
 */
namespace Quarrowfall.Kit.Controls;

/// <summary>A window with a scrolling list, whose rows are copies of a template.</summary>
public abstract class WindowLumoUI : Component
{
    [Setting] protected SceneObject? ItemTemplate;
    [Setting] protected SceneObject? StockItemTemplate;
    [Setting] protected SceneObject? ScrollContent;

    public SceneObject CreateItem()
    {
        (SceneObject item, SceneObject content) = RequireFields();
        return item.Clone(content.Node);
    }

    /// <summary>
    /// The row goes under the given parent, yet ItemTemplate and ScrollContent must both be set,
    /// even for a stock row.
    /// </summary>
    public SceneObject CreateItem(Node parent, bool isStock)
    {
        (SceneObject item, _) = RequireFields();
        return (isStock ? StockItemTemplate! : item).Clone(parent);
    }

    private (SceneObject Item, SceneObject Content) RequireFields() => ItemTemplate != null && ScrollContent != null
        ? (ItemTemplate, ScrollContent)
        : throw new InvalidOperationException("Одно из полей - элемента или родительского объект равно null. " + Object.Path);
}
