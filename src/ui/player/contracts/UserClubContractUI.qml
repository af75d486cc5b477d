import QtQuick
import Look

ContractDialog {
    demand: qsTr("for your place in the team")
}
