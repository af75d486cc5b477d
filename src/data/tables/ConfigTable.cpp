/*
 * Reads table resources into rows and builds the index by id that lookups use. LoadData and
 * LoadBinaryData differ in the reader they hand to LoadRows, which empties the table, runs the
 * reader and then indexes whatever rows are there, even after a failed read. Both readers catch
 * the error, log it and set _isDamaged. DrawPlace works apart from this, on its own record of past
 * draws.
 */
#include "data/tables/ConfigTable.h"

#include "engine/Application.h"
#include "engine/Log.h"
#include "framework/CSVService.h"
#include "framework/Codecs.h"
#include "framework/Globalizer.h"
#include "framework/StringUtils.h"

namespace Kickvale {

const std::string& LocalName(const std::string& chinese, const std::string& english) {
    return Tavo::Globalizer::GetCurLanguageType() == Tavo::LanguageType::Chinese ? chinese : english;
}

int DrawBetween(const std::vector<int>& range) {
    // A column with a single number serves as both ends.
    return range.empty() ? 0 : XShake::GetPointBetween(range.front(), range.back());
}

std::string Fill(std::string text, std::string_view mark, std::string_view with) {
    Tavo::StringUtils::ReplaceAll(text, mark, with);
    return text;
}

namespace {

std::string ReadBytes(const std::string& path) {
    std::optional<std::string> bytes = engine::Resources::Load(path);
    if (!bytes) throw Tavo::TableError("there is no such resource");
    return std::move(*bytes);
}

} // namespace

void IConfigTable::LoadRows(const Read& read, std::string_view table) {
    _type.resize(_rows, 0);
    _isDamaged = false;
    read(_type, _rows);
    FindIds(table);
}

void IConfigTable::LoadData(const std::string& path) {
    auto read = [&](const Tavo::RowType& type, void* rows) {
        try {
            std::string text = Tavo::DesEncryptor::Decrypt(ReadBytes(path), Tavo::DesEncryptor::DEFAULT_KEY);
            Tavo::CSVService::LoadObjects(text, type, rows);
        } catch (const std::exception& error) {
            engine::LogError("load data table <{}> with exception:{}", path, error.what());
            // Drops the rows read before the error, so that a text table is not left half filled.
            type.resize(rows, 0);
            _isDamaged = true;
        }
    };
    LoadRows(read, "table " + path);
}

void IConfigTable::LoadBinaryData(const std::string& path) {
    LoadRows([&](const auto& type, void* rows) { ReadBinary(path, "load data table", type, rows); }, "table 2 " + path);
}

void IConfigTable::ReadBinary(const std::string& path, std::string_view task, const Tavo::RowType& type, void* rows) {
    try {
        Tavo::UnpackRows(ReadBytes(path), type, rows);
    } catch (const std::exception& error) {
        engine::LogError("{} <{}> with exception:{}", task, path, error.what());
        _isDamaged = true;
    }
}

// Of several rows with one id the first is found.
void IConfigTable::FindIds(std::string_view table) {
    _places.clear();
    _count = static_cast<int>(GetRowCount());
    _firstId = _count ? GetRow(0)->id : 0;
    _hasConsecutiveIds = true;
    for (int place = 0; place < _count; ++place) {
        int id = GetRow(static_cast<size_t>(place))->id;
        // Ids 7, 8, 9 keep the flag, and PlaceOf finds 9 at 9 - 7 = 2. With 7, 8, 8 the third row
        // gives 1 instead of 2, and lookups go through _places. The subtraction is done in 64 bits
        // so that distant ids cannot overflow it.
        _hasConsecutiveIds = _hasConsecutiveIds && int64_t{id} - _firstId == place;
        if (!_places.emplace(id, place).second && HasUniqueIds())
            engine::LogError("{} An item with the same key has already been added. Key: {}", table, id);
    }
}

int IConfigTable::FindPlace(int id) const {
    auto found = _places.find(id);
    return found == _places.end() ? -1 : found->second;
}

int IConfigTable::DrawPlace(std::vector<int> waiting) const {
    if (waiting.empty()) return -1;
    // A place not drawn yet gets 0 here, and draws count from 1, so the fresh ones sort to the
    // front.
    auto lastDraw = [this](int place) { return _lastDraws[place]; };
    std::ranges::stable_sort(waiting, {}, lastDraw);
    auto size = std::ssize(waiting), fresh = std::ranges::count(waiting, 0, lastDraw);
    // Of 5 places with 1 fresh, max(1, 5 - 2) - 1 = 2, so the draw is among the three that have
    // waited longest; with 4 fresh it is among those four.
    int last = static_cast<int>(std::max(fresh, size - size / 2)) - 1;
    int drawn = waiting[static_cast<size_t>(XShake::GetPoint(last))];
    _lastDraws[drawn] = ++_draws;
    return drawn;
}

} // namespace Kickvale
