import QtQuick
import Look

MatchSheet { buttonText: "Close" }
