import QtQuick
import Look

ClubPage {
    shortcuts: [
        Shortcut { id: rankBtn; icon: "leaderboard"; text: "Table"; sound: "normal_btn_click" },
        Shortcut { id: clRankBtn; icon: "emoji_events"; text: "Continental"; color: Theme.continental; sound: "normal_btn_click" },
        Shortcut { id: wclRankBtn; icon: "public"; text: "World Cup"; color: Theme.worldCup; sound: "normal_btn_click" },
        Shortcut { id: listBtn; icon: "groups"; text: "Squad"; sound: "normal_btn_click" },
        Shortcut { id: matchBtn; icon: "calendar_today"; text: "All matches"; sound: "normal_btn_click" }
    ]

    component Line: Column {
        property alias label: name.text
        property alias text: count.text
        Caption { id: name; width: parent.width; Squeeze.room: width; rank: "tiny"; horizontalAlignment: Text.AlignHCenter }
        Caption { id: count; width: parent.width; leftPadding: 10; rightPadding: 10; font.bold: true; horizontalAlignment: Text.AlignHCenter }
    }
    squad: EvenRow {
        width: parent.width
        Line { id: forwardText; label: "Forwards" }
        Line { id: midfieldText; label: "Midfielders" }
        Line { id: backText; label: "Defenders" }
        Line { id: goalkeeperText; label: "Goalkeepers" }
    }
}
