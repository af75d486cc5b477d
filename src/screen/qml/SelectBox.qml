import QtQuick
import Look

// Shows the chosen one of several options; a touch opens the list of all, below it or above, where there is room. In a low
// window the list may cover a part of it.
Touchable {
    id: root

    property var options: [] // { text, picture }
    property string title // what is chosen, for screen readers
    property int value: 0
    property bool open: false
    readonly property var chosen: options[value]

    ring: false
    implicitWidth: 300; implicitHeight: Theme.touch
    Accessible.role: Accessible.ComboBox
    Accessible.name: title ? title + ": " + words : words
    onClicked: open = options.length > 0
    onVisibleChanged: open = false
    Window.onWindowChanged: open = false // its screen was closed
    onOpenChanged: {
        if (open) list.place()
        list.parent.keysWithin = open ? list : null
        list.visible = open
        each.model = open ? options : []
        if (open && activeFocus) list.enter()
        else if (list.entered) list.leave()
    }

    Plate {
        anchors.fill: parent
        radius: 18
        color: root.pressed ? Theme.panel : Theme.raised
        edge: root.activeFocus ? 3 : 2
        edgeColor: root.activeFocus ? Theme.text : root.open ? Theme.gold : Theme.edge

        Caption {
            anchors { fill: parent; leftMargin: 20; rightMargin: 56 }
            text: root.chosen ? root.chosen.text : ""
        }
        Icon {
            anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
            name: root.open ? "expand_less" : "expand_more"
        }
    }

    // Lies over the whole screen, so that a touch beside the list closes it. When keys have opened the list, the focus
    // goes to the chosen option, and back when the list closes.
    Item {
        id: list

        readonly property real rowHeight: Theme.touch
        property bool entered: false

        function enter() {
            entered = true
            area.contentY = Math.max(0, Math.min((root.value - 2) * rowHeight, rows.height - area.height))
            each.itemAt(root.value).forceActiveFocus()
        }
        function leave() {
            entered = false
            root.forceActiveFocus()
        }

        function place() {
            let screen = root
            while (screen.parent && !(screen instanceof ScreenRoot)) screen = screen.parent
            parent = screen
            let corner = root.mapToItem(screen, 0, 0)
            let below = corner.y + root.height + 6, above = corner.y - plate.height - 6
            let lowest = screen.height - plate.height
            plate.x = corner.x
            plate.y = below < lowest || above < 0 ? Math.min(below, lowest) : above
        }

        visible: false
        anchors.fill: parent
        z: 1

        PageTouch { label: "Close"; sound: ""; byKeys: false; escapeKey: true; onClicked: root.open = false }
        Plate {
            id: plate
            width: root.width
            height: Math.min(root.options.length, 6) * list.rowHeight + 12
            radius: 18
            color: Theme.panel
            edge: 2
            edgeColor: Theme.edge

            Shadow { z: -1 }
            Flickable {
                id: area
                anchors { fill: parent; margins: 6 }
                clip: true
                contentHeight: rows.height

                Item {
                    id: rows
                    width: parent.width; height: root.options.length * list.rowHeight

                    Repeater {
                        id: each

                        Touchable {
                            required property int index
                            required property var modelData

                            y: index * height
                            width: rows.width; height: list.rowHeight
                            sound: "switch_select"
                            onClicked: {
                                root.value = index
                                root.open = false
                            }

                            Picture {
                                anchors.fill: parent
                                picture: modelData.picture
                                fillMode: Image.Stretch
                            }
                            Caption {
                                anchors { fill: parent; leftMargin: 16; rightMargin: 16 }
                                text: modelData.text
                                color: index === root.value ? Theme.gold : Theme.text
                            }
                        }
                    }
                }
            }
        }
    }
}
