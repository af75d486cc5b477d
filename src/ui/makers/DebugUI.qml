import QtQuick
import Look

GeneratedPanel {
    title: "Diagnostics"

    Sheet {
        Paragraph { id: descText; horizontalAlignment: Text.AlignLeft; wrapMode: Text.Wrap; lineHeight: 1.3 }
    }

    buttons: [
        ActionButton { id: uploadButton; kind: "plain"; icon: "upload"; text: "Send the log" },
        ActionButton { id: confirmButton; text: "All right"; enterKey: true }
    ]
}
