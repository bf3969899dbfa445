using System.Text.Json;

namespace Quarrowfall.Player.Users;

/// <summary>Somebody who has signed in on this device. Times are seconds since 1970; 0 for never.</summary>
public sealed record KavriUser(string UserId, long Slot, long RegisterTime, long LoginTime = 0, long LogoutTime = 0);

/// <summary>
/// The publisher's list of who plays on this device, each in a slot of his own. The game itself has one player and asks for none of it;
/// developers reach it by the console.
/// </summary>
public static class KavriUsers
{
    private const string ListKey = "users", CurrentKey = "current_user";

    private static long Now => (long)GameClock.Current.RealTime;

    /// <summary>In the order of their slots; empty when there are none.</summary>
    public static IReadOnlyList<KavriUser> GetAllUsers()
    {
        try
        {
            return Preferences.GetText(ListKey) is { Length: > 0 } saved ? JsonSerializer.Deserialize<KavriUser[]>(saved) ?? [] : [];
        }
        catch (JsonException error)
        {
            Log.Warning($"The list of users can't be read: {error.Message}");
            return [];
        }
    }

    public static KavriUser? GetCurrentUser() => Find(Preferences.GetText(CurrentKey));

    /// <summary>Gives him the first slot that is free. Whoever is known keeps his.</summary>
    public static string RegisterUserWithId(string userId) => Register(userId, FirstFreeSlot());

    /// <summary>Makes up a user for a slot; whoever has it keeps it. Answers his id.</summary>
    public static string RegisterUserInSlot(long slot) => GetAllUsers().FirstOrDefault(user => user.Slot == slot)?.UserId ?? Register(Guid.NewGuid().ToString("n"), slot);

    /// <summary>Signs him in, and out whoever was; false for somebody unknown.</summary>
    public static bool AuthorizeUserWithId(string userId)
    {
        if (Find(userId) is null)
            return false;
        LogoutCurrentUser();
        Change(userId, static user => user with { LoginTime = Now });
        Preferences.Set(CurrentKey, userId);
        return true;
    }

    public static bool LogoutCurrentUser()
    {
        if (GetCurrentUser() is not { } current)
            return false;
        Change(current.UserId, static user => user with { LogoutTime = Now });
        Preferences.Delete(CurrentKey);
        return true;
    }

    public static bool RemoveUserAtSlot(long slot)
    {
        KavriUser[] others = [.. GetAllUsers().Where(user => user.Slot != slot)];
        bool isRemoved = others.Length < GetAllUsers().Count;
        Save(others);
        return isRemoved;
    }

    public static void RemoveAllUsers() => Save([]);

    private static string Register(string userId, long slot)
    {
        if (Find(userId) is null)
            Save([.. GetAllUsers(), new(userId, slot, Now)]);
        return userId;
    }

    private static long FirstFreeSlot()
    {
        long slot = 0;
        while (GetAllUsers().Any(user => user.Slot == slot))
            slot++;
        return slot;
    }

    private static KavriUser? Find(string userId) => GetAllUsers().FirstOrDefault(user => user.UserId == userId);

    private static void Change(string userId, Func<KavriUser, KavriUser> change) => Save(GetAllUsers().Select(user => user.UserId == userId ? change(user) : user));

    private static void Save(IEnumerable<KavriUser> users) => Preferences.Set(ListKey, JsonSerializer.Serialize(users.OrderBy(static user => user.Slot)));
}
