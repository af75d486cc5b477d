import QtQuick
import Look

// The side before a half. After the first one, the figures of the match lie where the bench is.
Overlay {
    id: root

    property string own        // "home" or "away"
    property bool isHalf: false
    property int homeStrength: 0 // of a man, on average
    property int awayStrength: 0

    Accessible.name: "Line-up"

    entry: FadeInTransition { duration: 0.2 }
    exit: FadeOutTransition { duration: 0.2 }

    Backdrop { place: "stadium"; dim: 0.55 }
    MouseArea { anchors.fill: parent }

    // Who plays whom. The opponent can be looked at.
    Item {
        id: bar
        x: 20; y: 12
        width: parent.width - 2 * x; height: 104

        component Name: Caption { y: 14; width: 186; height: 34; rank: "small"; font.bold: true; color: Theme.text }
        component Note: Caption { y: 50; width: 186; height: 44; rank: "tiny"; wrapMode: Text.Wrap; lineHeight: 0.9; verticalAlignment: Text.AlignTop; elide: Text.ElideRight }
        component Strength: Row {
            property int value
            property bool isBetter
            visible: !root.isHalf && value > 0
            y: 50
            spacing: 8
            Caption { height: 40; rank: "small"; text: "Strength" }
            Caption { height: 40; rank: "strong"; text: parent.value; color: parent.isBetter ? Theme.good : Theme.text }
        }

        Card { anchors.fill: parent }
        Picture { id: homeIcon; x: 12; y: 16; width: 72; height: 72 }
        Name { id: homeName; x: 94; color: root.own === "home" ? Theme.own : Theme.text }
        Note { id: homeNote; visible: root.isHalf; x: 94 }
        Strength { x: 94; value: root.homeStrength; isBetter: value > root.awayStrength }

        Picture { id: awayIcon; x: parent.width - 84; y: 16; width: 72; height: 72 }
        Name { id: awayName; x: parent.width - 94 - width; color: root.own === "away" ? Theme.own : Theme.text; horizontalAlignment: Text.AlignRight }
        Note { id: awayNote; visible: root.isHalf; x: parent.width - 94 - width; horizontalAlignment: Text.AlignRight }
        Strength { x: parent.width - 94 - width; value: root.awayStrength; isBetter: value > root.homeStrength }

        Caption { id: scoreText; anchors.centerIn: parent; width: 112; height: 80; rank: "title"; horizontalAlignment: Text.AlignHCenter }

        Touchable {
            id: opponentBtn
            label: "The opponent"
            x: root.own === "home" ? parent.width / 2 : 0
            width: parent.width / 2; height: parent.height
            Icon {
                x: root.own === "home" ? parent.width - width - 8 : 8
                y: 6
                name: "info"; size: 26
                color: Theme.gold
            }
        }
    }

    LineUpEditor {
        id: editor
        anchors { left: parent.left; right: parent.right; top: bar.bottom; bottom: nextBtn.top; leftMargin: 20; rightMargin: 20; topMargin: 10; bottomMargin: 12 }
    }
    ActionButton {
        id: nextBtn
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
        width: parent.width - 40; height: 96
        icon: "sports_soccer"
        enterKey: !root.isHalf
        sound: "scene_cut"
    }

    Card {
        id: halfPanel
        visible: root.isHalf
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: 20; rightMargin: 20; bottomMargin: 12 }
        height: 340
        accent: Theme.gold

        MouseArea { anchors.fill: parent }
        HalftimeStatisticsContainer { id: figures; x: 20; y: 10; width: parent.width - 40 }
        ActionButton {
            id: halfBtn
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 10 }
            width: parent.width - 40; height: 92
            icon: "record_voice_over"
            text: "Talk to your men"
            enterKey: root.isHalf
        }
    }
}
