/*
 * Prints the parts of a career's story that footballers and coaches share: match lines, news from
 * screens, and inbox messages. A screen is looked up in a table that gives its ink and a reader,
 * which turns the screen's untyped data into a sentence; Line then wraps and prints it. Messages
 * take the same way through Line, but are first checked against the time and texts that the diary
 * remembers from earlier calls.
 */
#include "Diary.h"
#include "career/results/ScreenProperties.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/MessageType.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/TrainConfig.h"

#include <algorithm>
#include <array>

namespace Kickvale::sim {

namespace {

// As wide as the start of a match line: two spaces, six characters of date, two spaces. Wrapped
// text therefore begins under the home club's name.
constexpr int Indent = 10;

// Messages that repeat what the story tells itself.
bool IsToldAlready(int type) {
    return type == MessageType::CONTRACT || type == MessageType::TRAIN || type == MessageType::LOS_ANGELES_4AM ||
           type == MessageType::COACH_YELLOW_CARD;
}

template <class Table>
std::string NameOf(int id) {
    const auto* row = FindConfig<Table>(id);
    // Some row types spell the accessor Name(), others name(); the choice is made at compile time.
    // An id without a row gives an empty name.
    if constexpr (requires { row->Name(); }) return row ? row->Name() : "";
    else return row ? row->name() : "";
}

std::string ReadLevelChange(const std::any& properties) {
    const auto& change = As<ClubLevelChangeProperties>(properties);
    return fmt::format("{} to the {}.", change.IsUpGrade ? "Promoted" : "Relegated",
                       NameOf<LeagueConfigTable>(change.TargetLid));
}

std::string ReadSalary(const std::any& properties) {
    return fmt::format("The club pays more: {} a week.", Money(As<SalaryAdjustmentProperties>(properties).newSalary));
}

std::string ReadTarget(const std::any& properties) {
    return "Target for the season: " + As<ClubTargetProperties>(properties).TargetContent;
}

std::string ReadSkill(const std::any& properties) {
    const auto& skill = As<SkillCompleteProperties>(properties);
    return fmt::format("Completes {}: from level {} to {}.", NameOf<SkillTrainConfigTable>(skill.SkillId),
                       skill.OldLevel, skill.NewLevel);
}

std::string ReadNomination(const std::any& properties) {
    const auto& notice = As<WorldHonorNoticeProperties>(properties);
    // Stays null when the user is not among the nominated; the empty sentence that follows from it
    // makes Line print nothing.
    const WorldHonorConfig* row = notice.UserIn ? FindConfig<WorldHonorConfigTable>(notice.ConfigId) : nullptr;
    if (!row) return "";
    // HonorId points into a different table for coaches than for footballers, so the type must be
    // checked before the name is looked up.
    bool isCoach = row->Type == PlayModelType::Coach;
    return fmt::format("Nominated: {}.",
                       isCoach ? NameOf<CoachHonorConfigTable>(row->HonorId) : NameOf<HonorConfigTable>(row->HonorId));
}

std::string ReadCallUp(const std::any& properties) {
    const auto& news = As<WorldCupCallUpProperties>(properties);
    std::string what = Lang::Get(news.des);
    return what + (what.empty() ? "" : " ") + Lang::Get(news.callUp);
}

// Screens that can be told in one sentence.
struct News {
    std::string_view screen;
    Ink ink;
    std::string (*read)(const std::any& properties);
};
// Each reader must cast to the very type that its screen stores, because As throws
// std::bad_any_cast on any other. A further screen needs only its reader and a row here.
constexpr News newsOfScreens[] = {
    {ScreenIds::ClubLevelChangeUI, Ink::Fair, ReadLevelChange}, {ScreenIds::SalaryAdjustmentUI, Ink::Good, ReadSalary},
    {ScreenIds::ClubTargetUI, Ink::Quiet, ReadTarget},          {ScreenIds::SkillCompleteUI, Ink::Good, ReadSkill},
    {ScreenIds::WorldHonorNoticeUI, Ink::Good, ReadNomination}, {ScreenIds::WorldCupCallUpUI, Ink::Fair, ReadCallUp},
};

} // namespace

std::string Diary::DayOf(int64_t time) {
    constexpr std::array months = {"Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"};
    engine::Date date = TimeStamp::GetDateTime(time);
    return fmt::format("{:2} {}", date.day, months[static_cast<size_t>(date.month - 1)]);
}

void Diary::Line(Ink ink, const std::string& text) {
    // A terminal of 80 columns leaves 70 for text; from 100 columns on it stays at 90.
    const int most = std::min(100, Columns()) - Indent;
    std::string line;
    auto print = [&] {
        if (!line.empty()) Say("{}{}\n", std::string(Indent, ' '), Paint(ink, line));
        line.clear();
    };
    for (size_t begin = 0; begin < text.size();) {
        size_t end = std::min(text.find_first_of(" \n", begin), text.size());
        std::string word = text.substr(begin, end - begin);
        // The 1 stands for the space before the word. A word too long for any line is not split:
        // print() first empties the current line, then the word gets one of its own. Line breaks
        // in the text count as spaces.
        if (Width(line) + Width(word) + 1 > most) print();
        line += (line.empty() ? "" : " ") + word;
        begin = end + 1;
    }
    print();
}

void Diary::MatchLine(const BattleClubBase& home, const BattleClubBase& away, const BattleClubBase* own, double rating,
                      const std::string& remarks) {
    // Both names share what the other columns leave: 80 columns give (80 - 44) / 2 = 18 each, and
    // the limits of 10 and 24 hold on very narrow or wide terminals.
    const int name = std::clamp((Columns() - 44) / 2, 10, 24);
    auto side = [&](const BattleClubBase& club, int width) {
        // The own club is recognised by its address, so `own` must point to one of the two objects
        // passed in, not to a copy.
        return &club == own ? Paint(Ink::Title, Fit(club.Name(), width)) : Fit(club.Name(), width);
    };
    // Without an own club the result is 0, and the score gets the same ink as a draw.
    int result = own ? own->ResultType : 0;
    std::string score = fmt::format("{:2}:{:<2}", home.Goal.GetTotal(), away.Goal.GetTotal());
    Say("  {}  {} {} {}  {}  {}\n", DayOf(GameTime::NowTime), side(home, -name),
        Paint(result > 0   ? Ink::Good
              : result < 0 ? Ink::Poor
                           : Ink::Fair,
              score),
        side(away, name), rating > 0 ? fmt::format("{:4.1f}", rating) : Paint(Ink::Quiet, "   –"), remarks);
}

void Diary::TellNews(const BattleResultUIItem& screen) {
    for (const News& news : newsOfScreens)
        if (news.screen == screen.ScreenId) Line(news.ink, news.read(screen.Data));
}

void Diary::TellMessages(const Inbox& messages) {
    const std::vector<UserMessage>& inbox = messages.MessageList;
    // Walks from the back, which expects the newest message at the front. In another order, older
    // messages that follow a newer one would be skipped as already told.
    for (auto message = inbox.rbegin(); message != inbox.rend(); ++message) {
        if (message->Ctime < _lastMessage) continue;
        // Only texts with the newest time need remembering, since anything older is skipped above.
        // If "A" was told and a later call finds "A" and "B" with that same time, only "B" is
        // printed.
        if (message->Ctime > _lastMessage) _toldToday.clear();
        _lastMessage = message->Ctime;
        if (_toldToday.insert(message->Message).second && !IsToldAlready(message->Type))
            Line(Ink::Quiet, message->Message);
    }
}

} // namespace Kickvale::sim
