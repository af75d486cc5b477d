import QtQuick
import Look

ListPanel {
    title: "Who becomes a coach?"
    bodyHeight: list.count ? list.count * 106 + 156 : 560

    Table {
        anchors { fill: parent; bottomMargin: 112 }
        head: CoachTemplateRow { heading: true }
        ListArea { id: list; anchors.fill: parent; spacing: 2 }
    }

    // Shown while no footballer has retired.
    Column {
        id: emptyText
        width: parent.width
        spacing: Theme.inner

        Item {
            width: parent.width; height: 330
            clip: true
            Picture { anchors.fill: parent; picture: "Sprites/Horizon/training"; fillMode: Image.PreserveAspectCrop }
            Repeater {
                model: [{ man: 12, at: 0.17, size: 240 }, { man: 41, at: 0.83, size: 240 }, { man: 18, at: 0.5, size: 320 }]
                Picture {
                    required property var modelData
                    anchors.bottom: parent.bottom
                    x: parent.width * modelData.at - width / 2
                    width: modelData.size; height: width
                    picture: "Sprites/Stranger/" + modelData.man
                }
            }
            Picture { anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } width: 120; height: 120; picture: "Sprites/Object/whistle" }
        }
        Paragraph { color: Theme.text; text: "None of your footballers has retired yet" }
    }
    ActionButton {
        id: createBtn
        anchors.bottom: parent.bottom
        width: parent.width; height: 96
        text: "Give him the whistle"
        enterKey: true
    }
}
