import QtQuick
import Look

MatchSheet {
    buttonText: "To the dressing room"
    passes: true
}
