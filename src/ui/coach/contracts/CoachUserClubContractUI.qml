import QtQuick
import Look

ContractDialog {
    demand: qsTr("is what the board wants")
    isSentence: true
}
