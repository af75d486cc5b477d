#pragma once

#include "Terminal.h"
#include "career/inbox/Inbox.h"
#include "career/results/ResultReports.h"
#include "match/BattleClub.h"

#include <any>
#include <cstdint>
#include <set>
#include <string>

namespace Kickvale::sim {

template <class Properties>
const Properties& As(const std::any& properties) {
    return std::any_cast<const Properties&>(properties);
}

// What the stories of both careers tell alike.
class Diary {
protected:
    ~Diary() = default;

    // Below the matches, in as many lines as it takes.
    static void Line(Ink ink, const std::string& text);

    // One match: who played whom, how it ended for the user's side, his rating (0: he had no part in it), and more.
    static void MatchLine(const BattleClubBase& home, const BattleClubBase& away, const BattleClubBase* own,
                          double rating, const std::string& remarks);

    // What his inbox has since the last time, but for what the story tells anyway.
    void TellMessages(const Inbox& inbox);

    // A screen after the turn that says one thing.
    static void TellNews(const BattleResultUIItem& screen);

    static std::string DayOf(int64_t time);

    Json _season; // what a program wants to know of the present one

private:
    int64_t _lastMessage = 0; // the day of the newest that was told, and the texts of that day
    std::set<std::string> _toldToday;
};

} // namespace Kickvale::sim
