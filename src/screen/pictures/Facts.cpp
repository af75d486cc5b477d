/*
 * Keeps one set of facts for all pictures and answers questions about it. SetFacts replaces the
 * whole set, and the lookups return copies made under the same mutex, so an answer stays valid
 * after a later change. What is missing gets a substitute: a usual formation, a given word or an
 * empty text.
 */
#include "screen/pictures/Facts.h"

#include <mutex>

namespace engine::pictures {

namespace {

std::mutex mutex;
Facts known;

// From the defence to the attack.
const std::vector<int> usual[] = {{4, 4, 2}, {4, 3, 3}, {4, 2, 3, 1}, {3, 5, 2},    {4, 5, 1},
                                  {5, 3, 2}, {3, 4, 3}, {4, 1, 4, 1}, {4, 3, 1, 2}, {5, 4, 1}};

// The goalkeeper comes first, then each line from left to right. For 4-4-2 the lines start at y
// 0.28, 0.57 and 0.86, and the first defender stands at x 0.1325, raised by 0.0225. It needs at
// least two lines, since it divides by their number less one.
std::vector<QPointF> Spread(const std::vector<int>& lines) {
    std::vector<QPointF> places = {{0.5, 0.08}};
    for (size_t line = 0; line < lines.size(); ++line) {
        double y = 0.28 + 0.58 * double(line) / double(lines.size() - 1);
        for (int i = 0; i < lines[line]; ++i) {
            double off = (i + 0.5) / lines[line] - 0.5;
            // Footballers on the wings stand a little higher up the pitch.
            places.emplace_back(0.5 + off * (lines[line] > 2 ? 0.98 : 0.8), y + off * off * 0.16);
        }
    }
    return places;
}

} // namespace

void SetFacts(Facts facts) {
    std::lock_guard lock(mutex);
    known = std::move(facts);
}

std::vector<QPointF> PlacesOf(int formation) {
    std::lock_guard lock(mutex);
    auto found = known.formations.find(formation);
    if (found != known.formations.end()) return found->second;
    // Formations count from 1, so 1 is 4-4-2; numbers outside the table have no places.
    if (formation < 1 || size_t(formation) > std::size(usual)) return {};
    return Spread(usual[formation - 1]);
}

namespace {

std::string Find(const std::map<int, std::string>& words, int id, std::string_view otherwise) {
    std::lock_guard lock(mutex);
    auto found = words.find(id);
    return found == words.end() ? std::string(otherwise) : found->second;
}

} // namespace

std::string NationOf(int number) { return Find(known.nations, number, {}); }

std::string WordOfPosition(int id, std::string_view english) { return Find(known.positions, id, english); }

std::string WordOfHonour(int id) { return Find(known.honours, id, {}); }

std::string LetterOfCaptain() {
    std::lock_guard lock(mutex);
    return known.captain;
}

} // namespace engine::pictures
