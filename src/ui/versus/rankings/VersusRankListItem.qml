import Look

RankingListItem {
    who: "Club"
    columns: ["Titles", "Each", "Founded"]
    showsFlag: false
    widths: [52, 84, 138]
    lesser: "small"
}
