namespace Quarrowfall.Town.Land.Popups;

/// <summary>Shows over the player's house that today's bonus waits.</summary>
public sealed class InformerDaily : TouchPopup;
