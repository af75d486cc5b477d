import QtQuick
import Look

// An honour: in colour once it was won, grey until then.
Touchable {
    id: root

    property bool achieved: false
    property alias name: nameText.text
    property alias picture: honorImg.picture

    width: 208; height: parent ? parent.height - 6 : 242
    label: nameText.text
    sound: interactable ? "normal_btn_click" : ""

    Card { anchors.fill: parent; accent: root.achieved ? Theme.gold : "transparent" }
    Item {
        id: haloGroup
        anchors.centerIn: honorImg
        width: 10; height: 10
        component Light: Picture { anchors.centerIn: parent; width: honorImg.width * 1.28; height: width; picture: "Sprites/Light/gold"; smooth: true }
        Light {}
        Light { rotation: 15 }
    }
    Picture { id: halo; anchors.centerIn: honorImg; width: honorImg.width * 0.58; height: width; picture: "Sprites/Light/burst" }
    Picture { id: honorImg; anchors.horizontalCenter: parent.horizontalCenter; y: (nameText.y - height) / 2 + 5; width: Math.min(root.height - 110, 192); height: width; grey: !root.achieved }
    Paragraph {
        id: nameText
        x: 4; y: parent.height - 40 - height; width: parent.width - 8; height: Math.max(56, 27 * lineCount)
        rank: "tiny"
        lineHeight: 0.9
        maximumLineCount: 4 // for other languages
        color: root.achieved ? Theme.text : "#A6B1CA"
    }
    Caption { id: countText; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 8 } rank: "small"; font.bold: true; color: Theme.gold }
    Caption { id: notAchieveText; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 8 } rank: "tiny"; text: "Not yet" }
}
