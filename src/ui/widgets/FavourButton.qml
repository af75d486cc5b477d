import QtQuick
import Look

// Asks for a favour. It says how many are left and when the next one comes back.
ActionButton {
    property int favours: 0
    property string next // a day; none while all are there

    interactable: favours > 0
    sound: ""
    note: !next ? qsTr("%1 left").arg(favours) : favours ? qsTr("%1 left, next %2").arg(favours).arg(next) : qsTr("Ask again on %1").arg(next)
}
