import QtQuick
import Look

ContractDialog {
    demand: qsTr("is what the board wants")
    isSentence: true
    comfort: qsTr("If you miss it once, you lose trust, but not your job.")
}
