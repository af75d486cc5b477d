import Look

RankingListItem {
    property bool hasThree: false // goals, assists and tackles behind a title

    who: "Club"
    columns: ["Titles", "Each", "Founded"]
    showsFlag: false
    widths: [58, hasThree ? 100 : 74, 128]
    spacing: hasThree ? 6 : 10
    lesser: "small"
}
