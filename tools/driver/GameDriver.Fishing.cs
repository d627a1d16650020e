namespace Orlenta.Tools;

// The steps of the fishing game.
public sealed partial class GameDriver
{
    public FishingMode_GamePlay Fishing => (FishingMode_GamePlay)Gameplay.Instance.Game;

    /// <summary>Starts the game once its pack has come.</summary>
    public void StartFishing()
    {
        WaitUntil(() => AssetBundleManager.Instance.IsLoaded(ContentPack.Fishing));
        StartMode(Mode.Fish);
    }

    /// <summary>A fish that can be tapped, and carries the asked letter or another one.</summary>
    public FishController WaitForFish(bool isRight = true)
    {
        FishController? fish = null;
        WaitUntil(() => GameController.canInput && Fishing.RightAnswer != null && (fish = Fishing.Shoal.Swimming.FirstOrDefault(
            fish => (fish.txtVal == Fishing.RightAnswer) == isRight && IsInView(fish))) != null, atMost: 120);
        return fish!;
    }

    /// <summary>Catches the letter that is asked for, and returns it.</summary>
    public string CatchLetter()
    {
        var fish = WaitForFish();
        Press(fish.Object);
        return fish.txtVal;
    }

    /// <summary>Catches the two words that lead to the fun level.</summary>
    public void CatchUntilFun()
    {
        while (!Fishing.Fun.isFunLevel)
        {
            if (Fishing.RightAnswer != null) CatchLetter();
            Step();
        }
    }

    /// <summary>In the fun level everything may be caught.</summary>
    public void CatchAnything()
    {
        FishController? fish = null;
        WaitUntil(() => GameController.canInput && Fishing.Fun.TakesCatch
            && (fish = Fishing.Shoal.Swimming.FirstOrDefault(IsInView)) != null);
        Press(fish!.Object);
    }

    /// <summary>Catches a whole word, and returns it when the next one has been chosen.</summary>
    public string CatchWord()
    {
        WaitUntil(() => Fishing.RightAnswer != null);
        var word = Fishing.Word;
        for (var letter = Fishing.localQuestionCount; letter < word.Length; letter++) CatchLetter();
        WaitUntil(() => Fishing.Word != word);
        return word;
    }

    bool IsInView(FishController fish) => World.Interface.TopAt(World.ToWindow(fish.Object.StagePlace)) == fish.Object;
}
