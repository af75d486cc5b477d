import QtQuick
import Look

ResultSheet {
    ListArea { id: fixtures; anchors.fill: parent }
    Empty { id: emptyText; text: "Nobody else has played" }
}
