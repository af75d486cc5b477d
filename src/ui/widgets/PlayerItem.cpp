/*
 * Turns two squads into paired lines and fills the two halves of each row from them. PairUp fills
 * up the shorter squad with nameless men, and SetData hides a half without a name. The name
 * helpers split at the first space.
 */
#include "ui/widgets/PlayerItem.h"

#include "data/constants/ResPath.h"

#include <algorithm>

namespace Kickvale {

std::string FittingName(const std::string& name, int letters) {
    size_t first = 1, space = name.find(' ');
    if (space == std::string::npos) return name;
    while (first < name.size() && (name[first] & 0xC0) == 0x80) ++first; // the other bytes of a letter with an accent
    // "Amine Ben Achour" becomes "A. Ben Achour", which has 13 letters; with a limit of 12 only
    // "Ben Achour" is returned. A name without a space has already been returned whole, whatever
    // its length.
    std::string shorter = name.substr(0, first) + "." + name.substr(space);
    return engine::CountLetters(shorter) <= letters ? shorter : name.substr(space + 1);
}

// Without a space, find gives npos, and npos + 1 wraps to 0, so a single name is returned whole.
std::string LastName(const std::string& name) { return name.substr(name.find(' ') + 1); }

std::string KeptTogether(std::string words) {
    for (size_t space; (space = words.find(' ')) != words.npos;) words.replace(space, 1, "\u00A0");
    return words;
}

std::vector<SheetLine> PairUp(std::vector<SheetMan> home, std::vector<SheetMan> away) {
    constexpr size_t Starters = 11;
    std::vector<SheetLine> lines(std::max(home.size(), away.size()));
    for (size_t i = 0; i < home.size(); ++i) lines[i].home = std::move(home[i]);
    for (size_t i = 0; i < away.size(); ++i) lines[i].away = std::move(away[i]);
    // Index 11 is the twelfth line, so it is only marked if a side has more than eleven men.
    if (lines.size() > Starters) lines[Starters].isBench = true;
    return lines;
}

void PlayerItem::SetData(const SheetMan& man) {
    constexpr int MostBalls = 5; // the picture for 5 goals also stands for more
    SetActive(!man.name.empty());
    Set("own", man.own);
    Set("mvp", man.isMvp);
    Set("stayed", man.stayed);
    face.SetPicture(man.face);
    roleText.SetText(man.role);
    nameText.SetText(LastName(man.name));
    scoreText.SetText(man.rating);
    captainImg.SetActive(man.isCaptain);
    cardImg.SetActive(man.cards > 0);
    if (man.cards > 0) cardImg.SetPicture(ResPath::BATTLE_IMG, man.cards == 1 ? "yellow" : "red");
    goalImg.SetActive(man.goals > 0);
    if (man.goals > 0) goalImg.SetPicture("Sprites/Battle/goal_", std::min(man.goals, MostBalls));
}

void SheetRow::Show(const SheetLine& line, int) {
    Set("isBench", line.isBench);
    home.SetData(line.home);
    away.SetData(line.away);
}

} // namespace Kickvale
