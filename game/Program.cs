namespace Orlenta;

public static class Program
{
    public static int Main(string[] arguments)
    {
        if (StartOptions.Read(arguments) is not { } options)
        {
            Console.Error.WriteLine(StartOptions.Usage);
            return 2;
        }
        Window.Run(new WindowSetup(Game.Name, Assets.Shipped.Picture("art/shell/icon")!, options.Size), setup => Game.Launch(options, setup));
        return 0;
    }
}
