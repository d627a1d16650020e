/*
 * Shared steps for the tests of certificates and collection: HomeWith starts a game with chosen
 * certificates earned, OpenTab walks to a tab, and Record and StateOf read back what was stored
 * and what a tile shows.
 */
namespace Orlenta.Tests;

static class CertificateSteps
{
    public const string Zoom = "CertificateZoomPopup", Collection = "StickerScreen";

    /// <summary>
    /// The certificates are added after the start because they belong to the running game's child.
    /// An empty name, the default, makes a tile's buttons open the full size.
    /// </summary>
    public static GameDriver HomeWith(int[] earned, WorldSetup? setup = null, string name = "")
    {
        var game = GameDriver.AtHome(setup, ("IsKeyboardHelpShown", 1));
        foreach (var id in earned) game.Child.UpdateCertificate(id, 30, isEarned: true);
        CertificatesManager.ChildName = name;
        return game;
    }

    /// <summary>
    /// Ids start at 1 and the records lie in id order, so certificate 7 is at index 6.
    /// </summary>
    public static CertificateRecord Record(this GameDriver game, int id) => game.Child.Certificates[id - 1];

    /// <summary>
    /// Works from home and from within the collection; the gift button is used only if the
    /// collection is not already on top.
    /// </summary>
    public static void OpenTab(this GameDriver game, string tab)
    {
        if (game.TopScreen != Collection) game.Use("Btn_GiftCollection");
        game.Use($"Cabinet/{tab}");
        game.Wait(0.8);
    }

    /// <summary>Which of a tile's signs and buttons show.</summary>
    public static string StateOf(this GameDriver game, int id)
    {
        // Names come out in the order of the tile's tree, not of this array, and each one once. A
        // finished tile gives "btn_Zoom_icon Bn_Share Bn_Print".
        string[] parts = ["Lock_Icon", "Btn_Download", "Icon_Downloding", "btn_Zoom_icon", "Bn_Share", "Bn_Print"];
        return string.Join(' ', game[$"Certificate_{id}"].Tree().Select(part => part.Name).Intersect(parts));
    }
}
