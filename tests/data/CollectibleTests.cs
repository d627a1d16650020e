/*
 * Checks that collectibles have pictures and that a child's stickers and toys come back after a
 * restart where their number is known.
 */
namespace Orlenta.Tests;

public class CollectibleTests
{
    readonly GameDriver game = GameDriver.AtHome();

    [Fact]
    public void Every_sticker_and_toy_has_its_picture()
    {
        foreach (var kind in (Collectible[])[Collectible.Sticker, Collectible.Toy])
            Assert.All(kind.Numbers, number => Assert.NotEqual(Vector2.Zero, kind.PictureOf(number).Size));
    }

    [Fact]
    public void A_record_with_an_unknown_number_is_passed_over()
    {
        foreach (var number in (int[])[5, 0, 114, 113, 5]) game.Child.AddSticker(new(number, "Slot-1"), default);
        foreach (var number in (int[])[46, 45, -1]) game.Child.AddToy(number);

        // After the restart sticker 113 is there but 0 and 114 are gone, and toy 45 is there but
        // 46 and -1 are gone.
        var child = game.Restart().Child;
        Assert.Equal([5, 113, 5], child.Stickers.Select(sticker => sticker.Number));
        Assert.Equal([45], child.Toys);
    }
}
