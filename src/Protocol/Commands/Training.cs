/*
 * Carries the messages for entering and leaving actual training, for starting and ending training,
 * and for collecting its experience in three variants. Entering brings a full picture of the
 * place, while leaving brings a few loose values. Only the entry command has a field, so the other
 * commands leave it to the receiver to know which hero and training they concern.
 */
namespace Zererizoz.Protocol;

public sealed partial class ActualTrainingEnterCommandBody : CommandBody
{
    public int turn; // the current one while it has time left, else the next
}

public sealed partial class ActualTrainingEnterResponseBody : ResponseBody
{
    public PDAccountHero myAccountHero;
    public DateTime date;
    public int turn;
    public float remainingTime; // of this turn
    public int advertisementRewardCount;
    public int advertisementPlayCount;
    public int dia;
    /// <summary>
    /// Envelope turns a list that was left out into an empty one, so this and the next two can be
    /// looped over without a null check.
    /// </summary>
    public PDAccountHero[] accountHeroes;
    public PDActualTrainingMonsterInstance[] monsters;
    public PDDropObject[] dropObjects;
}

public sealed partial class ActualTrainingExitCommandBody : CommandBody;
public sealed partial class ActualTrainingExitResponseBody : ResponseBody
{
    public int hp;
    /// <summary>
    /// Just the id: heroes and monsters of the continent are not listed here, as they are in
    /// EnterPrevPlaceResponseBody.
    /// </summary>
    public int continentId;
    public DateTime date;
    public int turn;
    public float remainingTime; // of this turn
}

public sealed partial class ReceiveTrainingExpCommandBody : CommandBody;
public sealed partial class ReceiveTrainingExpResponseBody : ResponseBody
{
    public PDAccountHero accountHero;
}

public sealed partial class ReceiveTrainingExp2xCommandBody : CommandBody;
public sealed partial class ReceiveTrainingExp2xResponseBody : ResponseBody
{
    public PDAccountHero accountHero;
}

public sealed partial class ReceiveTrainingExp4xCommandBody : CommandBody;
public sealed partial class ReceiveTrainingExp4xResponseBody : ResponseBody
{
    public PDAccountHero accountHero;
    /// <summary>
    /// The 1x and 2x replies have no such field, so code shared by the three variants cannot read
    /// it from them.
    /// </summary>
    public int dia;
}

public sealed partial class StartTrainingCommandBody : CommandBody;
public sealed partial class StartTrainingResponseBody : ResponseBody;

public sealed partial class EndTrainingCommandBody : CommandBody;
public sealed partial class EndTrainingResponseBody : ResponseBody;
