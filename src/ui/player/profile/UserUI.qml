import QtQuick
import Look

TabPage {
    id: root

    place: "locker_room"
    club: desk.side
    dim: 0.92
    Accessible.name: qsTr("Profile")

    CareerDesk { id: desk; marksOffers: true; figures: Row { id: attributes; x: -8 } }

    Card {
        id: fame
        anchors { top: desk.bottom; topMargin: 10 }
        width: parent.width; height: 100
        accent: Theme.gold

        Icon { id: crowd; x: 18; height: parent.height; size: 48; name: "campaign"; color: Theme.gold }
        Item {
            anchors { left: crowd.right; leftMargin: 16; right: parent.right; rightMargin: 18; top: parent.top; topMargin: 10 }

            Caption { id: prestigeText; width: parent.width - crowdSize.width - 12; height: 38; rank: "strong" }
            Row {
                id: crowdSize
                anchors.right: parent.right
                spacing: 8
                Caption { id: fansText; height: 38; font.bold: true; color: Theme.gold }
                Caption { height: 38; rank: "small"; text: "fans" }
            }
            FillBar { id: prestigeProgress; y: 40; width: parent.width; height: 14; color: Theme.gold }
            Row {
                y: 56
                visible: nextText.text
                spacing: 6
                Caption { height: 26; rank: "tiny"; text: qsTr("On the way to:", "a degree of fame follows") }
                Caption { id: nextText; width: Math.min(implicitWidth, parent.parent.width - x); height: 26; rank: "tiny"; font.bold: true }
            }
        }
    }
    Card {
        id: abilities
        anchors { top: fame.bottom; topMargin: 10; bottom: parent.bottom }
        width: parent.width

        Grid {
            id: content

            readonly property bool isTall: height >= 12 * 64
            readonly property real itemWidth: isTall ? width : (width - columnSpacing) / 2
            readonly property real itemHeight: height / rows

            anchors { fill: parent; margins: 8 }
            flow: Grid.TopToBottom
            rows: isTall ? 12 : 6
            columnSpacing: 8
        }
    }
}
