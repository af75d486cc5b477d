import QtQuick
import Look

MatchSheet {
    skipText: qsTr("Skip to half-time")
    onlyReports: true
}
