namespace pellatrove.locale;

/// <summary>What the player is told when the texts of the game aren't there, by the code of the language.</summary>
public static class ErrorT
{
    /// <summary>The connection is lost.</summary>
    public static readonly IReadOnlyDictionary<string, (string title, string message, string button)> CONNECT =
        new Dictionary<string, (string, string, string)>
        {
            ["en"] = ("Disconnected", "Please connect to Internet to continue", "Continue"),
            ["ru"] = ("Вы отключились", "Пожалуйста, подключитесь к Интернету чтобы продолжить", "Продолжить"),
            ["fr"] = ("Déconnecté", "Connectez-vous au net pour continuer", "Continuer"),
            ["de"] = ("Getrennt", "Zum Fortfahren mit Internet verbinden", "Fortfahren"),
            ["es"] = ("Desconectado", "Conéctese a Internet para continuar", "Continuar"),
            ["pt_br"] = ("Desconectado", "Conecte-se à internet para continuar", "Continuar"),
            ["pl"] = ("Rozłączono", "Podłącz się do sieci, aby kontynuować", "Kontynuuj"),
            ["it"] = ("Disconnesso", "Connettersi a Internet per continuare", "Continua"),
            ["nl"] = ("Geen verbinding", "We komen er niet door. Controleer je verbinding en probeer het nog eens.", "Verder"),
            ["tr"] = ("Bağlantı yok", "Devam etmek için internete bağlanın", "Devam etmek"),
            ["ar"] = ("مقطوع الاتصال", "الرجاء الاتصال بالإنترنت للاستمرار", "متابعة"),
            ["zh"] = ("已断开连接", "请连接到互联网以继续", "继续"),
            ["da"] = ("Frakoblet", "Kobl på internettet for at fortsætte", "Fortsæt"),
            ["ja"] = ("切断済み", "続けるにはインターネットに接続してください", "続ける"),
            ["ko"] = ("연결 안 됨", "계속하려면 인터넷에 연결하세요.", "계속"),
            ["no"] = ("Frakoblet", "Koble internett til før du fortsetter", "Fortsett"),
            ["sv"] = ("Frånkopplad", "Anslut till internet och fortsätt", "Fortsätt"),
        };

    /// <summary>The game has to start again. In its own languages it says so with the words of its dialog.</summary>
    public static readonly IReadOnlyDictionary<string, (string title, string message, string button)> ERROR =
        new Dictionary<string, (string, string, string)>
        {
            ["en"] = ("Oh, whiskers", "Something fell off the shelf. Let's start the game again.", "Continue"),
            ["ru"] = ("Ох, усы мои!", "Что-то упало с полки. Давай запустим игру заново.", "Дальше"),
            ["fr"] = ("Nom d'une moustache", "Quelque chose est tombé de l'étagère. On relance le jeu.", "Continuer"),
            ["de"] = ("Ach du Schnurrbart", "Da ist etwas vom Regal gefallen. Starten wir das Spiel neu.", "Weiter"),
            ["es"] = ("¡Por mis bigotes!", "Algo se ha caído de la estantería. Volvamos a abrir el juego.", "Continuar"),
            ["pt_br"] = ("Pelos meus bigodes!", "Alguma coisa caiu da estante. Vamos abrir o jogo de novo.", "Continuar"),
            ["pl"] = ("Na moje wąsy!", "Coś spadło z półki. Uruchommy grę jeszcze raz.", "Dalej"),
            ["it"] = ("Per tutti i baffi!", "Qualcosa è caduto dallo scaffale. Riavviamo il gioco.", "Continua"),
            ["nl"] = ("Bij mijn snorharen", "Er is iets van de plank gevallen. Laten we het spel herstarten.", "Verder"),
            ["tr"] = ("Vay bıyıklarım!", "Raftan bir şey düştü. Oyunu yeniden başlatalım.", "Devam"),
            ["ar"] = ("خطأ", "حدث خطأ ما. لنبدأ اللعبة من جديد.", "متابعة"),
            ["zh"] = ("错误", "出了点问题。让我们重新启动游戏。", "继续"),
            ["da"] = ("Fejl", "Noget gik galt. Vi starter spillet igen.", "Fortsæt"),
            ["ja"] = ("にゃんと！", "棚から何か落ちたようです。ゲームを再起動しましょう。", "次へ"),
            ["ko"] = ("오류", "문제가 생겼습니다. 게임을 다시 시작합니다.", "계속"),
            ["no"] = ("Feil", "Noe gikk galt. Vi starter spillet på nytt.", "Fortsett"),
            ["sv"] = ("Fel", "Något gick snett. Vi startar om spelet.", "Fortsätt"),
        };
}
