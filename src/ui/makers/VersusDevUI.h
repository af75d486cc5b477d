#pragma once

#include "ui/makers/DevPanel.h"

namespace Kickvale {

struct VersusPlayer;

// Cheats for the versus club and its league and, on a test service, for all clubs.
class VersusDevUI : public DevPanel {
public:
    VersusDevUI();

private:
    int GetInputInt(int fallback) const { return Parse<int>(GetInputString()).value_or(fallback); }

    // Its matches.
    template <class Value>
    DevCommand Switch(std::string_view name, Value& wish, Value on);
    void OnBtnNextMatch();
    void TestAnim();

    // Its squad.
    void OnBtnAddAge();
    void OnSignPlayer();
    void OnBtnAddPlayers();
    void ChangeAll(void (*change)(VersusPlayer&)); // of the league
    void OnCheckPlayerAuctionPrice();

    // The club.
    void OnBtnAddCoin();
    void OnBtnClubGrade();
    void OnRefreshPlayerInfo();
    void OnBtnTutorial();

    // All clubs.
    void AskFirst(std::string question, std::string_view request, std::function<void()> done);
    void OnBtnAddUser();
    engine::Routine<> AskRobots(std::string_view request, int num, std::function<void()> done);
};

} // namespace Kickvale
