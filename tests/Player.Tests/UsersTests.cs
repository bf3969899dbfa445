/*
 * Walks one list of users through registering, signing in and removal, where every step builds on
 * the slots filled before.
 */
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Player.Users;

namespace Quarrowfall.Player.Tests;

public sealed class UsersTests
{
    [Fact]
    public void EachHasASlotAndOneIsSignedIn()
    {
        using DataFolder folder = new();
        using HeadlessHost host = new(folder.Path);
        Assert.Empty(KavriUsers.GetAllUsers());
        Assert.False(KavriUsers.AuthorizeUserWithId("nobody"));

        string second = KavriUsers.RegisterUserInSlot(1);
        KavriUsers.RegisterUserWithId("anna");
        KavriUsers.RegisterUserWithId("ben");
        KavriUsers.RegisterUserWithId("anna");
        // Slot 1 was taken first, so anna gets the free slot 0 and ben slot 2. Registering anna
        // again adds nobody.
        Assert.Equal(["anna", second, "ben"], KavriUsers.GetAllUsers().Select(static user => user.UserId));
        Assert.Equal(second, KavriUsers.RegisterUserInSlot(1));

        Assert.True(KavriUsers.AuthorizeUserWithId("anna"));
        host.Run(5);
        Assert.True(KavriUsers.AuthorizeUserWithId("ben"));
        KavriUser anna = KavriUsers.GetAllUsers()[0];
        // Signing ben in signs anna out, five seconds after her own login.
        Assert.Equal(("ben", 5), (KavriUsers.GetCurrentUser()!.UserId, anna.LogoutTime - anna.LoginTime));

        // Whoever is removed isn't signed in any more either.
        Assert.True(KavriUsers.RemoveUserAtSlot(2));
        Assert.False(KavriUsers.RemoveUserAtSlot(2));
        Assert.Null(KavriUsers.GetCurrentUser());
    }
}
