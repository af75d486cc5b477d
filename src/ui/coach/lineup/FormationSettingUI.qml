import QtQuick
import Look

// The line-up before each half. At half time the figures of the match cover the bench.
Overlay {
    id: root

    property bool isHalfTime: false
    property bool canLeave: false // the match can be left for later

    Accessible.name: qsTr("Line-up")

    entry: FadeInTransition { duration: 0.2 }
    exit: FadeOutTransition { duration: 0.2 }

    Backdrop { place: "stadium"; club: bar.host; dim: 0.55; framed: true }
    MouseArea { anchors.fill: parent }

    LineUpBar { id: bar; x: 20; y: 12; width: parent.width - 2 * x; hasNotes: root.isHalfTime }
    LineUpEditor {
        id: editor
        isBenchCovered: root.isHalfTime
        anchors { left: parent.left; right: parent.right; top: bar.bottom; bottom: nextBtn.top; leftMargin: 20; rightMargin: 20; topMargin: 10; bottomMargin: 12 }
    }
    IconButton {
        id: backBtn
        visible: root.canLeave
        anchors { left: parent.left; leftMargin: 20; verticalCenter: nextBtn.verticalCenter }
        width: 88
        plate: Theme.panelLight
        icon: "arrow_back"
        label: "Back"
        escapeKey: true
    }
    ActionButton {
        id: nextBtn
        visible: !root.isHalfTime // at half time the figures come first
        anchors { right: parent.right; rightMargin: 20; bottom: parent.bottom; bottomMargin: 20 }
        width: parent.width - 40 - (root.canLeave ? backBtn.width + 12 : 0); height: 96
        kind: editor.sparesTired ? "plain" : "main"
        icon: "sports_soccer"
        enterKey: !root.isHalfTime
        leads: true
        sound: root.isHalfTime ? "normal_btn_click" : "scene_cut"
    }

    Chip {
        id: titleBack
        visible: root.isHalfTime && !editor.worry // which stands in the same place
        anchors { left: halfPanel.left; bottom: halfPanel.top; bottomMargin: 22 }
        rank: "strong"
        text: "Half-time"
        color: Theme.sunken
    }
    Card {
        id: halfPanel
        visible: false
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: 20; rightMargin: 20; bottomMargin: 12 }
        height: 358
        accent: Theme.gold

        MouseArea { anchors.fill: parent }
        HalftimeStatisticsContainer { id: figures; x: 20; y: 24; width: parent.width - 40 }
        ActionButton {
            id: changeBtn
            anchors { left: parent.left; leftMargin: 20; right: playOnBtn.left; rightMargin: 12; bottom: parent.bottom; bottomMargin: 10 }
            height: 92
            icon: "swap_vert"
            kind: "plain"
            text: "Make your changes"
        }
        ActionButton {
            id: playOnBtn
            anchors { right: parent.right; rightMargin: 20; bottom: parent.bottom; bottomMargin: 10 }
            width: 236; height: 92
            text: "Play on"
            enterKey: root.isHalfTime
            leads: true
        }
    }

    // "Half-time" over the pitch, before it becomes the title.
    Item {
        component Words: Caption {
            visible: false
            anchors.fill: parent
            rank: "huge"
            font.pixelSize: 92
            horizontalAlignment: Text.AlignHCenter
            text: "Half-time"
            Accessible.ignored: true // the title says it
        }

        anchors { left: parent.left; right: parent.right; top: editor.top; topMargin: (halfPanel.y - editor.y) / 2 - height }
        height: 150

        Rectangle {
            id: expressionImg
            visible: false
            anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side }
            color: "#D80B1526"
            Rectangle { width: parent.width; height: 4; color: Theme.gold }
            Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 4; color: Theme.gold }
        }
        Words { id: expressionCopy }
        Words { id: expressionText }
    }
}
