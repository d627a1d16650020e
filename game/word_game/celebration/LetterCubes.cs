namespace Orlenta.WordGame;

/// <summary>Three cubes with the letters of the word, which tumble onto the water, hop and sink again.</summary>
public sealed class LetterCubes : Component
{
    public const float Seconds = 2.5f;

    const float Apart = 0.18f;

    public SceneObject[] Cubes { get; set; } = [];
    public Source Sound { get; set; } = null!;
    public Clip cubeSound { get; set; } = null!;
    public Clip funtime_music { get; set; } = null!;
    public Clip again_music { get; set; } = null!;

    public void Tumble(string word, bool isFirstJingle)
    {
        Sound.PlayOnce(isFirstJingle ? funtime_music : again_music);
        for (var i = 0; i < Math.Min(Cubes.Length, word.Length); i++)
        {
            var cube = Cubes[i];
            cube.Below<Text>().First().Value = word[i].ToString();
            After(i * Apart, () => cube.On = true);
        }
        // Their last rings are still spreading when the pads rise.
        Object.Destroy(Seconds + 0.6f);
    }

    void PlayCubeSound() => Sound.PlayOnce(cubeSound);
}
