import QtQuick
import Look

// A footballer on the market: where he plays, how good he is, and what he costs. A touch deals with him.
TableRow {
    id: root

    property string action
    property bool isTooExpensive: false
    property string note
    property int stars: 0 // of his season
    property string kind // "squad" shows the form instead of the club, "deals" the date instead of the position

    readonly property var deeds: ({ buy: qsTr("Sign %1"), talk: qsTr("Talk to %1"), sell: qsTr("Sell %1"), keep: qsTr("Keep %1") })
    readonly property var icons: ({ buy: "chevron_right", talk: "record_voice_over", sell: "sell", keep: "undo", yes: "check_circle", no: "cancel", comes: "login", goes: "logout" })

    rises: true
    height: heading ? 44 : Theme.rowHeight(root, Theme.touch)
    spacing: 6

    Cell {
        id: positionText; title: root.kind === "deals" ? qsTr("Date") : qsTr("Pos."); sort: "position"
        width: root.kind === "deals" ? 84 : 46; rank: "tiny"; color: isHead ? Theme.textSoft : Theme.gold
    }
    Face { id: face }
    NameCell { id: nameText; title: "Footballer"; sort: "player"; note: root.note; noteLines: root.kind === "squad" ? 1 : 2 }
    Cell {
        id: clubs
        readonly property real badge: buyerIcon.visible ? 40 : 46
        title: root.kind === "squad" ? qsTr("Season") : qsTr("Club"); sort: root.kind === "squad" ? "form" : "club"
        width: root.kind === "deals" ? 84 : root.kind !== "squad" ? 56 : isHead ? 96 : 78 // a long head takes some of the room above the names
        horizontalAlignment: Text.AlignHCenter
        Picture { id: clubIcon; visible: picture; x: buyerIcon.visible ? 0 : (parent.width - width) / 2; anchors.verticalCenter: parent.verticalCenter; width: clubs.badge; height: width }
        Picture { id: buyerIcon; visible: picture; anchors { right: parent.right; verticalCenter: parent.verticalCenter } width: clubs.badge; height: width }
        Row {
            visible: root.kind === "squad" && !root.heading
            anchors.centerIn: parent
            Repeater {
                model: 3
                Icon { required property int index; name: index < root.stars ? "star" : "star_border"; size: 20; width: 18; color: index < root.stars ? Theme.gold : Theme.textFaint }
            }
        }
    }
    Cell { id: scoreText; visible: root.kind !== "deals"; title: "Strength"; sort: "score"; width: 92; rank: "strong" }
    Cell {
        id: priceText
        title: "Price"; sort: "price"; width: Theme.sumWidth()
        fontSizeMode: Text.HorizontalFit // billions get smaller letters
        font.bold: !isHead
        color: isHead ? Theme.textSoft : root.isTooExpensive ? Theme.lackingOnBlue : Theme.text
    }
    Icon {
        visible: root.kind !== "deals" // deals of other clubs cannot be touched
        anchors.verticalCenter: parent.verticalCenter
        width: 32
        name: root.icons[root.action] || ""; size: 30
        color: ["yes", "comes"].includes(root.action) ? Theme.good : ["no", "goes"].includes(root.action) ? Theme.poor : Theme.textSoft
    }
    Touchable {
        id: btn
        parent: root
        visible: !root.heading
        anchors.fill: parent
        label: (root.deeds[root.action] || "%1").arg(nameText.text)
        interactable: root.action in root.deeds
        Plate { visible: parent.hovered && parent.interactable; anchors.fill: parent; color: "transparent"; edge: 2; edgeColor: Theme.edge; radius: 12 }
    }
}
