import QtQuick
import Look

ContractDialog {
    demand: "competing for your place:"
}
