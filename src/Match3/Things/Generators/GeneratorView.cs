namespace MatchGame;

/// <summary>A cell that drops new elements into itself; they come from under its mask.</summary>
public sealed class GeneratorView : Component
{
    /// <summary>Hides what is still above the cell.</summary>
    [Setting] public SceneObject m_maskRootObject = null!;

    private GeneratorModel m_model = null!;

    /// <summary>Drops tried in the running fall.</summary>
    private int _generateStep;

    public CellView Cell { get; private set; } = null!;

    public void Init(GeneratorModel model, CellView cell)
    {
        if (cell.CellModel.IsHole())
            throw new InvalidOperationException($"Generator can't be create in hole cell {cell.Name}");
        m_model = model;
        Cell = cell;
    }

    /// <summary>A new fall begins.</summary>
    public void Regenerate()
    {
        _generateStep = 0;
        foreach (GeneratorSlotSettingsElement element in m_model.CurrentSettings?.m_DropElements ?? [])
            element.InitPeriod();
    }

    /// <summary>Drops an element, when the cell is free and one may come.</summary>
    public bool GenerateOneElement(int turn, GeneratorLimits limits)
    {
        if (!Cell.IsCellEmpty || !GameControllerBase.TransporterController.IsCellWithLilyOrWithoutTransporter(Cell))
            return false;
        m_model.UpdateSettings(turn);
        if (m_model.CurrentSettings is not { } settings || !settings.CanGenerate())
            return false;
        if (settings.GetWeightedRandomObjectType(++_generateStep, limits) is not { } drop)
            return false;
        Vector3 place = Cell.Node.LocalPosition;
        GameElementBaseView? view = GameControllerBase.GameObjectsFactory.CreateGameElement(drop.ToElement() with
        {
            m_Row = Cell.CellModel.m_row,
            m_Column = Cell.CellModel.m_column,
            m_pos = new(place.X, place.Y + GameConfig.m_CellSpaceY),
        });
        if (view == null)
            return false;
        limits.Count(drop);
        Cell.ElementView = view;
        DevourElementByContainer(view, drop.ContainerDescription);
        CreateGenerateTask(Cell.ElementView);
        return true;
    }

    /// <summary>What comes in ice stays where the ice lands, until somebody breaks it. Secrets boxes are elements of their own.</summary>
    private void DevourElementByContainer(GameElementBaseView element, GeneratorContainerElementDescription? container)
    {
        if (container is not { ContainerType: ElementType.Ice })
            return;
        GameElementIceView ice = GameControllerBase.GameObjectsFactory.CreateIce(new()
        {
            m_row = Cell.CellModel.m_row,
            m_column = Cell.CellModel.m_column,
            m_Level = IceModel.IceLevels.Level1,
        });
        ice.Node.WorldPosition = element.Node.WorldPosition;
        ice.ControlObject(Cell);
    }

    private void CreateGenerateTask(GameElementBaseView view)
    {
        Node layer = view.Node.Parent!;
        Vector2[] line = [new(0, GameConfig.m_CellSpaceY), Vector2.Zero];
        GameControllerBase.TaskManager.AddTask(new MoveObjectByLineTask(view.Object, line, () =>
        {
            view.SwitchMovePreset("generator");
            view.Node.SetParent(m_maskRootObject.Node);
        }, () =>
        {
            view.Node.SetParent(layer);
            view.SwitchMovePreset("default");
        }));
    }
}
