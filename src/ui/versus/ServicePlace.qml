import QtQuick
import Look

// Where a club plays: on this computer, or at a service that others have joined.
Paragraph {
    property string host

    rank: "small"
    color: Theme.textSoft
    text: host ? qsTr("Played at the service %1, with everybody who has joined it.").arg(host) : qsTr("Played on this computer, against clubs that it leads.")
}
