#pragma once

#include "ui/Screens.h"
#include "ui/widgets/MatchSheet.h"
#include "versus/season/VersusMatchProperties.h"

namespace Kickvale {

// The result sheet of a match of a versus league, also of two other clubs.
class VersusBattleDetailUI : public Panel<VersusBattleDetailProperties> {
public:
    VersusBattleDetailUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { sheet.KickOff(); }
    void OnHide() override { sheet.Leave(); }
    void OnWhistle();

    MatchSheet sheet{*this};
    Button nextBtn{*this, "nextBtn"};
};

} // namespace Kickvale
