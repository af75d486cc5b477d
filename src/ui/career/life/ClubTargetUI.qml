import QtQuick
import Look

// A speech before the season, and the club's target at its end.
Overlay {
    id: root

    property string speaker
    property string before // the club's rank of last season

    level: "results"
    Accessible.name: qsTr("Season target")

    entry: FadeInTransition { duration: 0.35 }
    exit: FadeOutTransition {}

    Rectangle { anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } color: Theme.night }
    Picture { id: office; x: -Theme.side; width: parent.width + 2 * Theme.side; height: parent.height * 0.72; picture: "Sprites/Background/office"; fillMode: Image.PreserveAspectCrop }
    Rectangle {
        anchors { left: office.left; right: office.right; bottom: office.bottom; bottomMargin: -1 }
        height: parent.height * 0.3
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.night, 0) }
            GradientStop { position: 1; color: Theme.night }
        }
    }
    PageTouch { id: hidden; label: "Go on"; enterKey: true; escapeKey: true; sound: "" }

    Card {
        id: card
        anchors { left: parent.left; right: parent.right; bottom: closeBtn.top; margins: Theme.margin; bottomMargin: 24 }
        height: Math.max(words.height + 2 * Theme.inner, 240)
        accent: Theme.gold

        Speaker { z: -1; x: 0; width: 290; who: "lawyer" }
        Speaker { z: -1; x: parent.width - width; width: 290; who: "treasurer" }
        Speaker { z: -1; width: 380; who: root.speaker }
        Column {
            id: words
            x: Theme.inner
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - 2 * x
            spacing: Theme.gap
            Paragraph { id: desText; height: Math.max(implicitHeight, 40); color: Theme.textSoft }
            Paragraph { id: lectureText; visible: text; lineHeight: 1.25 }

            // The target, above the rank of last season.
            Paragraph {
                id: targetText
                property bool large: false
                rank: large ? "title" : "strong"
                font.pixelSize: large ? 44 : Theme.strong
                color: large ? Theme.gold : Theme.text
                lineHeight: large ? 1 : 1.1
            }
            Row {
                visible: root.before && closeBtn.interactable
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 8
                Caption { height: 36; color: Theme.textSoft; text: "Last season:" }
                Caption { height: 36; font.bold: true; text: root.before }
            }
        }
    }
    Caption {
        visible: hidden.interactable
        anchors.centerIn: closeBtn
        rank: "small"
        text: "Click to go on"
    }
    ActionButton {
        id: closeBtn
        visible: interactable // else the faded button would take the touches that show the next words
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 32 }
        width: 420; height: 96
        enterKey: true
        escapeKey: true
    }
}
