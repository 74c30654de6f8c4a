namespace Zererizoz.Client;

// The letter that is being read, and what comes with it.
public sealed partial class PopupPostControl
{
    const int LeastSlots = 5;

    [Child("PopupBackground/Display1/TextSender/Text1")] Text sender;
    [Child("PopupBackground/Display1/TextTitle/Text1")] Text title;
    [Child("PopupBackground/Display1/TextContent/Viewport/Content/Text")] Text content;
    [Child("PopupBackground/Display1/TextChoose")] SceneObject invitation;
    [Child("PopupBackground/Display2/Wealth/ImageOwnGold/Text")] Text ownGold;
    [Child("PopupBackground/Display2/Wealth/ImageOwnDia/Text")] Text ownDia;
    [Child("PopupBackground/Display2/Wealth/ImageDia/Text")] Text dia;
    [Child("PopupBackground/Display2/List")] Rows slots;

    /// <param name="invites">to choose a letter.</param>
    void ResetPostInfo(bool invites = true)
    {
        sender.Content = title.Content = content.Content = "";
        invitation.Active = invites;
        ShowGoods(null);
    }

    void UpdateMailInfoUI(PostMail mail)
    {
        (sender.Content, title.Content, content.Content, invitation.Active) = (mail.SenderName, mail.Title, mail.Content, false);
        ShowGoods(mail.IsReceived ? null : mail);
    }

    /// <param name="mail">null shows nothing.</param>
    void ShowGoods(PostMail mail)
    {
        ShowAmount(ownGold, mail?.OwnGold ?? 0);
        ShowAmount(ownDia, mail?.OwnDia ?? 0);
        ShowAmount(dia, mail?.BonusDia ?? 0);
        var attached = mail?.Attachments ?? [];
        slots.Show(Enumerable.Range(0, Math.Max(attached.Count, LeastSlots)), (ThingCell cell, int place) =>
            ShowAttachment(cell, attached.ElementAtOrDefault(place)));
    }

    static void ShowAmount(Text text, long amount) => (text.Object.Parent.Active, text.Content) = (amount > 0, $"{amount:n0}");

    void ShowAttachment(ThingCell cell, MailAttach attached)
    {
        switch (attached?.AttachItem)
        {
            case HeroGear gear:
                cell.Show(gear, isLocked: !gear.CheckCharacterType, without: PictureMarks.Level);
                cell.Tapped = () => DisplayHeroGearInfo(gear);
                break;
            case HeroItem { Item: { } item } stack:
                cell.ShowItem(item.ItemId, attached.Count, stack.Owned);
                cell.Tapped = () => InfoCard.Over(Object).Show(item, isBound: stack.Owned, options: CardOptions.OfPrize);
                break;
            default:
                cell.ShowEmpty();
                break;
        }
    }

    void DisplayHeroGearInfo(HeroGear heroGear) =>
        InfoCard.Over(Object).Show(heroGear, new()
        {
            Comparison = GearComparison.None, HidesPrice = true, HidesStatRequirements = true, HidesLevel = true, IsLocked = !heroGear.CheckCharacterType,
        });
}
