import QtQuick
import Look

// The standard button. `kind` is "main" for what the player came for (one on a screen), "plain" for the rest, "danger"
// for what cannot be undone.
Touchable {
    id: root

    property string kind: "main"
    property string text
    property string icon
    property alias picture: pictureItem.picture
    property alias rank: label.rank
    property string note // a smaller line below the text, such as the price
    property alias noteFormat: noteLabel.textFormat
    property bool wraps: false // a long note takes two lines, and the button grows with it
    property bool lacking: false // the player cannot pay the price: the button is off
    property bool resting: false // off for a moment: it stays down and keeps its colours
    // A screen reader hears its texts with the page, as what Enter does.
    property bool isTold: enterKey && interactable && (!root.label || root.label === text)
    property bool isNoteTold: enterKey && interactable && !root.label
    property bool slim: false // looks lower than the area that takes touches, for rows

    readonly property var look: Theme.buttons[interactable || resting ? kind : "off"]
    readonly property real lip: 8
    readonly property real spare: slim ? 9 : 0

    readonly property real room: width - 2 * (slim || width < 200 ? 12 : Theme.inner) - sign // for its words
    readonly property real sign: icon || picture ? 52 : 0
    readonly property int fitting: Math.max(Theme.tiny, Math.min(Theme[rank], Math.floor(Theme[rank] * room / Math.max(whole.width, 1))))
    // Buttons side by side have letters of one size.
    readonly property int letters: Math.min(fitting, ...Array.from(parent ? parent.visibleChildren : [])
                                                        .filter(item => item.fitting && item.rank === rank && item.y === y).map(item => item.fitting))

    Accessible.description: root.label && !root.label.includes(text) ? text : "" // such as a price in diamonds
    ring: false
    interactable: !lacking
    implicitWidth: Math.max(200, Math.max(whole.width, noteLabel.implicitWidth) + sign + 2 * Theme.inner + 8)
    implicitHeight: Theme.touch + noteLabel.height - 26

    TextMetrics { id: whole; font { family: label.font.family; pixelSize: Theme[root.rank]; bold: true } text: root.text }

    // The thick lower edge that the face is pressed down to.
    Plate {
        anchors { fill: parent; topMargin: root.lip + root.spare; bottomMargin: root.spare }
        radius: 22
        color: root.look.lip
    }

    Plate {
        width: parent.width; height: parent.height - root.lip - 2 * root.spare
        y: root.spare + (root.pressed || root.resting ? root.lip - 2 : 0)
        radius: 22
        color: root.hovered ? Qt.lighter(root.look.top, 1.06) : root.look.top
        toColor: root.look.bottom
        edge: root.found ? 5 : 2 // a white edge on gold must be wide to be seen
        edgeColor: root.found ? Theme.text : Qt.lighter(root.look.top, 1.15)

        Row {
            id: content
            anchors.centerIn: parent
            spacing: 12

            Picture {
                id: pictureItem
                visible: picture
                width: 44; height: 44
                anchors.verticalCenter: parent.verticalCenter
            }
            Icon {
                visible: root.icon
                name: root.icon
                size: 40
                color: root.look.letters
                anchors.verticalCenter: parent.verticalCenter
            }
            Column {
                readonly property color letters: !root.lacking ? root.look.letters
                                                 : root.interactable && root.kind !== "plain" ? Theme.lacking
                                                                                              : Theme.lackingOnBlue

                anchors.verticalCenter: parent.verticalCenter

                Caption {
                    id: label
                    Accessible.ignored: root.isTold
                    rank: "strong"
                    text: root.text
                    color: root.note ? root.look.letters : parent.letters
                    font.pixelSize: root.letters
                    width: Math.min(Math.max(implicitWidth, noteLabel.width), root.room)
                    Squeeze.room: root.room
                    height: !root.note ? implicitHeight : root.rank === "title" ? 42 : 36 // keeps its letters from those of the note
                    horizontalAlignment: Text.AlignHCenter
                }
                Caption {
                    id: noteLabel
                    Accessible.ignored: root.isNoteTold
                    visible: root.note
                    rank: "tiny"
                    text: root.note
                    color: parent.letters
                    width: Math.min(implicitWidth, root.room)
                    Squeeze.room: root.wraps ? 0 : root.room
                    height: root.wraps ? Math.max(26, contentHeight) : 26
                    wrapMode: root.wraps ? Text.WordWrap : Text.NoWrap
                    horizontalAlignment: Text.AlignHCenter
                    anchors.horizontalCenter: parent.horizontalCenter
                }
            }
        }
    }
}
