import QtQuick
import Look

ContractDialog {
    demand: qsTr("The board’s target")
    isSentence: true
    comfort: qsTr("If you miss it, the board trusts you less, and bad results may cost your job.")
}
