namespace Orlenta.Shell;

/// <summary>Loads the current child's switches before anything sounds, and again when the child changes.</summary>
public sealed class SoundSwitches : Component
{
    protected override void Enable()
    {
        AudioManager.initAudioStatus();
        Listen(xdocument_handling.OnLoadUser, AudioManager.initAudioStatus);
    }
}
