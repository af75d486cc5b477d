/*
 * Shows six boards of clubs, each read from the service when it is selected and then kept for the
 * hour. OnToggleSelected starts a read if the board is out of date and shows at once what is
 * there; LoadDataAsync shows the page again when the answer has come. Each board carries its own
 * loading and failure state, so several can be under way while the player changes tabs.
 */
#include "ui/versus/rankings/VersusRankListUI.h"

#include "data/common/StringUtil.h"
#include "data/constants/VersusConst.h"
#include "framework/ForeignJson.h"
#include "framework/TimeUtils.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/VersusLines.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using Tavo::MemberOf;
using Tavo::TimeUtils;

namespace {

const ScreenEntry<VersusRankListUI> entry{ScreenIds::VersusRankListUI};

constexpr size_t Mvp = 1;
// Rank for a club that has titles but isn't in the list. It lies beyond LastRank, so it can't be
// mistaken for a listed place.
constexpr int Unlisted = RankingListItemData::LastRank * 2;

int64_t Now() { return VersusTimeManager::Instance().ServerGameTime; }
// Has the date as well as the hour, so the same hour of another day counts as new.
std::string ThisHour() { return TimeUtils::ToTimeStr(Now(), "yyyyMMddHH"); }

// The average result per title: points or goals; for the best footballers goals, assists and tackles.
std::string AverageOf(const nlohmann::ordered_json& entry, bool isMvp) {
    int count = MemberOf(entry, "Count", 0);
    // Whole-number division drops the fraction: 17 points in 5 titles give 3. Without titles the
    // average is 0.
    auto average = [&](const char* name) { return count > 0 ? MemberOf(entry, name, 0) / count : 0; };
    return isMvp ? fmt::format("{}/{}/{}", average("Goal"), average("Assist"), average("Block"))
                 : std::to_string(average("Score"));
}

} // namespace

VersusRankListUI::VersusRankListUI() {
    ListenAlways(EventConfig::RankDataChanged, [this] { cleanRankData(); });
    Listen(EventConfig::VersusServiceChange, [this] { OnToggleSelected(); });
    toggleGroup.OnSelect([this](int) { OnToggleSelected(); });
}

void VersusRankListUI::cleanRankData() {
    // Clears only the hour, so the old rows stay visible until the board has been read again.
    for (Board& board : _boards) board.readAt.clear();
}

void VersusRankListUI::OnPropertiesSet() {
    for (Board& board : _boards) board.isLoading = false; // loading ends when the page is closed
    toggleGroup.Select(0);
    OnToggleSelected();
}

void VersusRankListUI::OnToggleSelected() {
    nextRefreshTime.SetText(TimeUtils::ToTimeStr(Now() + VersusConst::CLUB_TOTAL_RANK_REFRESH_TIME - 1, "HH") + ":00");
    // Without a selected toggle, the first board is used.
    auto index = static_cast<size_t>(std::max(toggleGroup.Selected(), 0));
    // A failed read leaves readAt as it was, so selecting the board again makes a new attempt.
    if (!_boards[index].isLoading && _boards[index].readAt != ThisHour()) Start(LoadDataAsync(index));
    ShowBoard();
}

engine::Routine<> VersusRankListUI::LoadDataAsync(size_t index) {
    Board& board = _boards[index];
    // Taken before the wait: an answer asked for at 13:59 that comes at 14:00 counts for 13, and
    // the board is read again.
    std::string hour = ThisHour();
    board.isLoading = true;
    std::string path =
        fmt::format(fmt::runtime(VersusConst::VersusRankGetUri), VersusConst::VersusRankRouteList[index]);
    Json request = {{"ClubId", VersusUser::Instance().ClubId()}};
    VersusService::Answer answer = co_await VersusService::Ask(std::move(path), std::move(request));
    board.isLoading = false;
    board.failed = !answer.IsDone() || !answer.data.contains("RankList") || !answer.data["RankList"].is_array();
    if (!board.failed) {
        Read(board, index == Mvp, answer.data);
        board.readAt = hour;
    }
    // Shows the board selected now, which may be another than the one just read.
    ShowBoard();
}

void VersusRankListUI::Read(Board& board, bool isMvp, const Json& reply) {
    int clubId = VersusUser::Instance().ClubId();
    // If the reply has no object for the player's club, the earlier count and average are kept.
    if (auto own = reply.find("MyRankInfo"); own != reply.end() && own->is_object()) {
        board.count = MemberOf(*own, "Count", 0);
        board.average = AverageOf(*own, isMvp);
    }
    // A first value only: 0 without titles, otherwise unlisted. If the club turns up in the rows
    // below, its place there replaces it.
    board.rank = board.count > 0 ? Unlisted : 0;
    board.rows.clear();
    for (const Json& entry : reply["RankList"]) {
        // The service's order is the ranking; the place is the position counted from 1.
        RankingListItemData row{
            .ProfileUri = RankingListItem::PictureOf(ResPath::CLUB_ICON, MemberOf(entry, "Icon", std::string())),
            .Rank = static_cast<int>(board.rows.size()) + 1,
            .Name = StringUtil::NameOfOther(MemberOf(entry, "Name", std::string())),
            .Value1 = std::to_string(MemberOf(entry, "Count", 0)),
            .Value2 = AverageOf(entry, isMvp),
            .Value3 = FullDayOf(MemberOf(entry, "Time", int64_t{0})),
            .IsOwn = MemberOf(entry, "ClubId", 0) == clubId};
        if (row.IsOwn) board.rank = row.Rank;
        board.rows.push_back(std::move(row));
    }
}

RankingListItemData VersusRankListUI::OwnClub(const Board& board) {
    const VersusUser& user = VersusUser::Instance();
    bool isUnknown = board.failed && board.count == 0; // a champion must not read that he has no title
    return {.ProfileUri = OwnBadge(),
            .Rank = board.rank,
            .Name = user.ClubName(),
            .Value1 = isUnknown ? "" : std::to_string(board.count),
            .Value2 = board.average,
            .Value3 = FullDayOf(user.MyClubBase->CreateTime),
            .IsOwn = true};
}

void VersusRankListUI::ShowBoard() {
    int index = std::max(toggleGroup.Selected(), 0);
    const Board& board = _boards[static_cast<size_t>(index)];
    Set("board", index);
    list.SetData(board.rows);
    myRankItem.Show(OwnClub(board), 0);
    // Must follow Show, which sets the same flag by looking for a slash in the average.
    myRankItem.Set("hasThree", static_cast<size_t>(index) == Mvp); // also before the club has a title
    // During a new read the earlier rows stay in view, so the waiting sign is only for an empty
    // board. After a failure with no rows, neither sign appears.
    waiting.SetActive(board.isLoading && board.rows.empty());
    nobodyYet.SetActive(!board.isLoading && !board.failed && board.rows.empty());
}

} // namespace Kickvale
