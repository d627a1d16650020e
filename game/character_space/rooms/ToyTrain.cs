namespace Orlenta.CharacterSpace.Rooms;

/// <summary>Puffs out of the room, and answers again when it has come back.</summary>
public sealed class ToyTrain : RoomProp
{
    Button Button => Get<Button>()!;

    protected override void Answer()
    {
        base.Answer();
        Button.Interactable = false;
    }

    void OnTrainBack() => Button.Interactable = true;
}
