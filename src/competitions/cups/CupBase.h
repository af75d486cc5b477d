#pragma once

#include "competitions/cups/CupRanking.h"
#include "competitions/cups/CupSeason.h"
#include "world/UserMessage.h"

#include <memory>
#include <string>
#include <vector>

namespace Kickvale {

// A cup. Each season chooses its sides anew, and ends itself with the final.
class CupBase : public LeagueBase {
public:
    using LeagueBase::LeagueBase;

    std::unique_ptr<CupSeason> NowSeason; // the one that is played, or the last; null before the first

    void LoadConfig() override {}
    void CheckSeasonEnd() override {}
    SeasonBase* GetNowSeason() const override { return NowSeason.get(); }

    // A side's way through the season.
    CupTeam* GetTeam(int teamId) const { return NowSeason ? NowSeason->GetTeam(teamId) : nullptr; }
    const GroupBase* GetGroup(int groupId) const;
    std::vector<const BattleMiniData*> GetClubSeasonCourse(int clubId) const;

    // The user's side, and whether he belongs to it.
    CupTeam* GetUserTeam() const { return GetTeam(GetUserTeamId()); }
    const GroupBase* GetUserGroup() const;
    bool UserIn() const { return GetUserTeam() && GetUserTeam()->Club->UserIn; }

    // Of the season that has ended; empty while it runs.
    std::string GetChampionName() const;

    // After the final: awards the title, chooses the best footballer, and records what the user has won.
    void SeasonEnd();

protected:
    // The honour and the achievement that the title brings the user, and the news of it.
    struct Title {
        int honorId, achievementId;
        UserMessage (*news)(const std::string& championName);
    };

    virtual Title GetTitle() const = 0;
    virtual int GetUserTeamId() const = 0;
    virtual void Settle(const CupTeam* champion) = 0; // what else ends with a season
    virtual void UpdateRecord(const UserCupRecord& career) const { CupRanking::UpdateRecord(Lid, career); }
    virtual void SyncRankingData(const UserCupRecord& season) const = 0;

private:
    UserCupRecord GetUserSeason(bool isChampion) const;
    void SettleUser(bool isChampion);
};

} // namespace Kickvale
