import QtQuick
import Look

TabPage {
    place: "locker_room"
    club: desk.side
    dim: 0.92
    Accessible.name: qsTr("Profile")

    CareerDesk { id: desk }

    Card {
        anchors { top: desk.bottom; topMargin: 10; bottom: trainers.top; bottomMargin: 10 }
        width: parent.width

        Grid {
            id: content

            readonly property bool isTall: height >= 6 * 56
            readonly property real itemWidth: isTall ? width : (width - columnSpacing) / 2
            readonly property real itemHeight: height / rows

            anchors { fill: parent; margins: 8 }
            flow: Grid.TopToBottom
            rows: isTall ? 6 : 3
            columnSpacing: 8
        }
    }
    EvenRow {
        id: trainers
        anchors.bottom: parent.bottom
        width: parent.width; height: 128
        spacing: 12
        TrainerSlot { id: powerTrainer; gain: qsTr("their stamina") }
        TrainerSlot { id: tacticsTrainer; gain: qsTr("your tactics") }
    }
}
