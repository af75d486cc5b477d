#pragma once

#include <QColor>
#include <cstdint>

// The colours of the painted pictures. The screens have their own in Theme.qml, which takes a few from here.
namespace engine::palette {

constexpr QColor Rgb(uint32_t rgb) { return QColor(int(rgb >> 16 & 255), int(rgb >> 8 & 255), int(rgb & 255)); }

// The evening of a match: grass, sky and the light over both.
inline constexpr QColor pitchGreen = Rgb(0x2A9D5C);
inline constexpr QColor pitchDeep = Rgb(0x0F4A33);
inline constexpr QColor nightBlue = Rgb(0x0E1A30);
inline constexpr QColor duskBlue = Rgb(0x24406E);
inline constexpr QColor floodlight = Rgb(0xFBF8EE);
inline constexpr QColor chalk = Rgb(0xDCE5EC);
inline constexpr QColor steel = Rgb(0x8496A9);
inline constexpr QColor ink = Rgb(0x13202E);

// Trophies and medals.
inline constexpr QColor trophyGold = Rgb(0xF5B82E);
inline constexpr QColor trophySilver = Rgb(0xC3CEDA);
inline constexpr QColor trophyBronze = Rgb(0xCF8A4E);

// The referee's cards and the state of things. `good`, `fair` and `poor` also colour form, stamina and results.
inline constexpr QColor cardRed = Rgb(0xE23B3B);
inline constexpr QColor cardYellow = Rgb(0xFFCB2B);
inline constexpr QColor good = Rgb(0x2FBF71);
inline constexpr QColor fair = Rgb(0xF6A623);
inline constexpr QColor poor = Rgb(0xE5534B);
inline constexpr QColor goodWords = Rgb(0x4FD98C); // `good` for letters on dark panels

// The colour of each competition.
inline constexpr QColor league = Rgb(0x2E7DE9);
inline constexpr QColor continentalCup = Rgb(0x7C4DDB);
inline constexpr QColor worldCup = Rgb(0x14A38B);
inline constexpr QColor versus = Rgb(0xF06A32);

// The colour of each line of the team.
inline constexpr QColor forwardLine = Rgb(0xE4513F);
inline constexpr QColor middleLine = Rgb(0x2FA866);
inline constexpr QColor backLine = Rgb(0x2F7FD8);
inline constexpr QColor keeperLine = Rgb(0xEFA320);

} // namespace engine::palette
