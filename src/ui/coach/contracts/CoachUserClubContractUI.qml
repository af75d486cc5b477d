import QtQuick
import Look

ContractDialog {
    demand: qsTr("The board’s target")
    isSentence: true
}
