namespace Orlenta.Shell;

/// <summary>Loads the current child's switches before anything sounds, and keeps them as the child has them.</summary>
public sealed class SoundSwitches : Component
{
    protected override void Enable()
    {
        AudioManager.initAudioStatus();
        Listen(xdocument_handling.OnLoadUser, AudioManager.initAudioStatus);
        Listen(xdocument_handling.OnSwitched, AudioManager.Follow);
    }
}
