/*
 * Looks up an honour by id in the table of the career being played and turns the row into texts
 * and full picture paths. FindHonor picks the table, Find reads it.
 */
#include "ui/widgets/HonorLines.h"

#include "data/common/PlayModel.h"
#include "data/constants/ResPath.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"

namespace Kickvale {

namespace {

template <class Table>
std::optional<HonorText> Find(int id) {
    const auto* row = FindConfig<Table>(id);
    if (!row) return std::nullopt;
    std::string folder(ResPath::HONOR_ICON);
    return HonorText{row->Name(), row->Desc(), folder + row->GainIcon, folder + row->TitleIcon};
}

} // namespace

std::optional<HonorText> FindHonor(int id) {
    if (PlayModel::Type == PlayModelType::Player) return Find<HonorConfigTable>(id);
    if (PlayModel::Type == PlayModelType::Coach) return Find<CoachHonorConfigTable>(id);
    // Every other mode falls back to the versus table.
    return Find<VersusHonorConfigTable>(id);
}

} // namespace Kickvale
