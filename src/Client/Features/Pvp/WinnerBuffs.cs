namespace Zererizoz.Client;

public static class WinnerBuffs
{
    /// <summary>Winner buffs always stand in their list; they count until this time, in real time since the start.</summary>
    public static void EndAt(this List<BaseBuff> buffs, float endTime)
    {
        foreach (var buff in buffs) buff.SetEndTime(endTime);
    }
}
