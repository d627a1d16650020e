/*
 * Runs a chain of automatic steps on a bare shell and checks the top screen midway and the screen
 * messages at the end. The first flow opens a notice, the chained one goes back.
 */
using static Orlenta.Shell.AutoOpenActionType;

namespace Orlenta.Tests;

public class AutoOpenFlowTests
{
    [Fact]
    public void A_chain_walks_through_screens_past_broken_steps_and_never_loops()
    {
        var shell = new BareShell();
        var flows = shell.World.Make("Flows").Add<AutoOpenFlow>();
        flows.flows =
        [
            new()
            {
                // Names are matched by a part of them and regardless of case, so " close" finds
                // "Close it". The blank entry is passed over, and "open" has already run, so it is
                // not started again.
                flowName = "Open the notice", nextFlowNames = " close, ,open",
                steps =
                [
                    new() { scriptTypeName = "Nobody", methodName = "Anything" },
                    new() { scriptTypeName = "StackManager", methodName = "PushScreen", pObjectName = "Nothing" },
                    new() { scriptTypeName = "StackManager", methodName = "ConnectionError" },
                ],
            },
            new() { flowName = "Close it", steps = [new() { actionType = DelayOnly }, new() { actionType = GoBack }] },
        ];

        var chain = flows.StartRoutine(flows.RunFlowAndChained("open"));
        shell.World.Run(4.9);
        Assert.Equal("ConnectionError", shell.Top);
        shell.World.Run(1.5);
        Assert.True(chain.IsDone);
        Assert.Equal(["+ConnectionError", "-BackGround"], shell.Told);
    }
}
