#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/HonorAnimation.h"
#include "ui/widgets/LeagueRows.h"

namespace Kickvale {

class LeagueBase;

// How a competition has ended: its champion, and the best men of the season.
class LeagueSeasonEndUI : public QueuePanel<LeagueSeasonEndProperties> {
public:
    explicit LeagueSeasonEndUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void OnShown() override;
    void ShowChampion(const LeagueBase& league);
    void ShowAwards(const LeagueBase& league);
    void ShowBestCoach(int id);
    void ShowAward(const char* id, const RankingLine& line, const std::string& number);

    Text titleText{*this, "titleText"}, leagueNameText{*this, "leagueNameText"}, clubNameText{*this, "clubNameText"};
    Image clubIcon{*this, "clubIcon"};
    HonorAnimation _honour{clubIcon, {*this, "halo"}, {*this, "haloGroup"}};
};

} // namespace Kickvale
