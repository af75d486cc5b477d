import QtQuick
import Look

TabPage {
    id: root

    property int board: 0
    readonly property var names: [qsTr("League titles"), qsTr("Players of the season"), qsTr("Top scorers"), qsTr("Most assists"), qsTr("Most tackles"), qsTr("Clean sheets")]
    readonly property var columns: [qsTr("Titles", "how often a club has won what the tab names"), averages[board], qsTr("Founded")]
    readonly property var averages: [qsTr("Points"), qsTr("G/A/T"), qsTr("Goals"), qsTr("Assists"),
                                     qsTr("Tackles", "in few letters"), qsTr("Sheets", "clean sheets, in few letters")]

    place: "stage"
    title: names[board]
    head: Row {
        spacing: 8
        Caption { height: 40; rank: "tiny"; text: "Counted again at" }
        Caption { id: nextRefreshTime; height: 40; rank: "tiny" }
    }

    Tabs {
        id: toggleGroup
        width: parent.width
        component Board: Tab { property string name; label: name }
        Board { icon: "emoji_events"; name: root.names[0] }
        Board { icon: "star"; name: root.names[1] }
        Board { icon: "sports_soccer"; name: root.names[2] }
        Board { icon: "switch_access_shortcut"; name: root.names[3] }
        Board { icon: "shield"; name: root.names[4] }
        Board { icon: "front_hand"; name: root.names[5] }
    }
    Caption {
        id: three
        visible: root.board === 1
        anchors { top: toggleGroup.bottom; topMargin: 8 }
        width: parent.width; height: 32
        Squeeze.room: width
        rank: "small"
        text: "G/A/T: his goals, assists and tackles in such a season"
        horizontalAlignment: Text.AlignHCenter
    }
    Card {
        anchors { top: three.visible ? three.bottom : toggleGroup.bottom; topMargin: three.visible ? 6 : 10; bottom: own.top; bottomMargin: 10 }
        width: parent.width
        Table {
            anchors { fill: parent; margins: 8 }
            keepsHead: true
            head: VersusRankListItem { heading: true; columns: root.columns; hasThree: root.board === 1 }
            ListArea { id: list; anchors.fill: parent }
            Empty { id: waiting; icon: "hourglass_top"; text: "Counting everybody’s cups" }
            Empty { id: nobodyYet; icon: "emoji_events"; text: "Nobody stands here yet. The first line is free." }
        }
    }
    Card {
        id: own
        anchors.bottom: parent.bottom
        width: parent.width; height: 92
        VersusRankListItem { id: myRankItem; x: 8; y: 8; width: parent.width - 16 }
    }
}
