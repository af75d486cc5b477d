#include "data/tables/ConfigTable.h"

#include "engine/core/Application.h"
#include "framework/Codecs.h"
#include "framework/Globalizer.h"

namespace Kickvale {

const std::string& LocalName(const std::string& chinese, const std::string& english) {
    return Tavo::Globalizer::GetCurLanguageType() == Tavo::LanguageType::Chinese ? chinese : english;
}

int DrawBetween(const std::vector<int>& range) {
    return range.empty() ? 0 : XShake::GetPointBetween(range.front(), range.back());
}

std::string Fill(std::string text, std::string_view mark, std::string_view with) {
    for (size_t at = text.find(mark); at != text.npos; at = text.find(mark, at + with.size()))
        text.replace(at, mark.size(), with);
    return text;
}

std::string IConfigTable::ReadBytes(const std::string& path) {
    std::optional<std::string> bytes = engine::Resources::Load(path);
    if (!bytes) throw Tavo::TableError("there is no such resource");
    return std::move(*bytes);
}

std::string IConfigTable::ReadText(const std::string& path) {
    return Tavo::DesEncryptor::Decrypt(ReadBytes(path), Tavo::DesEncryptor::DEFAULT_KEY);
}

} // namespace Kickvale
