import QtQuick
import Look

ResultSheet {
    id: root

    title: "The shortlist"
    place: "stage"

    component Name: Card {
        property alias text: name.text
        property alias color: name.color
        width: parent ? parent.width : 600; height: 84
        visible: text
        Caption { id: name; anchors { fill: parent; leftMargin: 20; rightMargin: 20 } rank: "strong"; horizontalAlignment: Text.AlignHCenter }
    }

    ScrollArea {
        anchors.fill: parent

        Picture { id: honorIcon; anchors.horizontalCenter: parent.horizontalCenter; width: 190; height: 190 }
        Picture { id: honorTitleIcon; anchors.horizontalCenter: parent.horizontalCenter; width: 500; height: 84 }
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
