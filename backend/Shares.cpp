#include "backend/Shares.h"

#include "backend/Request.h"
#include "framework/TimeUtils.h"

namespace backend {

namespace {

constexpr int NotEnough = 103;
constexpr int ScarcePart = 20; // of what an address may add otherwise: ten megabytes, more than a player needs

} // namespace

Shares::Shares(const Settings& settings)
    : _largest(int64_t{settings.largest_address} << 20), _mostClubs(static_cast<size_t>(settings.most_clubs)) {}

Shares::Share& Shares::Today(const std::string& address) {
    if (int64_t today = Tavo::TimeUtils::TimeOfToday(); today != std::exchange(_day, today)) _shares.clear();
    return _shares[address];
}

void Shares::Add(const std::string& address, int64_t bytes, bool isScarce) {
    if (bytes <= 0) return;
    std::lock_guard guard(_lock);
    int64_t& added = Today(address).bytes;
    if (added + bytes > (isScarce ? _largest / ScarcePart : _largest))
        throw BadInput("this address has added too much today", NotEnough);
    added += bytes;
}

void Shares::AddClub(const std::string& address, int64_t club) {
    std::lock_guard guard(_lock);
    std::set<int64_t>& clubs = Today(address).clubs;
    if (clubs.size() >= _mostClubs && !clubs.contains(club))
        throw BadInput("this address has had too many clubs today", NotEnough);
    clubs.insert(club);
}

} // namespace backend
