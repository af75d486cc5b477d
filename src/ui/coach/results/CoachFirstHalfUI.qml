import QtQuick
import Look

MatchSheet {
    buttonText: "To the dressing room"
    onlyReports: true
}
