using System.Numerics;

namespace Zererizoz.Client;

// The plate with the hero's name, which floats over the head.
public partial class CPlayerObject
{
    const float PlateHeight = 2.3f;

    /// <summary>How clear the own plate is while somebody may stand behind it whom the hero fights.</summary>
    const float InFight = 0.5f;

    HUDControl plate;

    (CPetObject Pet, float HalfHeight) measured;
    Rectangle plateArea;

    public void SetHUD(string name, int fameId, string fameTitle, int traditionId, string guildName, int achieveId, string achieveTitle, int buffId)
    {
        if (plateArea == null)
        {
            var made = Ui.Overheads.CreateHUD(Id);
            (plate, plateArea) = (made.Get<HUDControl>(), made.Rectangle);
        }
        plate.SetHUD(InGameController.Inst.NameOnPlate(Id) ?? name, fameId, fameTitle, traditionId, guildName, achieveId, achieveTitle,
            Record.IsGM, IsArenaWinner, IsTournamentArenaWinner, buffId);
    }

    public void UpdateHud() => UpdateHudName(Record.ColoredName);

    public void UpdateHudName(string name)
    {
        var hero = Record;
        if (plateArea == null) return;
        SetHUD(name, hero.FameId, hero.FameTitle, hero.Tradition, hero.GuildName, hero.AchieveId, hero.AchieveTitle, IsOwn ? Hero.FullMoonBuffId : 0);
    }

    public void SetHUDAutoMove() => ShowOnPlate(run: true, battle: false);
    public void SetHUDAutoBattle() => ShowOnPlate(run: false, battle: true);
    public void SetHUDStopAuto() => ShowOnPlate(run: false, battle: false);

    void ShowOnPlate(bool run, bool battle)
    {
        if (plateArea == null) return;
        plateArea.Need("AutoRun").Active = run;
        plateArea.Need("AutoBattle").Active = battle;
        NameAutoBattle();
    }

    /// <summary>Until a run begins there is nobody to fight. Who took that for a fault would switch automatic battle off.</summary>
    public void NameAutoBattle()
    {
        if (plateArea != null) plateArea.Need<Text>("AutoBattle/Text").Content = Say(Ui.IsRunAwaited ? "A02_TXT_902" : "A02_TXT_015");
    }

    protected override void LateFrame()
    {
        var camera = Camera.Main;
        if (plateArea == null || camera == null) return;
        float ahead = Position.AheadOf(camera);
        if (ahead != 0) plateArea.Object.Active = ahead > 0;
        if (!plateArea.Object.Active) return;
        plateArea.PlaceOver(Position + new Vector3(0, HeightOfPlate(), 0), camera);
        if (!IsOwn) plate.Recede(ahead);
        else plate.Recede(0, Control.HasLiveTarget ? InFight : 1); // nobody's plate covers the player's own
    }

    float HeightOfPlate()
    {
        if (Record.HeroId >= 11) return PlateHeight * (Config.DefaultCharacterList.Find(Record.HeroId)?.ViewScale ?? 1);
        return Pet != null && Record.IsRiding ? PlateHeight + HalfHeightOf(Pet) : PlateHeight;
    }

    float HalfHeightOf(CPetObject pet)
    {
        if (measured.Pet == pet) return measured.HalfHeight;
        var body = pet.Object.GetInChildren<ModelPart>().FirstOrDefault();
        measured = (pet, body == null ? 0 : (body.Mesh.Highest.Y - body.Mesh.Lowest.Y) * body.Object.WorldScale.Y / 2);
        return measured.HalfHeight;
    }
}
