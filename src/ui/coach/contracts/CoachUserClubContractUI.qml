import QtQuick
import Look

ContractDialog {
    demand: "is what the board wants"
    isSentence: true
}
