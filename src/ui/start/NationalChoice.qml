import QtQuick
import Look

// The countries that most players come from, the player's own if it is another one, and a button for all others.
Choice {
    id: root

    property alias chosen: nameText.text
    property string flag
    property bool isOther: false // none of the flags below is chosen
    property bool ofClub: false  // chooses the country of a club

    width: parent ? parent.width : 664; height: 132

    component Flag: PictureChoice { width: 88; height: 88 }

    Caption { height: 40; rank: "small"; text: root.ofClub ? qsTr("Country (gives no advantage)") : qsTr("Country") }
    Caption { id: nameText; anchors.right: parent.right; height: 40; font.bold: true }
    Picture { visible: root.isOther; anchors { right: nameText.left; rightMargin: 10; verticalCenter: nameText.verticalCenter } width: 44; height: 33; picture: root.flag }
    Row {
        y: 44
        spacing: 8
        Flag { id: country1 }
        Flag { id: country2 }
        Flag { id: country3 }
        Flag { id: country4 }
        Flag { id: country5 }
        Flag { id: country6; visible: !mineToggle.visible }
        Flag { id: mineToggle }
    }
    ActionButton { id: otherBtn; anchors.right: parent.right; y: 48; width: 88; height: 88; kind: "plain"; icon: "public"; label: "Other countries" }
    Plate {
        visible: root.isOther
        // Stays inside the focus edge.
        anchors { fill: otherBtn; bottomMargin: otherBtn.activeFocus ? 13 : 8; margins: otherBtn.activeFocus ? 5 : 0 }
        radius: otherBtn.activeFocus ? 18 : 24; color: "transparent"; edge: 4; edgeColor: Theme.gold
    }
}
