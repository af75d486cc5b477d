import Look

RankingListItem {
    who: "Club"
    columns: ["Titles", "Each", "Founded"]
    showsFlag: false
    widths: [58, 80, 128]
    lesser: "small"
}
