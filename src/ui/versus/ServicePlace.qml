import QtQuick
import Look

// Where a club plays: on this computer, or at a service that others have joined.
Paragraph {
    property string host
    property bool founds: false // the player founds a club here: he may have one at the other service
    property bool hasNext: false // there is another service, `next`; empty on this computer
    property string next

    readonly property string place: host ? qsTr("Played at the service %1, with everybody who has joined it.").arg(host) : qsTr("Played on this computer, against clubs that it runs.")
    readonly property string stays: next ? qsTr("If you have a club at %1, it stays there. The first page leads back to it.").arg(next)
        : qsTr("If you have a club on this computer, it stays there. The first page leads back to it.")

    rank: "small"
    color: Theme.textSoft
    text: founds && hasNext ? Typesetter.sentences(place, stays) : place
}
