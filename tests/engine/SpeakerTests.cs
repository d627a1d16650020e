namespace Orlenta.Tests;

public class SpeakerTests
{
    [Fact]
    public void A_card_is_looked_for_until_there_is_one_and_again_when_it_is_gone()
    {
        var (exists, isOpen, questions) = (false, false, 0);
        using var speaker = new Speaker(
            openCard: () => ++questions > 0 && (isOpen = exists),
            isCardRight: () => ++questions > 0 && isOpen);
        // Other threads answer, in whatever time they need.
        void StepUntil(Func<bool> isReached) => Assert.True(SpinWait.SpinUntil(() =>
        {
            speaker.Step(0.1f);
            return isReached();
        }, 30_000));

        StepUntil(() => questions > 2);
        Assert.False(speaker.IsReady);
        exists = true;
        StepUntil(() => speaker.IsReady);
        var before = questions;
        StepUntil(() => questions > before + 2);
        Assert.True(speaker.IsReady);
        isOpen = false;
        StepUntil(() => !speaker.IsReady);
        StepUntil(() => speaker.IsReady);

        before = questions;
        for (var i = 0; i < 50; i++)
        {
            speaker.Step(0.1f);
            Thread.Sleep(1);
        }
        Assert.InRange(questions, before, before + 6);
    }
}
