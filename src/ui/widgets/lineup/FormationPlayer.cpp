#include "ui/widgets/lineup/FormationPlayer.h"

#include "data/common/Lang.h"
#include "data/common/StringUtil.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "match/LineUp.h"
#include "ui/widgets/Shirt.h"

#include <cmath>

namespace Kickvale {

FootballerCard FootballerCard::Of(const IPlayer& man, int position, int stamina, int injuredType, bool isBanned) {
    const auto* row = FindConfig<PositionConfigTable>(position != 0 ? position : man.GetPositionId());
    int score = man.GetPositionAbilityScore(position);
    return {.name = Shirt::NameOn(man.Name()),
            .position = row ? row->abbreviation() : std::string(),
            .score = score,
            .ownScore = man.GetPositionAbilityScore(0),
            .familiarity = position != 0 ? LineUp::FamiliarityOf(man, position) : LineUp::MostFamiliarity,
            .scoreToday = score * double{man.GetPropertyRatio()},
            .hp = double(stamina) / CoachConst::NPC_FULL_HP,
            .tiredness = stamina <= PlayerHPStatus::EXHAUSTED ? "exhausted"
                         : stamina <= PlayerHPStatus::TIRED   ? "tired"
                                                              : "",
            .trouble = isBanned                                   ? "banned"
                       : injuredType == InjuryType::NORMAL        ? ""
                       : injuredType == InjuryType::SLIGHT_INJURY ? "hurt"
                                                                  : "badlyHurt"};
}

std::string_view FootballerCard::Suits() const {
    if (score >= ownScore) return "there";
    return score * 10 >= ownScore * 9 ? "well" : score * 10 >= ownScore * 7 ? "badly" : "never";
}

bool FootballerCard::IsAtHome() const { return familiarity == LineUp::MostFamiliarity; }

void FormationPlayer::SetData(const FootballerCard& man) const {
    Set("face", man.face);
    Set("name", man.name);
    Set("position", man.position);
    Set("score", man.score);
    Set("suits", man.Suits());
    Set("status", man.status);
    Set("hp", man.hp);
    int share = man.score > 0 ? static_cast<int>(std::lround(man.scoreToday * 100 / man.score)) : 100;
    Set("share", share);
    Set("shareText", StringUtil::Percent(share));
    Set("tiredness", man.tiredness);
    Set("trouble", man.trouble);
    Set("fitAgain", man.fitAgain);
    Set("missed", man.missed);
    Set("rating", man.rating);
    Set("rank", man.rank);
    Set("goals", man.goals);
    Set("cards", man.cards);
    Set("sentOff", man.cards > 1 ? Lang::Get(LangID::LineUpSentOff) : std::string());
}

} // namespace Kickvale
