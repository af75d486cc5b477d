import QtQuick
import Look

// Where a club plays: on this computer, or at a service that others have joined.
Paragraph {
    property string host
    property bool founds: false // the player founds a club here: he may have one at the other service
    property bool hasNext: false // there is another service, `next`; empty on this computer
    property string next
    property string known // another service at which he has a club: perhaps the same one, which he has joined by another name

    readonly property string place: host ? qsTr("Played at the service %1, with everybody who has joined it.").arg(host) : qsTr("Played on this computer, against clubs that it runs.")
    readonly property string stays: known && known !== next ? qsTr("If you are looking for your club at %1, start the game with “%2”.").arg(known).arg("./play --service " + known)
        : next ? qsTr("If you have a club at %1, it stays there. The first page leads back to it.").arg(next)
        : qsTr("If you have a club on this computer, it stays there. The first page leads back to it.")

    rank: "small"
    color: Theme.textSoft
    text: founds && hasNext ? Typesetter.sentences(place, stays) : place
}
