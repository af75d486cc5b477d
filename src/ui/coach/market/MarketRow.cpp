/*
 * Turns footballers and deals into table rows, sorts them and draws them. A MarketLine is a plain
 * copy of what a row shows, so the screens can change single fields, such as the note or the
 * action, before the list gets it. LinesOf builds the lines with the function a screen passes in,
 * SortBy orders them by the table head, and MarketRow::Show fills the widgets.
 */
#include "ui/coach/market/MarketRow.h"

#include "coach/person/CoachUser.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/StringUtil.h"
#include "data/tables/ConfigManger.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/PlayerItem.h"
#include "ui/widgets/Shirt.h"

#include <algorithm>

namespace Kickvale {

namespace {

const CoachNPCPlayer* PlayerOf(const PlayerDeal& deal) {
    return CoachPlayerManager::Instance().GetNpcPlayer(deal.PlayerId);
}

// Makes one comparison function for each field, so that the columns can hold plain function
// pointers.
template <auto Value>
bool Less(const MarketLine& a, const MarketLine& b) {
    return a.*Value < b.*Value;
}

// Compares the names as they stand on the shirt, and not the full names.
bool ComesFirst(const MarketLine& a, const MarketLine& b) { return Shirt::NameOn(a.name) < Shirt::NameOn(b.name); }

struct Column {
    std::string_view name;
    bool (*less)(const MarketLine& a, const MarketLine& b);
};
// The names must match those that the table head reports in SortedBy; with another name the rows
// stay in order of id.
constexpr Column columns[] = {{"position", Less<&MarketLine::position>}, {"player", ComesFirst},
                              {"score", Less<&MarketLine::score>},       {"club", Less<&MarketLine::club>},
                              {"form", Less<&MarketLine::form>},         {"price", Less<&MarketLine::price>}};

} // namespace

MarketLine::MarketLine(const CoachNPCPlayer& player)
    : player(player.GetID()), position(player.GetPositionId()), score(player.GetPositionAbilityScore()),
      form(player.GetSeasonShowType()), price(player.GetSystemSellPrice()), name(player.Name()) {
    const auto* row = FindConfig<PositionConfigTable>(position);
    positionName = row ? row->abbreviation() : std::string();
    const CoachClub* home = player.Club;
    // Without a club, the fields below keep their initial values.
    if (!home) return;
    club = home->Id;
    note = home->Name;
    clubIcon = BadgePath(home->Icon);
    face = FaceOf(player.GetID(), home->Icon);
    own = home->UserIn;
}

// Needs a deal whose footballer exists; LinesOf checks this before it calls the line function.
MarketLine::MarketLine(const PlayerDeal& deal) : MarketLine(*PlayerOf(deal)) {
    price = deal.Price;
    // Uses `own`, which the other constructor has set by now. Assets equal to the price are
    // enough, and without a club nothing is marked.
    isTooExpensive = !own && CoachUser::Instance().GetClub() && CoachUser::Instance().GetClub()->GetAsset() < price;
}

std::vector<MarketLine> LinesOf(const std::vector<PlayerDeal*>& deals, MarketLine (*line)(const PlayerDeal& deal)) {
    std::vector<MarketLine> lines;
    for (const PlayerDeal* deal : deals)
        if (PlayerOf(*deal)) lines.push_back(line(*deal));
    return lines;
}

void SortBy(const TableHead& head, std::vector<MarketLine>& lines) {
    // Sorting by id first gives equal rows a fixed order, whatever order they came in.
    std::ranges::stable_sort(lines, {}, &MarketLine::player);
    auto column = std::ranges::find(columns, head.SortedBy(), &Column::name);
    if (column == std::end(columns)) return;
    std::ranges::stable_sort(lines, [&](const MarketLine& a, const MarketLine& b) {
        // Swaps the arguments instead of reversing the result, so equal rows stay in order of id
        // both ways: footballers 4 and 9 with the same score show 4 first, ascending or
        // descending.
        return head.IsDescending() ? column->less(b, a) : column->less(a, b);
    });
}

void MarketRow::Show(const MarketLine& line, int) {
    constexpr int Letters = 18; // that fit
    Set("own", line.own);
    Set("kind", line.kind);
    Set("action", line.action);
    Set("isTooExpensive", line.isTooExpensive);
    Set("note", line.note);
    Set("stars", line.form);
    face.SetPicture(line.face);
    clubIcon.SetPicture(line.clubIcon);
    buyerIcon.SetPicture(line.buyerIcon);
    positionText.SetText(line.positionName);
    nameText.SetText(FittingName(line.name, Letters));
    scoreText.SetText(line.score);
    priceText.SetText(BigMoneyLogic::Show(line.price));
    // The action is copied, because the button outlives this call and `line` is only a reference.
    // Rows without an action, such as the transfers between other clubs, ignore the click.
    btn.OnClick([act = line.act] {
        if (act) act();
    });
}

} // namespace Kickvale
