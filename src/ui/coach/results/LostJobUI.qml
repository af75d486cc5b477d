import QtQuick
import Look

LargeDialog {
    level: "results"

    title: "The phone does not ring"
    accent: Theme.poor
    speaker: "agent"

    Paragraph { rank: "strong"; text: "Twelve weeks without a club, and without an offer. Your career as a coach is over." }
    Paragraph { text: "I told everybody that you are considering your options. They said: good, let him consider." }
    Paragraph { text: "All that is left is to retire, on the page Today. The next coach you play begins with a part of what you know." }

    buttons: ActionButton { id: btn; text: "I understand"; enterKey: true }
}
