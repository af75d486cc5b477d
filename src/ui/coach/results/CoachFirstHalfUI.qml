import QtQuick
import Look

MatchSheet {
    buttonText: "Skip to half-time"
    onlyReports: true
}
