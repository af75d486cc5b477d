#pragma once

#include "ui/Screens.h"
#include "ui/widgets/ClubCard.h"
#include "ui/widgets/FixtureView.h"

namespace Kickvale {

class ClubBase;
class CupBase;

// The page of the player's club: its season, its squad, and buttons to all tables. Each career shows the squad in its
// own way.
class ClubPage : public Panel<> {
protected:
    struct Pages {
        std::string_view table, squad, schedule;
    };
    ClubPage(std::string_view id, const Pages& pages); // its buttons open these

    void OnPropertiesSet() override;
    virtual void ShowSquad(const ClubBase& club) = 0;
    virtual bool HasTable(const CupBase& cup) const = 0; // whether a button leads to its table
    void LinkCup(const Button& button, int id) const;

private:
    void OpenTable(int leagueId) const;

    const Pages _pages;
    ClubCard clubCard{*this, "clubCard"};
    Image captainFace{*this, "captainFace"};
    Text captainText{*this, "captainText"};
    List<FixtureRow> list{*this, "list"};
    View emptyText{*this, "emptyText"};
    Button rankBtn{*this, "rankBtn"}, clRankBtn{*this, "clRankBtn"};
};

} // namespace Kickvale
