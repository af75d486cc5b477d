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

// What the printed lives of footballers and coaches have in common.
class Diary {
protected:
    ~Diary() = default;

    // Prints a text below the matches, broken into lines.
    static void Line(Ink ink, const std::string& text);

    // Prints one match in a line: clubs, result, the rating of the user's person (0: he did not play), and remarks.
    static void MatchLine(const BattleClubBase& home, const BattleClubBase& away, const BattleClubBase* own,
                          double rating, const std::string& remarks);

    // Prints the messages that are new in the inbox, except those that the story tells itself.
    void TellMessages(const Inbox& inbox);

    // Prints a screen after the turn that can be told in one sentence.
    static void TellNews(const BattleResultUIItem& screen);

    static std::string DayOf(int64_t time);

    Json _season; // the present season for --json

private:
    int64_t _lastMessage = 0; // the day of the newest message that was printed, and the texts printed from that day
    std::set<std::string> _toldToday;
};

} // namespace Kickvale::sim
