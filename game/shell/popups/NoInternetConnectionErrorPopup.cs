/*
 * Closes the popup through StackManager, which ignores the click unless it is on top.
 */
namespace Orlenta.Shell;

public sealed class NoInternetConnectionErrorPopup : Component
{
    public void OnBackClick() => StackManager.Instance.Close(Object);
}
