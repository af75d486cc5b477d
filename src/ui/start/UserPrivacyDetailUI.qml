import QtQuick
import Look

LargeDialog {
    level: "dialogs"
    speaker: "lawyer"

    component Page: Paragraph { horizontalAlignment: Text.AlignLeft }

    Page {
        id: privacyText
        text: "What the game keeps about you is short: a random number for your account, the careers you play, your diamonds, and the names that you give your footballers.\n\nCopies of your saves go to the game’s service, so that a broken disk does not end a career. Rankings show your footballer’s name, portrait and score to other players.\n\nThe game does not ask for your address, your contacts or where you are. It sells nothing to anybody.\n\nDelete your account in the settings, and all of it goes: here and at the service."
    }
    Page {
        id: agreementText
        text: "Play fair. Names that would get you thrown out of a stadium are not for the rankings either.\n\nDiamonds belong to the game. They cannot be turned into real money, and end with the account.\n\nThe game comes as it is. We test it a great deal; if it breaks anyway, tell us, and we repair it.\n\nIf you tamper with the service or with your diamonds, you play on without the service."
    }
    Page {
        id: ageText
        text: "Kickvale is for everybody who is eight or older.\n\nIt needs reading and a little arithmetic. Its worst violence is a late tackle, and that is only told.\n\nDiamonds can be spent on quicker training. Parents: the game is complete without them.\n\nAfter an hour on the bench, stretch your legs. Your footballer does it too."
    }
}
