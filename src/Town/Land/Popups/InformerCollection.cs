namespace Quarrowfall.Town.Land.Popups;

/// <summary>Shows over the collector's house that something can be put together.</summary>
public sealed class InformerCollection : TouchPopup;
