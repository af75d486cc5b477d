import Look

RankingListItem {
    who: "Club"
    columns: ["Titles", "Each", "Founded"]
    showsFlag: false
    widths: [56, 80, 138]
    lesser: "small"
}
