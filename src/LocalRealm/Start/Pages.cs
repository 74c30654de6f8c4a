namespace Zererizoz.LocalRealm;

/// <summary>The web pages that the game opens in its player's browser. Only a realm with a door has them.</summary>
sealed class Pages : Feature
{
    /// <summary>Settings of the client, and the pages that they lead to.</summary>
    static readonly (string Setting, string Name, string Title, string[] Lines)[] All =
    [
        ("termsOfServiceUrl", "terms", "Terms of service · 이용 약관",
        [
            "This realm runs on your own machine, for you and whoever sits beside you. It asks for nothing, and sells nothing: "
                + "purchases are acted out, and no money moves.",
            "Your heroes are yours. Be kind to other players, and have a good journey.",
            "이 영역은 여러분의 컴퓨터에서 실행됩니다. 아무것도 요구하거나 판매하지 않으며, 구매는 연출일 뿐 실제 결제는 이루어지지 않습니다.",
            "영웅은 여러분의 것입니다. 다른 플레이어를 존중하며 즐거운 모험이 되시길 바랍니다.",
        ]),
        ("privacyPolicyUrl", "privacy", "Privacy policy · 개인정보 처리방침",
        [
            "Your account, your heroes and your settings are files in the game's data folder. Nothing is sent anywhere. To be forgotten, delete that folder.",
            "계정, 영웅, 설정은 게임 데이터 폴더의 파일로만 저장되며 외부로 전송되지 않습니다. 모두 지우려면 해당 폴더를 삭제하세요.",
        ]),
        ("refundPolicyUrl", "refunds", "Refund policy · 환불 정책",
        [
            "Prices in dollars are part of the play. No store is asked, no card is charged and no money moves, so there is nothing to refund.",
            "달러로 표시된 가격은 연출의 일부입니다. 스토어에 연결되지 않고 실제 결제도 이루어지지 않으므로 환불할 금액이 없습니다.",
        ]),
        ("homepage", "home", "Zererizoz · 제레리조즈",
        [
            "Welcome to a realm of your own. The town, the lands around it and everybody in them live on this machine, "
                + "and wait for you whenever you come back.",
            "여러분만의 영역에 오신 것을 환영합니다. 마을과 주변의 땅, 그곳의 모든 이들이 이 컴퓨터에서 여러분을 기다립니다.",
        ]),
        ("noticeListUrl", "notices", "Notices · 공지사항",
        [
            "The realm is open day and night, and no maintenance is planned. A new day begins at midnight: "
                + "daily quests and the entries to dungeons are renewed then.",
            "이 영역은 밤낮없이 열려 있으며 예정된 점검은 없습니다. 자정에 새로운 하루가 시작되고, 일일 퀘스트와 던전 입장 횟수가 초기화됩니다.",
        ]),
        ("pickItemNoticeUrl", "item-draws", "Item draws · 아이템 뽑기",
        [
            "Each draw has the chances of the prize list, whatever came before. It earns ten draw points, and its prize waits in the draw warehouse.",
            "모든 뽑기는 이전 결과와 상관없이 보상 목록의 확률을 따릅니다. 한 번마다 뽑기 포인트 10점을 받고, 보상은 뽑기 창고에 보관됩니다.",
        ]),
        ("pickPetNoticeUrl", "pet-draws", "Pet draws · 펫 뽑기",
        [
            "A pet comes at level 1, with options of its own, and waits in the pet warehouse. Pets of free draws are bound; the others can be traded.",
            "펫은 고유한 옵션을 가진 1레벨로 나와 펫 창고에 보관됩니다. 무료 뽑기의 펫은 귀속되며, 그 외에는 거래할 수 있습니다.",
        ]),
        ("pickCostumeNoticeUrl", "costume-draws", "Costume draws · 코스튬 뽑기",
        [
            "A draw gives the ticket of a costume. Take it out of the draw warehouse and use it from your bag. These draws earn no draw points.",
            "코스튬 이용권이 나옵니다. 뽑기 창고에서 꺼낸 뒤 가방에서 사용하세요. 코스튬 뽑기는 뽑기 포인트를 주지 않습니다.",
        ]),
        ("pickGearNoticeUrl", "gear-draws", "Gear draws · 장비 뽑기",
        [
            "Weapons and armor are made for your class, in the best tier that your level can wear. Their options are rolled anew for each piece.",
            "무기와 방어구는 내 직업에 맞게, 현재 레벨에서 착용할 수 있는 가장 높은 티어로 나옵니다. 옵션은 매번 새로 정해집니다.",
        ]),
        ("csUrl", "help", "Customer service · 고객 센터",
        [
            "Nobody is on duty in a realm of your own. The file README.md beside the game's source says how it is started, tested and changed.",
            "개인 영역에는 상담원이 없습니다. 게임 소스와 함께 있는 README.md에서 실행과 수정 방법을 확인하세요.",
        ]),
    ];

    public static IEnumerable<(string Setting, string Name)> Names => All.Select(page => (page.Setting, page.Name));

    public override void Add(WebServers web)
    {
        foreach (var (_, name, title, lines) in All) web.Pages.Add(name, Write(title, lines));
    }

    static string Write(string title, string[] lines) => $$"""
        <!doctype html>
        <meta charset="utf-8">
        <title>{{title}}</title>
        <style>
          body { margin: 4em auto; max-width: 40em; padding: 2em 3em; background: #f3e3bf; color: #6d3c1e; font: 1.15em/1.6 serif; border: 3px solid #b58c56 }
          html { background: #24150c }
        </style>
        <h1>{{title}}</h1>
        {{string.Concat(lines.Select(line => $"<p>{line}</p>\n"))}}
        """;
}
