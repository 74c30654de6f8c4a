using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What a pet is loaded for.</summary>
public enum PetPurpose
{
    Follow,

    /// <summary>The server lets the player ride a pet that he has hidden so far.</summary>
    AnswerRide,

    Mount,
}

// The pet at a hero's side, and riding it.
public partial class CPlayerObject
{
    /// <summary>Counts the pets that have been sent away. A model that was being loaded meanwhile comes too late.</summary>
    int petsRemoved;

    bool IsPetHidden => App.Preferences.GetInt(IsOwn ? PreferenceKeys.NotLoadingMyPetId : PreferenceKeys.NotLoadingUserId) == 1;

    Vector3 Behind => Position - Object.Forward;

    internal static string PetModel(int petId) => $"Pet_{petId:0000}";

    // --- Coming and going ---

    /// <summary>Brings the pet that the hero's record names, unless the player doesn't want to see it.</summary>
    public void UpdateParticipatePet()
    {
        if (!IsPetHidden && Record.ParticipatePetId != 0)
        {
            Run(CreatePetAsync(Record.ParticipatePetId, PetPurpose.Follow));
            return;
        }
        EndRidePet();
        RemovePet();
        UpdateRidePet();
    }

    public IEnumerator<Wait> CreatePetAsync(int petId, PetPurpose purpose)
    {
        Log.Info($"CreatePetAsync : {petId} : {(int)purpose}:{Record.AccountHeroId}");
        RemovePet();
        int removed = petsRemoved;
        var load = Record.IsFlying ? null : Config.GetAssetBundleFromDic("pets")?.LoadLater<SceneObject>(PetModel(petId));
        if (load != null) yield return load;

        if (purpose == PetPurpose.AnswerRide)
        {
            Control.IsRidingSequence = false;
            RefreshMoveSpeed();
        }
        if (load?.Asset == null || removed != petsRemoved) yield break;
        PlacePet(load.Asset, petId);
        if (purpose == PetPurpose.Mount && Record.IsRiding) SitOnPet(petId);
        else UpdateRidePet();
    }

    void PlacePet(SceneObject template, int petId)
    {
        Pet = template.Copy(Behind, Quaternion.Identity).Get<CPetObject>();
        Pet.Name = $"{Record.AccountHeroId}_Pet{petId:0000}";
        Pet.SetOwner(this);
        if (Record.HeroId > 10 && Config.PetList.Find(petId) is { } pet) Pet.ChangeScale(pet.AdvanceViewScale);
    }

    public void RemovePet()
    {
        petsRemoved++;
        if (Pet == null) return;
        if (Pet.IsRiding) StepOffPet();
        Pet.Kill();
    }

    /// <summary>After the hero has been put somewhere else.</summary>
    public void UpdatePetPosition()
    {
        if (Pet == null || (IsOwn ? Hero.IsRiding : Record.IsRiding)) return;
        if (IsOwn && Hero.IsFlying) RemovePet();
        else Pet.Position = Behind;
    }

    // --- Riding ---

    /// <summary>Gets on or off, as the hero's record says.</summary>
    public void UpdateRidePet()
    {
        if (!IsOwn && IsPetHidden) return;
        if (Record.IsRiding)
        {
            StartRidePet();
            return;
        }
        RefreshMoveSpeed();
        EndRidePet();
    }

    public void StartRidePet()
    {
        if (Pet != null || Record.ParticipatePetId != 0) Run(CreatePetAsync(Record.ParticipatePetId, PetPurpose.Mount));
        else Log.Info($"Hero :: {Name} 's participatePet is NULL");
    }

    /// <summary>The hero is seen beside his pet. That he rides, if he does, stays known.</summary>
    public void EndRidePet()
    {
        if (Pet == null) return;
        bool wasRidden = Pet.IsRiding;
        StepOffPet();
        RefreshMoveSpeed();
        Pet.EndRiding();
        if (wasRidden) Pet.Position = Position + Object.Right; // or the hero would stand in it
    }

    /// <summary>Some pets don't carry the hero: he turns into them.</summary>
    void SitOnPet(int petId)
    {
        if (Body == null) return;
        Animator.Set("ride", true);
        Pet.StartRiding();
        PlaceBody(Pet.RidePositionTransform);
        Body.Active = Config.PetList.Find(petId) is not { IsTransform: true };
    }

    void StepOffPet()
    {
        PlaceBody(Skin);
        Body.Active = true;
        Animator.Set("ride", false);
    }

    // --- Called by name only ---

    public void CreatePet(int petId)
    {
        RemovePet();
        var template = Record.IsFlying ? null : Config.LoadBundleAsset<SceneObject>("pets", PetModel(petId));
        if (template != null) PlacePet(template, petId);
    }
}
