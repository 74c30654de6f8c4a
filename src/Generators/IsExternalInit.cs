namespace System.Runtime.CompilerServices;

/// <summary>Records need it; the compiler's own platform is too old to have it.</summary>
static class IsExternalInit;
