import QtQuick
import Look

HubPage {
    id: root

    property bool isFree: false    // the coach has no club
    property bool isWanted: false  // offers of clubs wait for his answer
    property bool isJobless: false // he was without a club for too long, and his career ends
    property bool isTired: false   // he is too tired to lead a match
    property string formation      // the one with his highest level
    property string tactic         // the one that he has used most; empty before his first match

    words: 270
    turn {
        opensLineUp: true
        weekWords: isFree && isWanted ? ["There is work for you in your mail. Read it, and sign where you like it."]
                 : isFree ? ["No club, no match. Clubs lose coaches every week.",
                             "No club, no match. The whistle lies on the shelf and looks at you."]
                          : ["No match. One press, and the week is over.", "No match this week. The whiteboard could do with a wipe.",
                             "Nobody to outwit this week. You might try the coffee machine.", "A week without a team sheet. Your pen feels a little lost.",
                             "No match. Hold the button down, and the weeks go by themselves.", "No match this week. The board is smiling, while nothing can happen.",
                             "No match this week. The press is writing about the weather.", "A free week. Your family has been told to expect you."]
        farewellWords: isJobless ? qsTr("Twelve weeks without a club and without an offer: your career as a coach is over.")
                                 : qsTr("The bench has taken the shape of you. It is time to stand up.")
        farewell: qsTr("Retire")
        rebirthWords: qsTr("You are retired. The next coach you play begins with a part of what you knew. The calendar goes back to your first season.")
        rebirth: qsTr("Start a new coach")
        absence: isTired ? qsTr("Leave it to your assistant") : ""
    }

    // The coach's best formation and his usual tactic.
    troubles: Item {
        width: parent.width; height: 72

        Picture { id: formationIcon; width: 44; height: 44 }
        Caption { x: 54; height: 44; width: parent.width - x; Squeeze.room: width; text: qsTr("Best at %1").arg(root.formation) }
        Caption { y: 46; width: parent.width; Squeeze.room: width; height: 28; rank: "tiny"; text: root.tactic ? qsTr("Mostly %1").arg(root.tactic) : qsTr("No usual tactic yet") }
    }
    shortcuts: [
        Shortcut { id: shopBtn; icon: "local_pharmacy"; text: "Shop" },
        Shortcut { id: achievementBtn; icon: "military_tech"; text: "Achievements" },
        Shortcut { id: setBtn; icon: "settings"; text: "Settings" },
        Shortcut { id: devBtn; icon: "build"; text: "Developer" }
    ]
}
