namespace Quarrowfall.Town.Land.Popups;

/// <summary>Over a building site whose time is up: a tap ends the work.</summary>
public sealed class InformerReady : TouchPopup;
