import QtQuick
import Look

ListPanel {
    id: root

    property string portrait
    property string side
    property string name
    property bool keeper: false

    title: "Your record"
    accent: Theme.gold

    tabs: Tabs {
        id: tabs
        Tab { text: "All" }
        Tab { text: "League" }
        Tab { text: "Continental" }
        Tab { text: "World Cup" }
    }

    PersonalSummaryTop { id: top; portrait: root.portrait; side: root.side; name: root.name }
    Item {
        id: table
        y: top.height + 10
        width: parent.width; height: parent.height - y - sum.height - 8
        ListArea { id: list; anchors.fill: parent }
    }
    // The sum of all seasons, below the last one.
    PersonalSummaryRow {
        id: sum
        y: table.y + Math.min(table.height, list.contentHeight) + 8
        visible: table.visible
        odd: true
        title: "In total"
    }
    // The club's stadium fills the rest of the page.
    Item {
        y: (table.visible ? sum.y + sum.height : top.height) + 10
        width: parent.width; height: parent.height - y
        visible: top.visible && height > 200

        Picture {
            id: ground
            width: parent.width; height: parent.height - 40
            fillMode: Image.PreserveAspectCrop
            picture: root.side ? root.side.replace("/ClubIcon/", "/ClubStadium/") : "Sprites/Background/stadium"
        }
        Rectangle {
            anchors { fill: ground; topMargin: ground.height * 0.6; bottomMargin: -1 }
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.alpha(Theme.panel, 0) }
                GradientStop { position: 0.9; color: Theme.panel }
            }
        }
        Paragraph { anchors { bottom: parent.bottom; bottomMargin: 8 } color: Theme.text; text: "The rest of the book is still blank." }
    }
    Empty { id: emptyText; icon: "history_edu"; text: "Not a line yet. Play here first, boast later." }
}
