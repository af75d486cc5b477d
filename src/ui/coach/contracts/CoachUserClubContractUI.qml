import QtQuick
import Look

ContractDialog {
    demand: qsTr("is what the board wants")
    isSentence: true
    comfort: qsTr("One miss costs trust, not the job.")
}
