namespace Orlenta.Engine;

/// <summary>
/// What was asked for by name isn't there, and the message says all about it. A key that code misses in a dictionary of its own is
/// another matter: only the stack trace leads there.
/// </summary>
sealed class NotFound(string what) : Exception(what);
