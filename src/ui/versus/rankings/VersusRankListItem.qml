import Look

RankingListItem {
    property bool hasThree: false // shows three averages: goals, assists and tackles

    who: qsTr("Club")
    columns: [qsTr("Titles", "how often a club has won what the tab names"), qsTr("Average", "of several numbers"), qsTr("Founded")]
    showsFlag: false
    widths: [58, hasThree ? 100 : 70, 138]
    spacing: hasThree ? 4 : 8
    lesser: "small"
}
