/*
 * Keeps the daily accounts of what addresses and clubs add, in memory only, and throws BadInput
 * when a limit is passed. The public methods take the lock and reach the accounts through Today,
 * which empties them when the day changes.
 */
#include "backend/Shares.h"

#include "backend/Request.h"
#include "framework/TimeUtils.h"

namespace backend {

namespace {

constexpr int NotEnough = 103;
constexpr int64_t LargestClub = 1 << 20; // a lonely club's rounds of a day
constexpr int ScarcePart = 20; // of what an address may add otherwise: ten megabytes, more than a player needs

} // namespace

Shares::Shares(const Settings& settings)
    : _largest(int64_t{settings.largest_address} << 20), _mostClubs(static_cast<size_t>(settings.most_clubs)) {}

// Call it with _lock held. The reference lasts until a call on another day clears the map.
Shares::Share& Shares::Today(const std::string& owner) {
    if (int64_t today = Tavo::TimeUtils::TimeOfToday(); today != std::exchange(_day, today)) _shares.clear();
    return _shares[owner];
}

bool Shares::TryToAdd(const std::string& owner, int64_t bytes, int64_t most) {
    int64_t& added = Today(owner).bytes;
    // Refused bytes are not counted, so a smaller change may still fit.
    if (added + bytes > most) return false;
    added += bytes;
    return true;
}

void Shares::Add(const std::string& address, int64_t club, int64_t bytes, bool isScarce) {
    if (bytes <= 0) return;
    std::lock_guard guard(_lock);
    int part = isScarce ? ScarcePart : 1;
    if (TryToAdd(address, bytes, _largest / part)) return;
    // Reached only when the address has no room left. In scarce times a club has 1,048,576 / 20 =
    // 52,428 bytes.
    if (club > 0 && TryToAdd(std::to_string(club), bytes, LargestClub / part)) return;
    throw BadInput("this address has added too much today", NotEnough);
}

void Shares::AddClub(const std::string& address, int64_t club) {
    std::lock_guard guard(_lock);
    std::set<int64_t>& clubs = Today(address).clubs;
    // A club already counted today passes even at the limit.
    if (clubs.size() >= _mostClubs && !clubs.contains(club))
        throw BadInput("this address has had too many clubs today", NotEnough);
    clubs.insert(club);
}

void Shares::Count(const std::string& address, Deed deed) {
    std::lock_guard guard(_lock);
    // With a limit of 50 the 51st deed throws; refused ones are counted as well.
    if (++Today(address).deeds[deed] > static_cast<int>(_mostClubs))
        throw BadInput("this address has done so too often today", NotEnough);
}

} // namespace backend
