#pragma once

#include "ui/Screens.h"
#include "versus/club/VersusClubLegendStat.h"
#include "versus/club/VersusScreenProperties.h"

namespace Kickvale {

// One time that an honour was won.
class VersusHonorItem : public Layout {
public:
    static constexpr std::string_view File = "VersusHonorItem";
    using Layout::Layout;

    void Show(const VersusHonor& honor, int index);

private:
    Image face{*this, "face"};
    Text hornorTitle{*this, "hornorTitle"}, hornorTime{*this, "hornorTime"};
};

// An honour of the club, and each time that it was won.
class VersusHonorDetail : public Panel<VersusHonorDetailProperties> {
private:
    void OnPropertiesSet() override;

    Image tropyImage{*this, "tropyImage"};
    Text tropyTitle{*this, "titleText"}, description{*this, "description"};
    List<VersusHonorItem> honors{*this, "honors"};
};

} // namespace Kickvale
