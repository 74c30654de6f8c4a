namespace Zererizoz.Wire;

/// <summary>How many messages wait in one direction.</summary>
sealed class MessageCount(int warningSize)
{
    int reliable, unreliable;

    public int Total => reliable + unreliable;

    /// <returns>whether the count has just reached the size worth a warning.</returns>
    public bool Add(bool isReliable) => (isReliable ? ++reliable : ++unreliable) == warningSize;

    public void Remove(bool isReliable) => _ = isReliable ? --reliable : --unreliable;

    public void Clear() => reliable = unreliable = 0;
}
