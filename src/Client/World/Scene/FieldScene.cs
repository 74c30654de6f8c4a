namespace Zererizoz.Client;

/// <summary>The scenes of the continents are called "Town" and, for example, "Region_03".</summary>
static class FieldScene
{
    public static string Of(int continentId) => continentId == 0 ? "Town" : $"Region_{continentId:00}";

    /// <summary>The town, or the refuge of those who have come far: nobody fights there.</summary>
    public static bool IsHaven(Scene scene) => scene.Name is "Town" or "Region_08";

    /// <returns>0, the town, for a scene without a number.</returns>
    public static int ContinentOf(string scene) => scene.Split('_') is [_, var number] && int.TryParse(number, out int id) ? id : 0;

    /// <inheritdoc cref="ContinentOf(string)"/>
    public static int ContinentOf(Scene scene) => ContinentOf(scene.Name);
}
