#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/SeasonEndRankItem.h"
#include "ui/widgets/TextFX.h"

namespace Kickvale {

class ClubBase;
class LeagueBase;

// What the season was for the user's club, or for his country in a world cup. In whichever career is played.
class ClubSeasonEndUI : public QueuePanel<ClubSeasonEndProperties> {
public:
    explicit ClubSeasonEndUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void ShowStanding(const LeagueBase& league, const ClubBase& club);
    void ShowFigures(const LeagueBase& league, const ClubBase& club);

    // A number that counts up when it appears.
    struct ClubSeasonEndDataItem {
        Text text;
        TextFX effect{text};

        void SetData(int number) {
            text.SetText(number);
            if (effect.Init()) effect.Show();
        }
    };

    Text titleText{*this, "titleText"}, clubName{*this, "clubName"}, rankName{*this, "rankName"},
        rankText{*this, "rankText"}, championsLeagueRankText{*this, "championsLeagueRankText"},
        winRatioText{*this, "winRatioText"}, resultText{*this, "resultText"};
    Image clubIcon{*this, "clubIcon"};
    ClubSeasonEndDataItem goal{{*this, "goal"}}, loseGoal{{*this, "loseGoal"}}, assists{{*this, "assists"}},
        stealsStls{{*this, "stealsStls"}}, yellowCard{{*this, "yellowCard"}};
    Several<SeasonEndRankItem> goalRankList{*this, "goalRankList/rows"}, assistsRankList{*this, "assistsRankList/rows"},
        stealsStlsRankList{*this, "stealsStlsRankList/rows"};
};

} // namespace Kickvale
