#include "framework/OrderedEntries.h"

#include <cstdint>
#include <random>

namespace Tavo {

namespace {

constexpr size_t Few = 8; // with so few entries a search is faster than buckets

} // namespace

size_t OrderedEntries::Find(size_t hash, size_t after) const {
    if (_buckets.empty()) {
        for (size_t place = after + 1; place < places.size(); ++place) // None + 1 is 0
            if (places[place].hash == hash) return place;
        return None;
    }
    size_t place = after == None ? BucketOf(hash) : places[after].next;
    while (place != None && places[place].hash != hash) place = places[place].next;
    return place;
}

void OrderedEntries::Add(void* entry, size_t hash) {
    places.push_back({entry, hash, None});
    if (_buckets.empty() && places.size() <= Few) return; // a map that had more keeps its buckets
    if (places.size() > _buckets.size()) return FillBuckets(places.size() * 2);
    size_t& bucket = BucketOf(hash);
    places.back().next = bucket;
    bucket = places.size() - 1;
}

void OrderedEntries::Remove(size_t place) {
    places.erase(places.begin() + static_cast<std::ptrdiff_t>(place));
    if (!_buckets.empty()) FillBuckets(_buckets.size());
}

void OrderedEntries::Clear() {
    places.clear();
    _buckets.clear();
}

// Ids often differ by round numbers: the factor spreads them. It differs in each run, so that nobody can write a record
// whose keys all share a bucket.
size_t& OrderedEntries::BucketOf(size_t hash) {
    static const uint64_t factor = uint64_t{std::random_device()()} << 32 | std::random_device()() | 1;
    return _buckets[(uint64_t{hash} * factor >> 32) % _buckets.size()];
}

void OrderedEntries::FillBuckets(size_t count) {
    _buckets.assign(count, None);
    for (size_t i = 0; i < places.size(); ++i) {
        size_t& bucket = BucketOf(places[i].hash);
        places[i].next = bucket;
        bucket = i;
    }
}

} // namespace Tavo
