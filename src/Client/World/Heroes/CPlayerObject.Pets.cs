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

    bool IsPetHidden => App.Preferences.GetInt(m_bPlayer ? PreferenceKeys.NotLoadingMyPetId : PreferenceKeys.NotLoadingUserId) == 1;

    Vector3 Behind => Position - Object.Forward;

    internal static string PetModel(int petId) => $"Pet_{petId:0000}";

    // --- Coming and going ---

    /// <summary>Brings the pet that the hero's record names, unless the player doesn't want to see it.</summary>
    public void UpdateParticipatePet()
    {
        if (!IsPetHidden && m_accountHero.ParticipatePetId != 0)
        {
            Run(CreatePetAsync(m_accountHero.ParticipatePetId, PetPurpose.Follow));
            return;
        }
        EndRidePet();
        RemovePet();
        UpdateRidePet();
    }

    public IEnumerator<Wait> CreatePetAsync(int petId, PetPurpose purpose)
    {
        Log.Info($"CreatePetAsync : {petId} : {(int)purpose}:{m_accountHero.AccountHeroId}");
        RemovePet();
        int removed = petsRemoved;
        var load = m_accountHero.IsFlying ? null : Config.GetAssetBundleFromDic("pets")?.LoadLater<SceneObject>(PetModel(petId));
        if (load != null) yield return load;

        if (purpose == PetPurpose.AnswerRide)
        {
            m_playerControl.IsRidingSequence = false;
            RefreshMoveSpeed();
        }
        if (load?.Asset == null || removed != petsRemoved) yield break;
        PlacePet(load.Asset, petId);
        if (purpose == PetPurpose.Mount && m_accountHero.IsRiding) SitOnPet(petId);
        else UpdateRidePet();
    }

    public void CreatePet(int petId)
    {
        RemovePet();
        var template = m_accountHero.IsFlying ? null : Config.LoadBundleAsset<SceneObject>("pets", PetModel(petId));
        if (template != null) PlacePet(template, petId);
    }

    void PlacePet(SceneObject template, int petId)
    {
        m_petObject = template.Copy(Behind, Quaternion.Identity).Get<CPetObject>();
        m_petObject.Name = $"{m_accountHero.AccountHeroId}_Pet{petId:0000}";
        m_petObject.SetOwner(this);
        if (m_accountHero.HeroId > 10 && Config.PetList.Find(petId) is { } pet) m_petObject.ChangeScale(pet.AdvanceViewScale);
    }

    public void RemovePet()
    {
        petsRemoved++;
        if (m_petObject == null) return;
        if (m_petObject.IsRiding) StepOffPet();
        m_petObject.Kill();
    }

    /// <summary>After the hero has been put somewhere else.</summary>
    public void UpdatePetPosition()
    {
        var own = Config.SelectedPlayCharacter;
        if (m_petObject == null || (m_bPlayer ? own.IsRiding : m_accountHero.IsRiding)) return;
        if (m_bPlayer && own.IsFlying) RemovePet();
        else m_petObject.Position = Behind;
    }

    // --- Riding ---

    /// <summary>Gets on or off, as the hero's record says.</summary>
    public void UpdateRidePet()
    {
        if (!m_bPlayer && IsPetHidden) return;
        if (m_accountHero.IsRiding)
        {
            StartRidePet();
            return;
        }
        RefreshMoveSpeed();
        EndRidePet();
    }

    public void StartRidePet()
    {
        if (m_petObject != null || m_accountHero.ParticipatePetId != 0) Run(CreatePetAsync(m_accountHero.ParticipatePetId, PetPurpose.Mount));
        else Log.Info($"Hero :: {Name} 's participatePet is NULL");
    }

    /// <summary>The hero is seen beside his pet. That he rides, if he does, stays known.</summary>
    public void EndRidePet()
    {
        if (m_petObject == null) return;
        bool wasRidden = m_petObject.IsRiding;
        StepOffPet();
        RefreshMoveSpeed();
        m_petObject.EndRiding();
        if (wasRidden) m_petObject.Position = Position + Object.Right; // or the hero would stand in it
    }

    /// <summary>Some pets don't carry the hero: he turns into them.</summary>
    void SitOnPet(int petId)
    {
        if (m_trnfSkinCharacter == null) return;
        m_ani.Set("ride", true);
        m_petObject.StartRiding();
        PlaceBody(m_petObject.RidePositionTransform);
        m_trnfSkinCharacter.Active = Config.PetList.Find(petId) is not { IsTransform: true };
    }

    void StepOffPet()
    {
        PlaceBody(m_trnfSkin);
        m_trnfSkinCharacter.Active = true;
        m_ani.Set("ride", false);
    }
}
