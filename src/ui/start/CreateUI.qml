import QtQuick
import Look

StartPage {
    id: root

    title: positions.enabled ? qsTr("A new footballer") : qsTr("Your heir")

    // The new footballer, if the window is high enough.
    Card {
        id: who
        visible: root.height >= 1280
        width: parent.width; height: 176
        lit: true

        Bust { id: bust; picture: String(portraits.selected + 1); side: nationalGroup.flag }
    }
    Row {
        id: nameRow
        x: who.visible ? bust.width + 12 : 0
        y: who.visible ? (who.height - height) / 2 : 0
        width: parent.width - x - (who.visible ? 12 : 0)
        spacing: 12
        InputBox { id: nameInputField; width: parent.width - rdNameBtn.width - 12; placeholder: "Name on the shirt"; maximumLength: 24 }
        IconButton { id: rdNameBtn; icon: "casino"; label: "Another name"; sound: "" }
    }
    Choice {
        id: portraits
        anchors { top: who.visible ? who.bottom : nameRow.bottom; topMargin: 8 }
        width: parent.width; height: 124
        Row {
            spacing: 16
            Repeater {
                model: 5
                PictureChoice { required property int index; picture: "Sprites/Face/" + (index + 1) + "/" + nationalGroup.flag; label: qsTr("Face %1").arg(index + 1) }
            }
        }
    }
    NationalChoice { id: nationalGroup; anchors { top: portraits.bottom; topMargin: 4 } }

    // Chooses his position on a pitch. The places are in the order of the positions' ids.
    Pitch {
        id: pitch
        anchors { top: nationalGroup.bottom; topMargin: 8; bottom: about.top; bottomMargin: 8 }
        width: parent.width

        Choice {
            id: positions
            anchors.fill: parent

            Repeater {
                model: [[0.64, 0.1], [0.36, 0.1], [0.12, 0.16], [0.88, 0.16], [0.5, 0.36], [0.12, 0.46], [0.88, 0.46],
                    [0.36, 0.61], [0.64, 0.62], [0.12, 0.78], [0.88, 0.78], [0.3, 0.88], [0.5, 0.9]]
                PictureChoice {
                    required property int index
                    required property var modelData
                    width: Theme.touch; height: width
                    x: modelData[0] * positions.width - width / 2
                    y: Math.max(0, Math.min(modelData[1] * positions.height, positions.height - height / 2) - height / 2)
                    picture: "Sprites/PositionIcon/" + (index + 1)
                    grey: !positions.enabled && !on // an heir keeps the position of his family
                }
            }
        }
    }
    Spoken { text: rdNameBtn.activeFocus ? nameInputField.text : "" }
    Spoken { text: roleText.text + ". " + roleDescription.text }
    Column {
        id: about
        anchors { bottom: createBtn.top; bottomMargin: 18 }
        width: parent.width
        Caption { id: roleText; anchors.horizontalCenter: parent.horizontalCenter; height: 40; rank: "strong"; color: Theme.gold }
        Paragraph { id: roleDescription; height: 64; Squeeze.room: width; lineHeight: 1; rank: "small"; maximumLineCount: 2 }
    }
    ActionButton {
        id: createBtn
        anchors.bottom: parent.bottom
        width: parent.width; height: 100
        rank: "title"
        text: "Sign the form"
        enterKey: true; binding: true
        sound: "start_btn"
    }
}
