/*
 * Plays scripted flows, each a list of steps that call a method by name, go back or wait.
 * RunFlowAndChained picks a flow through Choose, performs its steps in order and then runs its
 * followers by calling itself. InvokeScriptMethod finds the component and the method by
 * reflection, and Invoke chooses the argument from the method's parameter. The names in
 * visitedFlows are kept as long as the component, which stops flows that name each other from
 * going round forever.
 */
using System.Reflection;

namespace Orlenta.Shell;

/// <summary>
/// CallPublicMethod stands first and is therefore what a step does when no actionType is set.
/// </summary>
public enum AutoOpenActionType { CallPublicMethod, CallPrivateMethod, DelayOnly, GoBack }

public sealed class AutoFlowDefinition
{
    public string flowName { get; set; } = "";
    public bool isEnableNextFlow { get; set; } = true;

    /// <summary>Separated by commas.</summary>
    public string nextFlowNames { get; set; } = "";

    public List<FlowStep> steps { get; set; } = [];

    public sealed class FlowStep
    {
        public AutoOpenActionType actionType { get; set; }
        /// <summary>
        /// The bare class name, without namespace and in exact case.
        /// </summary>
        public string scriptTypeName { get; set; } = "";
        public string methodName { get; set; } = "";

        /// <summary>For a method that takes an object, and for one that takes a text.</summary>
        public string pObjectName { get; set; } = "";
        public string pObjectString { get; set; } = "";

        /// <summary>
        /// Seconds to wait after the step, so that what it opened can settle before the next one.
        /// </summary>
        public float delayDuration { get; set; } = 1;
    }
}

/// <summary>
/// Walks through screens without touches, by flows written in the scene file. They call methods by name, so they must
/// never come from the data folder. A step that fails is logged and skipped.
/// </summary>
public sealed class AutoOpenFlow : Component
{
    /// <summary>
    /// Holds names as they were asked for, found or not, rather than the flowName they matched.
    /// </summary>
    readonly HashSet<string> visitedFlows = [];

    public List<AutoFlowDefinition> flows { get; set; } = [];

    /// <summary>Runs the first flow whose name contains this one, then its followers. No name runs twice.</summary>
    public IEnumerator RunFlowAndChained(string flowName)
    {
        // An empty name must end here: it is contained in every flowName, and an empty
        // nextFlowNames still splits into one empty entry.
        if (flowName == "" || Choose(flowName) is not { } flow) yield break;
        Log.Info($"[AutoOpenFlow] Running flow: {flow.flowName}");
        foreach (var step in flow.steps)
        {
            // The step before may have closed the gate, and a handler that asks it would then do
            // nothing.
            GameController.Instance.EnableInput();
            if (step.actionType == AutoOpenActionType.DelayOnly) yield return new Wait(step.delayDuration);
            else if (step.actionType == AutoOpenActionType.GoBack) StackManager.Existing?.OnBackButtonPressed(ignoreTouch: true);
            else InvokeScriptMethod(step, usePrivate: step.actionType == AutoOpenActionType.CallPrivateMethod);
            yield return new Wait(step.delayDuration);
        }
        // Followers run one after the other: with "A, B", A and its own followers end before B
        // starts, and the finish is logged after them all.
        if (flow.isEnableNextFlow)
            foreach (var next in flow.nextFlowNames.Split(',', StringSplitOptions.TrimEntries))
                yield return StartRoutine(RunFlowAndChained(next));
        Log.Info($"[AutoOpenFlow] Finished flow: {flow.flowName}");
    }

    public void InvokeScriptMethod(AutoFlowDefinition.FlowStep step, bool usePrivate)
    {
        var (type, name) = (step.scriptTypeName, step.methodName);
        if (type == "" || name == "") return;
        // With several instances of the type, the first one found is used.
        var target = World.All<Component>().FirstOrDefault(component => component.GetType().Name == type);
        var access = usePrivate ? BindingFlags.NonPublic : BindingFlags.Public;
        // Among overloads the first match wins. NonPublic also covers protected and internal
        // methods, but not the private ones of a base class.
        var method = target?.GetType().GetMethods(BindingFlags.Instance | access).FirstOrDefault(method => method.Name == name);
        if (target == null) Warn($"No instance of type {type} found.");
        else if (method == null) Warn($"Method '{name}' not found on type {type}");
        else if (method.GetParameters().Length > 1) Warn($"Method '{name}' has more than 1 parameter. Not supported.");
        else Invoke(target, method, step);
    }

    static void Warn(string what) => Log.Warning($"[AutoOpenFlow] {what}");

    AutoFlowDefinition? Choose(string name)
    {
        // Add both tests and records the name, before the search.
        if (!visitedFlows.Add(name)) Warn($"Flow '{name}' already executed. Skipping to avoid loop.");
        else if (flows.Find(flow => flow.flowName.Contains(name, StringComparison.OrdinalIgnoreCase)) is { } found) return found;
        else Warn($"Flow not found: {name}");
        return null;
    }

    void Invoke(Component target, MethodInfo method, AutoFlowDefinition.FlowStep step)
    {
        try
        {
            // Null when the method takes nothing. A text parameter gets "0" if the step gives no
            // text.
            var wanted = method.GetParameters().FirstOrDefault()?.ParameterType;
            var handler = new Handler(target, method, null);
            if (wanted == null) handler.Call();
            else if (wanted == typeof(string)) handler.Call(step.pObjectString == "" ? "0" : step.pObjectString);
            else if (wanted == typeof(SceneObject)) handler.Call(Named(step.pObjectName));
        }
        catch (Exception fault)
        {
            // Also catches the exception from Named, so a missing object costs one step and the
            // flow goes on.
            Log.Error($"[AutoOpenFlow] Error invoking method: {fault.Message}");
        }
    }

    /// <summary>
    /// Without a name, the object of this component is passed.
    /// </summary>
    SceneObject Named(string name) =>
        name == "" ? Object : World.Find(name) ?? throw new KeyNotFoundException($"No \"{name}\" is on.");
}
