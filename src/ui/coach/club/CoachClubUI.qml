import QtQuick
import Look

ClubPage {
    shortcuts: [
        Shortcut { id: rankBtn; icon: "leaderboard"; text: "Table"; sound: "normal_btn_click" },
        Shortcut { id: clRankBtn; icon: "emoji_events"; text: "Continental"; color: Theme.continental; sound: "normal_btn_click" },
        Shortcut { id: listBtn; icon: "groups"; text: "Squad"; sound: "normal_btn_click" },
        Shortcut { id: matchBtn; icon: "calendar_today"; text: "All matches"; sound: "normal_btn_click" }
    ]
    besideCaptain: [
        Icon { width: 32; height: 40; name: "account_balance"; size: 28; color: Theme.good },
        Caption { id: assetText; height: 40; font.bold: true; color: Theme.good }
    ]
    squad: Grid { id: positions; width: parent.width; columns: 2; columnSpacing: 16 }
}
