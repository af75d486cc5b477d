import QtQuick
import Look

ResultSheet {
    id: root

    readonly property bool isLow: height < 1200
    readonly property real free: height - 1280 // height that only a tall window has

    title: "The shortlist"
    Accessible.description: [nameText1, nameText2, nameText3].map(name => name.text).filter(Boolean).join(", ") + ". " + qsTr("Enter: %1").arg(buttonText)
    place: "stage"
    sound: "normal_btn_click"

    component Name: Card {
        property alias text: name.text
        property bool own: false
        property alias face: portrait.picture
        width: parent ? parent.width : 600; height: root.isLow ? 72 : root.free > 0 ? 104 : 84
        visible: text
        accent: own ? Theme.own : "transparent"
        Picture { id: portrait; x: 12; anchors.verticalCenter: parent.verticalCenter; width: parent.height - 12; height: width }
        Caption { id: name; anchors { fill: parent; leftMargin: parent.height + 20; rightMargin: 20 } rank: "strong"; color: parent.own ? Theme.own : Theme.text }
    }

    Column {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        spacing: root.isLow ? 10 : root.free > 0 ? 24 : Theme.gap

        Picture { id: honorIcon; anchors.horizontalCenter: parent.horizontalCenter; width: root.isLow ? 168 : Math.min(210 + Math.max(root.free, 0) * 0.6, 400); height: width }
        Picture { id: honorTitleIcon; anchors.horizontalCenter: parent.horizontalCenter; width: 500; height: root.isLow ? 68 : 84 }
        Paragraph { id: messageText; rank: "strong" }
        Column {
            width: parent.width
            spacing: 10
            Name { id: nameText1 }
            Name { id: nameText2 }
            Name { id: nameText3 }
            Paragraph { id: ruweiTipsText; rank: "small" }
        }
        Sheet {
            spacing: 0
            Fact { id: mineRankText; icon: "shield"; label: "Your club" }
            Fact { id: championsLeagueRank; icon: "emoji_events"; label: "Continental Cup" }
        }
    }
}
