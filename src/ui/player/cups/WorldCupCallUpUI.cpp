/*
 * Shows the news about the national team and the World Cup. The callUp text in the properties
 * decides the scene, and whether a shirt or a flag appears; name, number, country and team are
 * read from CareerPort.
 */
#include "ui/player/cups/WorldCupCallUpUI.h"

#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

// A sample. `shirt` is his number in the national team; 0 without a call.
auto Say(LangID des, LangID callUp, int shirt = 0) {
    // The number is set when the sample runs, because the panel reads it from CareerPort and not
    // from its properties.
    return [=] {
        CareerPort::Current().SetNationNum(shirt);
        return WorldCupCallUpProperties{des, callUp};
    };
}

const ScreenEntry<WorldCupCallUpUI> entry{
    ScreenIds::WorldCupCallUpUI, Say(LangID::WCLTeamBeginCallup, LangID::InWCLTeam, 9),
    Say(LangID::WCLTeamBeginCallup, LangID::OutWCLTeam), Say(LangID::WCLTeamIn, LangID::WishWCLTeamCallup),
    Say(LangID::Null, LangID::WCLTeamOut)};

} // namespace

void WorldCupCallUpUI::OnPropertiesSet() {
    const CareerPort& career = CareerPort::Current();
    LangID news = Properties().callUp;
    bool isCalledUp = news == LangID::InWCLTeam, mayHope = news == LangID::WishWCLTeamCallup,
         wasPassedOver = news == LangID::OutWCLTeam;
    Set("isCalledUp", isCalledUp);
    // The three known texts are told apart here; any other, such as WCLTeamOut, ends in
    // "not_there".
    Set("scene", isCalledUp ? "" : mayHope ? "world_cup" : wasPassedOver ? "no_call" : "not_there");
    Set("thing", mayHope ? "Sprites/HonorIcon/201" : "");
    int team = career.NationTeamId(); // small countries have none
    if (isCalledUp)
        shirt.Show(fmt::format("Sprites/NationalShirt/{}", team), career.Name(), career.NationNum(), career.Country());
    // The flag gives way to the shirt, and stays hidden for a country without a team, whose id is
    // not above 0.
    flag.SetActive(team > 0 && !isCalledUp);
    if (team > 0) flag.SetPicture(ResPath::NATIONALTEAM_ICON, team);
    desText.SetText(Lang::Get(Properties().des));
    desText.SetActive(Properties().des != LangID::Null);
    callUpText.SetText(Lang::Get(news));
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
}

// Relies on the state that OnPropertiesSet has stored; only a call-up gets this second sound.
void WorldCupCallUpUI::OnShown() {
    if (Is("isCalledUp")) AudioManager::Instance().PlaySound(SoundId::TEAM_PROMOTE);
}

} // namespace Kickvale
