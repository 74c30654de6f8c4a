namespace Zererizoz.Client;

/// <summary>What may have to be said before there are texts, in the device's language, with the button's caption.</summary>
static class BuiltInMessages
{
    public static (string Text, string Button) Update(EnServerLanguage language) => language switch
    {
        EnServerLanguage.Arabic =>
            ("الرجاء تحديث نسخة اللعبة لديك ثم المحاولة من جديد\nأضغط 'موافق' للانتقال إلى صفحة التحديث", "موافق"),
        EnServerLanguage.French => ("Veuillez mettre à jour Zererizoz et réessayez.", "OK"),
        EnServerLanguage.German =>
            ("Bitte aktualisiere die Spielversion and versuche es erneut.\nKlicke \"OK\" um zur Update-Seite zu gelangen.", "OK"),
        EnServerLanguage.Japanese => ("アプリの最新バージョンが公開されています。\nアップデートをお願いします。", "OK"),
        EnServerLanguage.Korean =>
            ("게임 버전 업데이트 후 다시 실행해주세요.\n'확인'버튼을 누르시면 업데이트 링크로 이동합니다.", "확인"),
        EnServerLanguage.Russian => ("Вышло обновление Zererizoz!\nНажмите «ОК», чтобы загрузить его.", "OK"),
        EnServerLanguage.ChineseTraditional => ("請於遊戲版本更新後再執行一次，\n點擊「確認」按鈕後，將移動至更新連結。", "確認"),
        _ => ("Please update the Game Version and try again.\nClick the 'OK' button to go to the update page.", "OK"),
    };

    public static (string Text, string Button) Network(EnServerLanguage language) => language switch
    {
        EnServerLanguage.Arabic =>
            ("اتصال هاتفك بشبكة الإنترنت غير مستقر.\nلرجاء التأكد من استقرار الاتصال و\nالمحاولة من جديد.", "إغلاق"),
        EnServerLanguage.French => ("Votre connexion réseau est instable.\nVérifiez votre connexion et réessayez", "Fermer"),
        EnServerLanguage.German =>
            ("Die Netzwerk Verbindung is instabil.\nBitte überprüfe dein Netzwerk und versuche es erneut.", "Schließen"),
        EnServerLanguage.Japanese => ("通信エラーにより接続出来ません。\n電波の良い場所で再度お試しください。", "Close"),
        EnServerLanguage.Korean => ("네트워크 상태가 불안정합니다.\n네트워크를 확인하신 후 다시 시도해주세요.", "닫기"),
        EnServerLanguage.Russian => ("Вот незадача! Произошла ошибка сети.\nПроверьте сеть и повторите попытку.", "Close"),
        EnServerLanguage.ChineseTraditional => ("網路狀態不穩定，\n請於網路確認完畢後再試一次。", "關閉"),
        _ => ("The network status is unstable.\nPlease check your network and try again.", "Close"),
    };
}

public sealed partial class IntroController
{
    void SetEmbeddedErrorMessage(Func<EnServerLanguage, (string Text, string Button)> message, Action action)
    {
        if (Config.ConnectMode == EnConnectMode.CLIENT_ONLY) Show(EnServerLanguage.Korean);
        else Begin(ShowInDeviceLanguage(Show));

        void Show(EnServerLanguage language)
        {
            var (text, button) = message(language);
            view.Alert(text, button, action);
        }
    }

    IEnumerator<Wait> ShowInDeviceLanguage(Action<EnServerLanguage> show)
    {
        var device = Sent(new SystemLanguageNACommand());
        yield return device;
        if (IsFatal(device)) yield break;
        string language = device.Response.SystemLanguage;
        show(language == "zh" ? Config.ConvertToServerLanguageChiness(device.Response.Values) : Config.ConvertToServerLanguage(language));
    }
}
