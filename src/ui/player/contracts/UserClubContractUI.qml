import QtQuick
import Look

ContractDialog {
    demand: qsTr("competing for your place:")
}
