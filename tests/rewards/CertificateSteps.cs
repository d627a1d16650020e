namespace Orlenta.Tests;

static class CertificateSteps
{
    public const string Zoom = "CertificateZoomPopup", Collection = "StickerScreen";

    public static GameDriver HomeWith(int[] earned, WorldSetup? setup = null, string name = "")
    {
        var game = GameDriver.AtHome(setup, ("IsKeyboardHelpShown", 1));
        foreach (var id in earned) game.Child.UpdateCertificate(id, 30, isEarned: true);
        CertificatesManager.ChildName = name;
        return game;
    }

    public static CertificateRecord Record(this GameDriver game, int id) => game.Child.Certificates[id - 1];

    /// <summary>Waits for the input gate, presses, and lets the button act.</summary>
    public static void Use(this GameDriver game, string path)
    {
        game.WaitForGate();
        game.Press(path);
        game.Wait(0.6);
    }

    public static void OpenTab(this GameDriver game, string tab)
    {
        if (game.TopScreen != Collection) game.Use("Btn_GiftCollection");
        game.Use($"Cabinet/{tab}");
        game.Wait(0.8);
    }

    /// <summary>Presses keys, slowly enough for every one to count, and names what has the focus then.</summary>
    public static string Keys(this GameDriver game, params Key[] keys)
    {
        foreach (var key in keys)
        {
            game.WaitForGate();
            game.Press(key);
            game.Wait(1);
        }
        return game.World.Interface.Focus.Selected?.Object.Name ?? "";
    }

    /// <summary>Which of a tile's signs and buttons show.</summary>
    public static string StateOf(this GameDriver game, int id)
    {
        string[] parts = ["Lock_Icon", "Btn_Download", "Icon_Downloding", "btn_Zoom_icon", "Bn_Share", "Bn_Print"];
        return string.Join(' ', game[$"Certificate_{id}"].Tree().Select(part => part.Name).Intersect(parts));
    }
}
