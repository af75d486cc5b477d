import QtQuick
import Look

LargeDialog {
    accent: Theme.versus
    speaker: "board"

    component Words: Paragraph { horizontalAlignment: Text.AlignLeft; color: Theme.textSoft }

    Column {
        width: parent.width
        spacing: 8

        Heading { id: leagueTitle1 }
        Words { id: leagueContent1 }
        Heading { id: leagueTitle2 }
        Words { id: leagueContent2 }
        Heading { id: leagueTitle3 }
        Words { id: leagueContent3 }
        Heading { id: leagueTitle4 }
        Words { id: leagueContent4 }
    }
}
