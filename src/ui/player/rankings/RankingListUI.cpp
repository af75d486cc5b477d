/*
 * Keeps three rankings in memory and shows the one on the selected tab. On opening, LoadDataAsync
 * asks the service for those boards whose answer is not from the current hour, Read turns each
 * reply into rows, and ShowBoard draws the result. The own row starts from the figures on this
 * device; the reply may replace its figures and give it a rank. A RankDataChanged event clears the
 * hour stamps, so the next opening asks again.
 */
#include "ui/player/rankings/RankingListUI.h"

#include "data/common/Names.h"
#include "data/common/PlatformPorts.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "framework/ForeignJson.h"
#include "framework/TimeUtils.h"
#include "framework/net/ServiceChoice.h"
#include "persistence/Ports.h"
#include "persistence/RecordManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

namespace Kickvale {

using Tavo::MemberOf, Tavo::TavoHttpService;

namespace {

// Sample: the rankings, filled with other players' footballers.
RankingListProperties Sample() {
    static constexpr std::string_view names[] = {
        "Mateo Quintana", "Ada Lindqvist", "Big Kev",     "Yusuf Demirel",   "Nonna’s Boy",   "Jonas Feld",
        "Tiago Moreira",  "The Postman",   "Kofi Mensah", "Pieter de Wit",   "Left Foot Lou", "Ivo Marin",
        "Sunday Sonny",   "Emil Nyberg",   "Rui Cardoso", "Captain Biscuit", "Paolo Ricci",   "Hugo Lambert"};
    // One answer serves all three boards, so each row carries the fields for titles as well as for
    // places. The figures fall with the place: the first row has 5 titles and 61 goals, the last
    // of the 18 has 1 and 10.
    TavoHttpService::Json rows = TavoHttpService::Json::array();
    for (int place = 0; place < int(std::size(names)); ++place)
        rows.push_back({{"Name", names[size_t(place)]},
                        {"Icon", std::to_string(5 + 7 * place)},
                        {"Nation", 1001 + place * 5 % 12},
                        {"ChampionCount", 5 - place / 4},
                        {"FirstAchievement", 1 + place},
                        {"SecondAchievement", 2 + place * 2},
                        {"ShootInCount", 61 - 3 * place},
                        {"AssistantCount", 22 - place % 7}});
    return {{{"State", 0}, {"RankList", rows}}};
}

const ScreenEntry<RankingListUI> entry{ScreenIds::RankingListUI, Sample};

// A rank beyond LastRank, for a footballer with results who is not found in the list. Rank 0
// stands for one without results.
constexpr int Unlisted = RankingListItemData::LastRank * 2;

const UserModel& Body() { return *User::Instance().Model; }

// Holds the date as well as the hour, so that the same hour on another day does not pass as fresh.
std::string ThisHour() { return Tavo::TimeUtils::ToTimeStr(TrustedTimePort::Now(), "yyyyMMddHH"); }

// The footballer's face, in the shirt of his country.
std::string PictureOf(const std::string& sent, int nation) {
    std::string face = RankingListItem::PictureOf(ResPath::FACE, sent);
    // Only a path in the face folder gets a shirt added. A picture from elsewhere, or a missing
    // country, leaves the path unchanged.
    bool isPainted = face.starts_with(ResPath::FACE) && nation > 0;
    return isPainted ? fmt::format("{}/{}{}", face, ResPath::NATIONALTEAM_ICON, nation) : face;
}

std::string GetAchievementName(int place) {
    static constexpr std::pair<int, LangID> names[] = {{1, LangID::Champion},     {2, LangID::RunnerUp},
                                                       {4, LangID::FinishTop4},   {8, LangID::FinishTop8},
                                                       {16, LangID::FinishTop16}, {32, LangID::FinishTop32}};
    // The first bound that the place does not exceed wins, so the bounds must ascend: 3 gives the
    // top 4 and 6 the top 8. Zero and places after 32 give the dash.
    for (auto [last, name] : names)
        if (place > 0 && place <= last) return Lang::Get(name);
    return "–";
}

// One country's ranking shows places instead of titles, and knows accounts instead of footballers.
bool HasPlaces(int nation) { return nation == RecordManager::CHINA_TEAM_ID; }

void SetFigures(RankingListItemData& row, int first, int second, int third) {
    row.Value1 = std::to_string(first);
    row.Value2 = std::to_string(second);
    row.Value3 = std::to_string(third);
}
void SetPlaces(RankingListItemData& row, int first, int second, int goals) {
    row.HasPlaces = true;
    row.Value1 = GetAchievementName(first);
    row.Value2 = GetAchievementName(second);
    row.Value3 = std::to_string(goals);
}

// Used for the own figures as well as for the rows, so both have the same columns. A figure
// missing from the answer counts as 0.
void ReadValues(RankingListItemData& row, const TavoHttpService::Json& entry, bool hasPlaces) {
    int goals = MemberOf(entry, "ShootInCount", 0);
    if (hasPlaces)
        SetPlaces(row, MemberOf(entry, "FirstAchievement", 0), MemberOf(entry, "SecondAchievement", 0), goals);
    else SetFigures(row, MemberOf(entry, "ChampionCount", 0), goals, MemberOf(entry, "AssistantCount", 0));
}

} // namespace

RankingListUI::RankingListUI() {
    ListenAlways(EventConfig::RankDataChanged, [this] { cleanRankData(); });
    tabs.OnSelect([this](int) { ShowBoard(); });
}

void RankingListUI::cleanRankData() {
    // An empty stamp matches no hour. The rows stay visible until the next load resets the board.
    for (Board& board : _boards) board.readAt.clear();
}

void RankingListUI::OnPropertiesSet() {
    std::string country = NationalLogic::GetName(Body().Country());
    Set("nationTeamTxt", Lang::Get(LangID::NationTeamRank, {{"Team", country}}));
    Set("hasPlaces", HasPlaces(Body().NationTeamId));
    // Rounds up to the full hour: 14:20 becomes just before 15:20 and shows 15:00, while exactly
    // 14:00 stays 14:00.
    int64_t next = TrustedTimePort::Now() + Tavo::TimeUtils::Hour - 1;
    nextRefreshTime.SetText(Tavo::TimeUtils::ToTimeStr(next, "HH") + ":00");
    tabs.Select(Global);
    // An answer in the properties is shown as it is, without asking the service.
    if (Properties().answer.is_null()) Start(LoadDataAsync());
    else ShowAnswer();
}

bool RankingListUI::IsFresh(BoardType type, const std::string& hour) const {
    const Board& board = _boards[type];
    // The ranking of his country also goes stale within the hour when he plays for another one.
    return board.readAt == hour && (type != Native || board.nation == Body().NationTeamId);
}

void RankingListUI::ShowAnswer() {
    for (BoardType type : {Global, Continental, Native}) {
        // The stamp stays empty, so a later opening without a given answer asks the service.
        _boards[type] = {.nation = Body().NationTeamId, .own = OwnRow(type)};
        Read(type, Properties().answer);
    }
    ShowBoard();
}

// Asks for all rankings at once, so that a slow one does not hold up the others.
engine::Routine<> RankingListUI::LoadDataAsync() {
    // Taken before the requests go out. A reply to a question from 14:59 that arrives at 15:00 is
    // stamped with 14, and so is asked for again at the next opening.
    std::string hour = ThisHour();
    std::vector<std::pair<BoardType, engine::Later<Json>>> questions;
    for (BoardType type : {Global, Continental, Native}) {
        if (IsFresh(type, hour)) continue;
        // Empties the old rows but fills the own row at once, so that it can be seen while the
        // answer is awaited.
        _boards[type] = {{}, Body().NationTeamId, false, {}, OwnRow(type)};
        _boards[type].failed = Tavo::ServiceChoice::Backend("").empty();
        // Without a service address the board counts as failed. Without a country nothing is asked
        // either, but the board then shows as empty, not as failed.
        if (_boards[type].failed || (type == Native && Body().NationTeamId <= 0)) continue;
        questions.emplace_back(type, Ask(type));
    }
    _isLoading = !questions.empty();
    // Draws fresh boards and own rows before the first reply. Choosing a tab during the wait draws
    // whatever has been read by then.
    ShowBoard();
    for (auto& [type, question] : questions) {
        Json reply = co_await question;
        Read(type, reply);
        // A failed board keeps its empty stamp, which is what makes the next opening ask again.
        if (!_boards[type].failed) _boards[type].readAt = hour;
    }
    _isLoading = false;
    ShowBoard();
}

engine::Later<RankingListUI::Json> RankingListUI::Ask(BoardType type) const {
    int nation = Body().NationTeamId;
    Json request = {{"AccountId", RecordManager::Instance().GetAccountId()}, {"RoleId", Body().Id}};
    if (type != Continental) request["Nation"] = type == Native ? nation : 0;
    // A country's ranking is usually the global one narrowed by Nation; one country has a board of
    // its own. Nation 0 is the request for the whole world, so Native must not be asked without a
    // country.
    std::string board = type == Continental ? "cl" : type == Native && HasPlaces(nation) ? "china" : "global";
    return TavoHttpService::AsyncRequest(Tavo::ServiceChoice::Backend("/football/rank/" + board + "/Get"),
                                         std::move(request));
}

void RankingListUI::Read(BoardType type, const Json& reply) {
    Board& board = _boards[type];
    auto list = reply.find("RankList");
    // A nonzero state, or a list that is missing or not an array, is a failure; the rows are then
    // left alone.
    board.failed = TavoHttpService::State(reply) != 0 || list == reply.end() || !list->is_array();
    if (board.failed) return;
    board.rows.clear(); // the screen may have been opened again before the first answer
    bool hasPlaces = type == Native && HasPlaces(board.nation);
    // The service also knows the footballer's seasons on other devices.
    if (auto own = reply.find("MyRankInfo"); own != reply.end() && own->is_object())
        ReadValues(board.own, *own, hasPlaces);

    std::string account = RecordManager::Instance().GetAccountId();
    bool isFound = false;
    for (const Json& entry : *list) {
        // In the ranking of his country all are from there. In that of the Continental Cup nobody's country is known.
        int nation = type == Global ? MemberOf(entry, "Nation", 0) : board.own.Nation;
        // The rank is the position in the answer: the first entry sees no rows yet and gets 1.
        RankingListItemData row{.ProfileUri = PictureOf(MemberOf(entry, "Icon", std::string()), nation),
                                .Rank = static_cast<int>(board.rows.size()) + 1,
                                .Name = StringUtil::NameOfOther(MemberOf(entry, "Name", std::string())),
                                .Nation = nation,
                                .ShowNationFlag = type == Global};
        ReadValues(row, entry, hasPlaces);
        // At most one row is his own, even if the account appears twice. The check for an empty
        // account matters, since an entry without AccountId also reads as empty and would match
        // it.
        row.IsOwn = !isFound && !account.empty() && MemberOf(entry, "AccountId", std::string()) == account &&
                    (hasPlaces || MemberOf(entry, "RoleId", 0) == Body().Id);
        // Replaces the 0 or Unlisted from OwnRow with the real place.
        if (row.IsOwn) board.own.Rank = row.Rank;
        isFound |= row.IsOwn;
        board.rows.push_back(std::move(row));
    }
}

RankingListItemData RankingListUI::OwnRow(BoardType type) const {
    const UserModel& body = Body();
    const UserCupRecord& cup = type == Continental ? body.CLRecord : body.WCLRecord;
    // In the global ranking only titles count as a result, in the others any score above 0.
    bool hasPlayed = type == Global ? cup.ChampionCount > 0 : cup.Score > 0;
    int nation = type == Continental ? 0 : body.NationTeamId; // as in the service's answer
    const std::string& face = UserPort::WCProfileUri.empty() ? body.Icon : UserPort::WCProfileUri;
    RankingListItemData own{.ProfileUri = PictureOf(face, nation),
                            .Rank = hasPlayed ? Unlisted : 0,
                            .Name = body.Name(),
                            .Nation = nation,
                            .ShowNationFlag = type == Global,
                            .IsOwn = true};
    if (type == Native && HasPlaces(body.NationTeamId))
        SetPlaces(own, cup.FirstAchievement, cup.SecondAchievement, cup.GoalCount);
    else SetFigures(own, cup.ChampionCount, cup.GoalCount, cup.AssistCount);
    return own;
}

void RankingListUI::ShowBoard() {
    // With no tab selected the first board, Global, is shown.
    int type = std::max(tabs.Selected(), 0);
    const Board& board = _boards[static_cast<size_t>(type)];
    Set("board", type);
    list.SetData(board.rows);
    myRankItem.Show(board.own, 0);
    // At most one of the three notices is visible. During loading only the waiting one can show,
    // and only while the board has no rows; afterwards a failure goes before an empty ranking.
    waiting.SetActive(_isLoading && board.rows.empty());
    noAnswer.SetActive(!_isLoading && board.failed);
    nobodyYet.SetActive(!_isLoading && !board.failed && board.rows.empty());
}

} // namespace Kickvale
