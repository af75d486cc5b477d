import QtQuick
import Look

ListPanel {
    id: root

    property string results // pictures of the last five, the oldest first

    title: qsTr("Matches", "a page")
    accent: Theme.versus

    tabs: Tabs {
        id: tabs
        Tab { icon: "shield"; text: "One club"; sound: "normal_btn_click" }
        Tab { icon: "groups"; text: "All clubs"; sound: "normal_btn_click" }
    }

    Item {
        id: clubHead
        width: parent.width; height: visible ? 108 : 0

        Picture { id: clubIcon; width: 92; height: 92 }
        Caption { id: clubRank; x: 104; height: 48; rank: "title"; color: Theme.gold }
        Caption { id: clubName; x: 104 + (clubRank.text ? clubRank.implicitWidth + 14 : 0); width: parent.width - x; Squeeze.room: width; height: 48; rank: "strong" }
        Caption { id: resultText; x: 104; y: 48; width: 260; height: 44; color: Theme.textSoft }
        Row {
            anchors { right: parent.right; rightMargin: 8 }
            y: 50
            spacing: 6
            Repeater {
                model: root.results ? root.results.split(" ") : []
                Picture { required property string modelData; width: 40; height: 40; picture: "Sprites/VersusImg/" + modelData }
            }
        }
    }
    ListArea { id: list; anchors { left: parent.left; right: parent.right; top: clubHead.bottom; bottom: parent.bottom } spacing: 2 }
}
