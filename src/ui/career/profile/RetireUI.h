#pragma once

#include "ui/Screens.h"
#include "ui/modes/CareerEnd.h"
#include "ui/widgets/Shirt.h"
#include "ui/widgets/TalkDialog.h"

namespace Kickvale {

// A club of the career that ends, and the time spent there.
struct ClubYears {
    int clubId = 0;
    double years = 0;
    std::string seasons = {}; // "2025–28", where they are known
};

class ClubYearsItem : public Layout {
public:
    static constexpr std::string_view File = "ClubYearsItem";
    using Layout::Layout;

    void Show(const ClubYears& stay, int index);

private:
    Image clubIcon{*this, "clubIcon"};
    Text clubName{*this, "clubName"}, yearsText{*this, "yearsText"};
};

struct RetireProperties {
    std::function<void()> retire = {}; // called with the figures: a player who leaves before can hear the speech again
    bool isSpeechOver = false;         // shows the figures at once
};

// The end of a career, of either kind: first a speech, then the career in figures.
class RetireUI : public Panel<RetireProperties> {
public:
    RetireUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override { _light.Kill(); }
    void ShowSummary();

    // The speech.
    View speech{*this, "speech"}, speechOver{*this, "speechOver"};
    Image scene{*this, "scene"}, speaker{*this, "speaker"};
    Text speakerName{*this, "speakerName"}, speakerYears{*this, "speakerYears"};
    TalkDialog talkDialog{{*this, "talkDialog"}};
    Button bgBtn{*this, "bgBtn"}, skipBtn{*this, "skipBtn"};
    Tween _light;

    // The figures.
    View retirePanel{*this, "retirePanel"};
    Button leaveBtn{*this, "leaveBtn"}, coachBtn{*this, "coachBtn"};
    Tween _counting;
    Shirt shirt{*this, "shirt"};
    Text nameText{*this, "nameText"}, yearsText{*this, "yearsText"}, skillsText{*this, "skillsText"};
    Text mostLastingClubText{*this, "mostLastingClubText"}, honorsText{*this, "honorsText"};
    List<ClubYearsItem> clubs{*this, "clubs"};

    CareerEnd _end;
};

} // namespace Kickvale
