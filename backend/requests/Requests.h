#pragma once

#include "backend/Request.h"

// Everything that can be asked, a file for each group. Routes.cpp says under which address.
namespace backend {

// Start.cpp: what a game wants to know before it begins.
Reply GetTime(const Request& request);
Reply GetEnvironment(const Request& request);
Reply CheckRegion(const Request& request);
Reply VerifyRealName(const Request& request);
Reply CheckPlayTime(const Request& request);
Reply GetRecruitText(const Request& request);

// Accounts.cpp: the games' accounts and the outside accounts bound to them.
Reply LoginAccount(const Request& request);
Reply BindAccount(const Request& request);
Reply UnbindAccount(const Request& request);
Reply CheckBinding(const Request& request);
Reply CheckSession(const Request& request);
Reply ResetSession(const Request& request);
Reply TickAccount(const Request& request);
Reply DeleteAccount(const Request& request);

// Wallet.cpp: diamonds.
Reply GetDiamonds(const Request& request);
Reply CostDiamonds(const Request& request);
Reply GetDeliveries(const Request& request);
Reply EndDelivery(const Request& request);
Reply AddDiamonds(const Request& request);
Reply SyncDiamonds(const Request& request);
Reply RedeemCode(const Request& request);

// Copies.cpp: save files, so that a career outlives its device.
Reply SaveCopy(const Request& request);
Reply SaveCopies(const Request& request);
Reply LoadCopy(const Request& request);
void DeleteCopies(Store& copies, const std::string& owner);

// Rankings.cpp: the boards of both cups.
Reply AddToRanking(const Request& request);
Reply GetRanking(const Request& request);

// Reports.cpp: what games report about themselves.
Reply TakeEvent(const Request& request);
Reply TakeLog(const Request& request);
Reply IsLogWanted(const Request& request);
Reply LogIsSent(const Request& request);

} // namespace backend
