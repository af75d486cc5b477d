import QtQuick
import Look

HubPage {
    id: root

    property bool isFree: false    // he has no club
    property bool isWanted: false  // clubs have written to him
    property bool isJobless: false // and he has had none for too long
    property bool isTired: false   // too much to lead a match
    property string tactic         // that he has used most
    property int matchesToRest: 0  // that he leads until he is tired enough for it

    words: 270
    restNote: matchesToRest > 1 ? qsTr("A nap is due in %1 matches").arg(matchesToRest) : matchesToRest ? "A nap is due after this match" : "Time for a nap"
    turn {
        weekWords: isFree && isWanted ? ["Clubs have written to you. Read what they offer, and sign where you like it."]
                 : isFree ? ["No club, no match. Somebody will write: clubs lose coaches every week.",
                             "No club, no match. The whistle lies on the shelf and looks at you. Somebody will write."]
                          : ["No match this week. One press, and it is over.", "No match this week. The whiteboard could do with a wipe.",
                             "Nobody to outwit this week. You might try the coffee machine.", "A week without a team sheet. Your pen feels a little lost.",
                             "No match. Hold the button down, and the weeks go by themselves.", "No match this week. The board is smiling, while nothing can happen.",
                             "No match this week. The press is writing about the weather.", "A free week. Your family has been told to expect you."]
        farewellWords: isJobless ? "Twelve weeks, and the phone has stopped pretending. It is time."
                                 : "The bench has taken the shape of you. It is time to stand up."
        farewell: "Fold up the bench"
        rebirthWords: "You are retired. Somebody has kept your notebooks, and reads them."
        rebirth: "Start a new coach"
        absence: isTired ? "Let your assistant play it" : ""
    }

    // How his sides play.
    troubles: Item {
        width: parent.width; height: 72

        Picture { id: formationIcon; anchors.verticalCenter: parent.verticalCenter; width: 72; height: 72 }
        Column {
            anchors { left: formationIcon.right; leftMargin: 14; right: parent.right; verticalCenter: parent.verticalCenter }
            Caption { id: formationText; width: parent.width; height: 36; font.bold: true }
            Caption { visible: root.tactic; width: 300; height: 32; rank: "small"; text: qsTr("Mostly %1").arg(root.tactic) }
        }
    }
    shortcuts: [
        Shortcut { id: shopBtn; icon: "local_pharmacy"; text: "Shop" },
        Shortcut { id: achievementBtn; icon: "military_tech"; text: "Feats" },
        Shortcut { id: setBtn; icon: "settings"; text: "Settings"; escapeKey: true },
        Shortcut { id: devBtn; icon: "build"; text: "Developer" }
    ]
}
