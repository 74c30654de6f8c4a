namespace Zererizoz.Client;

/// <summary>Toggles that stand in a row, known by their number.</summary>
public static class Toggles
{
    /// <returns>the children "Toggle0", "Toggle1" and so on, as far as there are any; hidden ones, too.</returns>
    public static Toggle[] In(SceneObject row) =>
        [.. Enumerable.Range(0, row.ChildCount).Select(number => row.Find<Toggle>($"Toggle{number}")).TakeWhile(toggle => toggle != null)];

    /// <summary>For toggles that come from the game data. If the template has too few, more are made like its first, and their row scrolls.</summary>
    public static Toggle[] AtLeast(SceneObject row, int count)
    {
        Rows.Scroll(row);
        var known = In(row);
        for (int number = known.Length; number < count; number++) known[0].Object.Copy(row).Name = $"Toggle{number}";
        return In(row);
    }

    /// <summary>Shows values, one for each toggle, without telling anyone.</summary>
    public static void Show(this Toggle[] toggles, params bool[] values)
    {
        foreach (var (toggle, value) in toggles.Zip(values)) toggle.SetSilently(value);
    }

    public static bool[] Values(this Toggle[] toggles) => Array.ConvertAll(toggles, toggle => toggle.IsOn);

    /// <param name="changed">hears the new value and the toggle's number.</param>
    public static void OnChanged(this Toggle[] toggles, EngineObject owner, Action<bool, int> changed)
    {
        foreach (var (number, toggle) in toggles.Index()) toggle.Changed.On(owner, isOn => changed(isOn, number));
    }

    public static void OnChosen(this Toggle toggle, EngineObject owner, Action chosen) => toggle.Changed.On(owner, isOn =>
    {
        if (isOn) chosen();
    });

    /// <param name="chosen">hears the number of the toggle that went on.</param>
    public static void OnChosen(this Toggle[] toggles, EngineObject owner, Action<int> chosen) => toggles.OnChanged(owner, (isOn, number) =>
    {
        if (isOn) chosen(number);
    });
}
