import QtQuick
import Look

ContractDialog {
    demand: qsTr("for your place in the team", "the number of rivals stands above")
}
