using static Zererizoz.Client.CardParts;

namespace Zererizoz.Client;

// A quest's reward is compared with nothing, and its values stand as the game data lists them.
public sealed partial class GearDetailPanel
{
    internal void Fill(int gearId, GearInstance instance)
    {
        Begin(new(gearId, instance), CardOptions.OfPrize);
        if (gear.CharacterId == 0) Require(job, Say("A03_TXT_057"), gear.CharacterName, isMet: true);
        itemName.Content = gear.IsBlessed ? $"{Say("A24_TXT_050")} {gear.Gear?.Name}" : gear.Gear?.Name;
        picture.Show(Picture($"eqmt_{gearId:0000}"), gear.Grade, gear.Owned);
        foreach (var block in (CardBlock[])[comparison, ultimate, gems]) block.Begin(isShown: false);
        ShowListed(instance.GearInstanceAttrList);

        element.Begin(title: Say("A03_TXT_138", gear.ElementalLevel, Config.GearTierList.Find(row => row.Tier == gear.Tier)?.MaxElementalLevel));
        if (gear.ElementalId != 0) element.Add("TextAttr0", gear.ElementalName, Say("A03_TXT_207", $"{gear.ElementalLevel:n0}"), $"elem_{gear.ElementalId}");
        runes.Begin(gear.SocketCount > 0, Say("A03_TXT_144", 0, gear.SocketCount));
        for (int socket = 0; socket < gear.SocketCount; socket++) runes.Add($"TextP{socket}", Say("A03_TXT_208"), "", "socket_0");
    }

    void ShowListed(List<GearInstanceAttr> attributes)
    {
        rare.Begin();
        blessing.Begin(attributes.Exists(attr => attr.Type == GearValue.Blessing));
        foreach (var (index, attr) in attributes.Index())
        {
            if (attr.Type == GearValue.Base && index < BaseLines)
                baseValues.Add($"TextOpt{index + 1}", Config.GetAttrName(attr.AttrId), Plus(attr.AttrId, attr.Value));
            else if (attr.Type is GearValue.Option or GearValue.Blessing)
                AddColored(attr.Type == GearValue.Option ? rare : blessing, attr.Attribute, attr.Value, White);
        }
    }
}
