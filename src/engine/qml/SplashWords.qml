import QtQuick
import Look

// What a great moment says. One that has several faces brings one of these for each.
SplashLines {
    property alias title: titleText.text
    property alias text: line.text
    property alias note: noteText.text // a date, a name

    Paragraph { id: titleText; rank: "huge"; lineHeight: 0.95 }
    Paragraph { id: noteText; visible: text; rank: "title"; color: Theme.gold }
    Paragraph { id: line; visible: text; rank: "strong"; font.bold: false; color: Theme.textSoft }
}
