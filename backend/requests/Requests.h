#pragma once

#include "backend/Request.h"

// Everything that can be asked, a file for each group. Routes.cpp says under which address.
namespace backend {

// Start.cpp: what a game wants to know before it begins.
Reply GetTime(const Request& request);
Reply GetEnvironment(const Request& request);

// Accounts.cpp: the game's accounts and the outside accounts bound to them.
Reply LoginAccount(const Request& request);

// Wallet.cpp: diamonds.
Reply GetDiamonds(const Request& request);
Reply CostDiamonds(const Request& request);
Reply AddDiamonds(const Request& request);

} // namespace backend
