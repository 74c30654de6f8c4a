namespace Zererizoz.Protocol;

/// <summary>What opening the next slot of the bag or the warehouse takes: so many seconds of play, or diamonds. Game and realm reckon alike.</summary>
public readonly record struct SlotStep(int Seconds, int Dia)
{
    const int Block = 5;

    /// <summary>The price falls by five diamonds at a time while the hero plays. A step too short for that keeps its price to the end.</summary>
    public int PriceAfter(int playedSeconds)
    {
        int left = Seconds - playedSeconds;
        if (left < 1) return 0;
        return Dia < 1 || Dia > Seconds ? Math.Max(Dia, 1) : Block * (int)MathF.Ceiling(left / (float)(Block * (Seconds / Dia)));
    }
}
