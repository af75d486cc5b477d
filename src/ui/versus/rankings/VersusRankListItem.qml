import Look

RankingListItem {
    who: "Club"
    columns: ["Titles", "Each", "Founded"]
    showsFlag: false
    widths: [56, 96, 140]
    lesser: "small"
}
