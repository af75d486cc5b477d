import QtQuick
import Look

// Says in plain words what decided a match; a joke may follow. Each reason has several wordings, because the player
// reads one after every match.
Caption {
    property string reason
    property int match // chooses the words

    readonly property var reasons: ({
        outwits: ["Your tactic had the answer to theirs.", "Your tactic beat theirs. The players helped.",
                  "Whatever they tried, your tactic was there before."],
        stronger: ["You had the better eleven.", "Man for man, yours were better.", "You were stronger on paper, and on the grass.",
                   "Your eleven were simply stronger."],
        prepared: ["Your formation and tactic made the difference.", "The better plan won: your formation, your tactic.",
                   "Your plan made your men stronger than theirs."],
        lucky: ["An even match. Luck was on your side.", "An even match. The post was a friend of yours.",
                "It could have gone either way, and went yours."],
        outshoots: ["Your forwards shot more than theirs, until one went in.", "Your forwards kept the whole afternoon for themselves."],
        outshot: ["Their forwards shot more than yours, and went home angry.",
                  "Their forwards shot at everything. It did not help."],
        sentOff: ["You had fewer men after a red card.", "A red card puts a hole in the best plan."],
        unrest: ["Unrest in the dressing room: your tactic had no effect."],
        outwitted: ["Their tactic had the answer to yours.", "Against their tactic yours was the wrong one.",
                    "They had read your tactic to the last page."],
        unsuited: ["Your tactic does not suit your formation.", "Your tactic and your formation do not fit.",
                   "This formation wants another tactic."],
        weaker: ["They had the better eleven.", "Man for man, theirs were better.", "The plan was good. Their eleven were stronger.",
                 "Their eleven had more strength than yours.", "Nobody outwitted you. Their men were stronger."],
        unprepared: ["Their formation and tactic made the difference.", "Their coach knew more about formation and tactics than you.",
                     "You had a plan. Theirs was better.", "The more often you play a formation, the more it helps."],
        blunt: ["Stronger, but no goal: better forwards would help.", "No goal from the better side. It happens, and it hurts.",
                "The better eleven, and nobody to score. Look at your forwards."],
        flat: ["A bad day. The best sides have some.", "The plan was good. The day was not.", "Your men were below their best today."],
        inVain: ["Your tactic beat theirs. The ball took no notice.", "The tactic was right. The finishing was not.",
                 "The better tactic does not always win.",
                 "Right tactic, wrong afternoon.", "Your tactic was better than your luck."],
        denied: ["You were the better side. Nobody told the ball.", "Even the better side wins only half of its matches."],
        besieged: ["Their forwards shot more than yours, until one went in.", "Their forwards shot at everything, and it helped."],
        unlucky: ["An even match. The post was a friend of theirs.", "An even match. Ask the crossbar."]
    })

    rank: "small"
    text: Theme.oneOf(reasons[reason], match)
}
