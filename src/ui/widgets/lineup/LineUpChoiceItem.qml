import QtQuick
import Look

// A formation with its picture, or a tactic with its effects, to choose from.
Touchable {
    id: root

    property string name
    property string picture
    property string note
    property int attack: 0
    property int defence: 0
    property string remark   // "clash", "beats", "beaten"
    property bool beats: false // beats the opponent's tactic, whatever the remark
    property string beatenTactics // the tactics that it beats, one a line, while the opponent's is unknown
    property bool chosen: false

    readonly property bool isTactic: !picture
    readonly property bool clashes: remark === "clash" // its card needs a line for that, and leaves out the dots
    readonly property color letters: chosen ? Theme.ink : Theme.text

    ring: false
    width: isTactic ? 196 : 128; // three tactics fit between the arrows
    height: 140
    sound: "switch_select"

    Plate {
        anchors.fill: parent
        radius: 18
        color: root.chosen ? Qt.lighter(Theme.gold, 1.15) : root.hovered ? Theme.raised : Theme.panelLight
        toColor: root.chosen ? Theme.gold : Theme.panel
        edge: root.activeFocus ? 4 : 2
        edgeColor: root.activeFocus ? Theme.text : Theme.edge
    }
    Picture { visible: !root.isTactic; anchors.horizontalCenter: parent.horizontalCenter; y: 8; width: 72; height: 72; picture: root.picture }
    ClubName {
        x: 8; width: parent.width - 16
        y: root.beatenTactics ? 4 : root.isTactic ? 6 : 80; height: root.isTactic && !root.beatenTactics ? 56 : 32
        rank: "small"
        font.bold: true
        text: root.name
        color: root.letters
        horizontalAlignment: Text.AlignHCenter
    }
    Caption {
        visible: !root.isTactic && !root.clashes
        x: 8; y: 108; width: parent.width - 16; height: 24
        rank: "tiny"
        text: root.note
        color: root.chosen ? Theme.ink : Theme.textSoft
        horizontalAlignment: Text.AlignHCenter
    }
    Caption {
        x: 12; y: 70; width: parent.width - 2 * x; height: 26
        rank: "tiny"
        font.bold: true
        horizontalAlignment: Text.AlignHCenter
        color: root.chosen ? Theme.ink : Theme.good
        text: root.isTactic && root.beats && root.clashes ? qsTr("Beats theirs") : ""
    }
    Row {
        visible: root.isTactic && !(root.clashes && (root.beats || root.beatenTactics))
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.beatenTactics ? 36 : 68
        spacing: 20
        TacticDots { icon: "sports_soccer"; count: root.attack; color: root.letters }
        TacticDots { icon: "shield"; count: root.defence; color: root.letters }
    }
    Column {
        visible: root.beatenTactics
        x: 6; y: root.clashes ? 32 : 60; width: parent.width - 2 * x
        Caption { width: parent.width; height: 24; rank: "tiny"; horizontalAlignment: Text.AlignHCenter; color: root.letters; text: root.beatenTactics ? qsTr("Beats") : "" }
        Caption { width: parent.width; height: 50; rank: "tiny"; horizontalAlignment: Text.AlignHCenter; color: root.letters; font.bold: true; fontSizeMode: Text.FixedSize; elide: Text.ElideNone; lineHeight: 0.85; text: root.beatenTactics }
    }
    Caption {
        x: root.isTactic ? 12 : 6; width: parent.width - 2 * x; height: 26
        anchors { bottom: parent.bottom; bottomMargin: 10 }
        rank: "tiny"
        font.bold: true
        horizontalAlignment: Text.AlignHCenter
        color: root.chosen ? Theme.ink : root.remark === "beats" ? Theme.good : Theme.lackingOnBlue
        text: root.clashes ? (root.isTactic ? qsTr("Adds nothing in %1").arg(root.note) : qsTr("Wrong tactic"))
            : root.remark === "beats" ? qsTr("Beats theirs") : root.remark === "beaten" ? qsTr("Loses to theirs") : ""
    }
}
