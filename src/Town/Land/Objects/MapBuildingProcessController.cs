using Quarrowfall.Town.Land.Objects.Behaviours;
using Quarrowfall.Town.Land.Prices;
using Quarrowfall.Town.Land.Roads;
using Quarrowfall.Town.Land.View;
using Quarrowfall.Town.Reports;
using Tutorials;

namespace Quarrowfall.Town.Land.Objects;

/// <summary>The purchase of something new: it begins in the shop and is paid when the thing stands in the town.</summary>
public sealed class MapBuildingProcessController(Map map)
{
    private const float FlightTime = 0.5f, MostOfView = 0.5f;

    /// <summary>Where it comes from when it was the player's already.</summary>
    private DecorationsInStore.StoreType? shelf;

    /// <summary>Notes that the player has had what he has won; null for what he buys.</summary>
    private Action? gift;

    /// <summary>Puts it into the player's hand, near what he looks at. In another's town he gets nothing.</summary>
    /// <param name="at">Where it is offered, if not anywhere in sight.</param>
    public MapObject? Start(string identifier, DecorationsInStore.StoreType? from = null, Cell? at = null)
    {
        map.LetGo();
        MapObject? template = MapObjectsController.FindObject(identifier);
        if (template == null || State.Current.IsAlien)
            return null;
        (shelf, gift) = (from, null);
        Cell place = at ?? map.MapCellsController.FindFreeSpaceAround(map.mapPanZoom.Position, template, isHeld: true);

        // Where nothing is free, the player makes room himself, and best where he looks.
        if (at is null && !map.MapCellsController.CanPutDown(place, template))
            place = Cell.At(map.mapPanZoom.Position);
        MapObject? made = map.MapObjectsController.AddObject(identifier, place, level: 1, isNew: true);
        if (made == null)
            return null;
        made.Popups.GetOrCreatePopup<BuildPopup>().Show(made);
        MapPanZoom view = map.mapPanZoom;
        view.ZoomToSee(made.PictureAt(place), Math.Min(view.Pinch, float.Lerp(view.pinchMin, view.pinchMax, MostOfView)), FlightTime, made.Popups.GetOrCreatePopup<BuildPopup>().Height);
        return made;
    }

    /// <summary>Puts something into the player's hand that he has won: he finds a place for it and pays nothing.</summary>
    /// <param name="taken">Notes that he has had it; saved together with the thing. It doesn't run when he changes his mind.</param>
    public void StartGift(string identifier, Action taken)
    {
        if (Start(identifier) != null)
            gift = taken;
    }

    /// <summary>The player agrees with the place. The money may have gone meanwhile: then he is led to more, and asked again.</summary>
    internal void Complete(MapObject bought, Action placed)
    {
        bool isOwned = gift is not null || shelf is not null;
        Currency price = isOwned ? new() : PriceOf(bought, bought.CurrentLevel);
        Purchase.Pay(isOwned ? null : bought.CurrentLevel.Cost, price, () =>
        {
            placed();
            gift?.Invoke();
            TownReports.DecorationPlaced(bought, shelf, price);
            if (shelf is { } from)
                State.Player.DecorationsInStore.RemoveFromStore(from, bought.identifier);
            bought.OnBought(Payback.Of(price) with { Shelf = shelf });
            if (bought.isDecoration)
                Tutorial.CompleteSomeTutorials(Tutorial.Type.DragObject);
            if (!bought.IsFlat)
                return;
            OfferNextPiece(bought);

            // The buttons over a road go on to its next piece, if there is one.
            if (map.IsPlacing)
                bought.Popups.HidePopup<BuildPopup>();
            bought.Popups.RemovePopup<BuildPopup>();
        });
    }

    /// <summary>Who builds a road has its next piece in the hand at once, as long as one is left in the stock or he can pay for it.</summary>
    private void OfferNextPiece(MapObject road)
    {
        if (road.Get<Road>()!.FindNext() is not { } next)
            return;
        Currency price = PriceOf(road, road.CurrentLevel);
        if (shelf is { } from && State.Player.DecorationsInStore.GetDecorations(from).ContainsKey(road.identifier))
            Start(road.identifier, from, next);
        else if (State.Player.GetMoney(price.Type) >= price.Cost)
            Start(road.identifier, at: next);
    }

    /// <summary>What a level of something costs, or has cost: the more of its kind the town has, the dearer it gets.</summary>
    public static Currency PriceOf(MapObject bought, MapObjectLevel level)
    {
        int others = bought.Map.MapObjectsController.GetBuildingCount(bought.identifier) - (bought.newCreated ? 0 : 1);
        return new() { Type = level.Cost.Currency.Type, Cost = level.Cost.GetCoinsCost(others) };
    }
}
