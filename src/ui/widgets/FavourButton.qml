import QtQuick
import Look

// Asks for a favour. The note says how many are left, and when the next one comes back.
ActionButton {
    property int favours: 0
    property string next // a day; empty while none is missing

    interactable: favours > 0
    sound: ""
    note: !next ? qsTr("%1 left").arg(favours) : favours ? qsTr("%1 left, next %2").arg(favours).arg(next) : qsTr("Ask again on %1").arg(next)
}
