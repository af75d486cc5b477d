import QtQuick
import Look

// A footballer whom the coach lined up most often, with his goals, assists and tackles.
Card {
    id: root

    property int goals: 0
    property int assists: 0
    property int steals: 0
    property string deeds // all three in words, for a screen reader

    width: parent ? (parent.width - 2 * parent.spacing) / 3 : 214; height: parent ? parent.height : 196

    component Deed: Row {
        property alias icon: sign.name
        property alias text: count.text
        spacing: 2
        Icon { id: sign; height: 30; size: 22; color: Theme.gold }
        Caption { id: count; height: 30; rank: "small"; font.bold: true; color: Theme.text; Accessible.ignored: true }
    }

    Picture { id: face; anchors.horizontalCenter: parent.horizontalCenter; y: 10; width: Math.min(root.height - 112, root.width - 12); height: width }
    ClubName { id: nameText; x: 6; y: root.height - 100; width: parent.width - 12; height: 56; rank: "small"; font.bold: true; color: Theme.text; horizontalAlignment: Text.AlignHCenter }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - 42
        spacing: 12
        Accessible.role: Accessible.StaticText
        Accessible.name: root.deeds
        Deed { icon: "sports_soccer"; text: root.goals }
        Deed { icon: "switch_access_shortcut"; text: root.assists }
        Deed { icon: "shield"; text: root.steals }
    }
}
