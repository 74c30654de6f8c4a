namespace Zererizoz.Client;

// The pets at the heroes' sides, and who rides his.
public partial class InGameController
{
    static bool IsOwnPetHidden => App.Current.Preferences.GetInt(PreferenceKeys.NotLoadingMyPetId) == 1;

    // --- Which pet goes along ---

    /// <param name="accountHeroPetId">empty for none.</param>
    public void UpdatePlayerParticipatePet(string accountHeroPetId)
    {
        Hero.ActivatedAccountHeroPetId = accountHeroPetId;
        WithHero(PlayerId, player =>
        {
            int petId = player.Record.ParticipatePetId = Hero.HeroPet?.PetId ?? 0;
            if (!string.IsNullOrEmpty(accountHeroPetId)) Hero.MyAccountHero.ToPDAccountHero().participatePetId = petId;
            player.UpdateParticipatePet();
        });
    }

    public void UpdatePlayerUnParticipatePet() => Hero.MyAccountHero.ToPDAccountHero().participatePetId = 0;

    public void UpdateUserParticipatePet(int accountHeroId, int petId)
    {
        FindHeroData(accountHeroId)?.ParticipatePetId = petId;
        WithHero(accountHeroId, hero => hero.UpdateParticipatePet());
    }

    // --- The player rides ---

    public void SendRidePet() => SendGenericCommand(new RidePetCommandBody());
    public void SendUnRidePet() => SendGenericCommand(new UnRidePetCommandBody());

    public void ReceiveRidePet()
    {
        SetRiding(true);
        WithHero(PlayerId, player =>
        {
            if (IsOwnPetHidden)
            {
                player.Run(player.CreatePetAsync(player.Record.ParticipatePetId, PetPurpose.AnswerRide));
                return;
            }
            player.UpdateRidePet();
            player.Control.IsRidingSequence = false;
            player.NavAgentMoveSpeed = Hero.RidePetMoveSpeed;
        });
    }

    public void ReceiveRidePetError(int returnCode)
    {
        if (returnCode switch { 103 => "A31_TXT_030", 104 => "A31_TXT_028", _ => null } is { } why) Ui.DisplayToastMessage(Config.Dic[why]);
        WithHero(PlayerId, player => player.Control.IsRidingSequence = false);
    }

    public void ReceiveUnRidePet()
    {
        SetRiding(false);
        WithHero(PlayerId, player =>
        {
            player.UpdateRidePet();
            if (IsOwnPetHidden) player.RemovePet();
            if (Hero.SelectedFlyDungeon > 0) player.Control.ForceMoveToFlyDungeon(Hero.SelectedFlyDungeon);
        });
    }

    void SetRiding(bool isRiding)
    {
        Ui.PetRideButton.UpdateRidePetButton(isRiding);
        Hero.IsRiding = isRiding;
        Hero.MyAccountHero.UpdateRiding(isRiding);
        WithHero(PlayerId, player => player.Record.UpdateRiding(isRiding));
    }

    // --- Others ride ---

    public void ReceiveRidePetEvent(SEBRidePetEventBody body)
    {
        int id = body.accountHeroId;
        Log.Info($"ReceiveRidePetEvent :: {id} :: {body.petId}");
        if (FindHeroData(id) is { } record)
        {
            record.UpdateRiding(true);
            (record.ParticipatePetId, record.MoveSpeed) = (body.petId, body.moveSpeed);
        }
        WithHero(id, hero =>
        {
            if (hero.Body == null)
            {
                HideHero(id);
                CreateHeroList.Add(id);
                return;
            }
            hero.UpdateRidePet();
            hero.NavAgentMoveSpeed = body.moveSpeed;
        });
    }

    public void ReceiveUnRidePetEvent(SEBUnRidePetEventBody body)
    {
        FindHeroData(body.accountHeroId)?.UpdateRiding(false);
        ChangeSpeed(body.accountHeroId, body.moveSpeed);
        WithHero(body.accountHeroId, hero => hero.UpdateRidePet());
    }
}

// --- Messages ---

sealed class RidePetHandler(InGameController scene) : ReplyHandler<RidePetResponseBody>(scene.ReceiveRidePet, refused: scene.ReceiveRidePetError);
sealed class UnRidePetHandler(InGameController scene) : ReplyHandler<UnRidePetResponseBody>(scene.ReceiveUnRidePet, log: "UnRidePet");

sealed class RidePetEventHandler(InGameController scene) : ServerEventHandler<SEBRidePetEventBody>(scene.ReceiveRidePetEvent);
sealed class UnRidePetEventHandler(InGameController scene) : ServerEventHandler<SEBUnRidePetEventBody>(scene.ReceiveUnRidePetEvent);
