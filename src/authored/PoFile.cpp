/*
 * Reads and writes translation files through the gettext library. A template starts with a header,
 * grows by Add and goes to disk with Write; a language file is read whole by the other
 * constructor, which judges each translation and keeps it in a map for Find. Line breaks change
 * form on the way in and out, so the map's keys match the texts of the tables. Errors of the
 * library reach the caller through two variables of the thread.
 */
#include "authored/PoFile.h"

#include "authored/Faults.h"
#include "authored/Texts.h"
#include "framework/StringUtils.h"

#include <algorithm>
#include <regex>
#include <set>
#include <stdexcept>

#include <gettext-po.h>

namespace Kickvale {

namespace {

// Gettext keeps this as the translation of the empty text. The charset line tells tools to read
// the file as UTF-8.
constexpr const char* Header = "Project-Id-Version: Kickvale\n"
                               "MIME-Version: 1.0\n"
                               "Content-Type: text/plain; charset=UTF-8\n"
                               "Content-Transfer-Encoding: 8bit\n";

// The library reports errors to plain functions, which find here the file that is being read and its list of faults.
thread_local Faults* listening = nullptr;
thread_local std::string file;

// While a file is read, errors are gathered as faults; at other times, as in Write, they become
// exceptions. Warnings are dropped. A line of -1 means that the library knows none.
void ReportError(int severity, po_message_t, const char*, size_t line, size_t, int, const char* what) {
    if (severity == PO_SEVERITY_WARNING) return;
    if (!listening) throw std::runtime_error(what);
    listening->Add(file, line == static_cast<size_t>(-1) ? "" : fmt::format("line {}", line), "", what);
}

// The second function is for errors that concern two messages; only the place and text of the
// first are passed on.
constexpr po_xerror_handler handler = {
    ReportError, [](int severity, po_message_t message, const char* name, size_t line, size_t column, int lines,
                    const char* what, po_message_t, const char*, size_t, size_t, int, const char*) {
        ReportError(severity, message, name, line, column, lines, what);
    }};

// Tables write a line break as two letters, translators' tools as a real one.
std::string ForTranslators(std::string text) {
    Tavo::StringUtils::ReplaceAll(text, "\\n", "\n");
    return text;
}
std::string ForTables(std::string text) {
    Tavo::StringUtils::ReplaceAll(text, "\n", "\\n");
    return text;
}

// "{Name}", "%1", "%n" and "<b>".
std::set<std::string> MarksOf(const std::string& text) {
    // "{Name} has %1 <b>goals</b>" gives {Name}, %1, <b> and </b>. As a set, it ignores order and
    // repeats. A tag counts with its attributes, so these must stay the same too.
    static const std::regex mark(R"(\{\w+\}|%[0-9n]|</?[a-z]+[^>]*>)");
    return {std::sregex_token_iterator(text.begin(), text.end(), mark), std::sregex_token_iterator()};
}

} // namespace

void PoFile::Close::operator()(po_file* opened) const { po_file_free(opened); }

PoFile::PoFile() : _file(po_file_create()) {
    po_message_t header = po_message_create();
    po_message_set_msgid(header, "");
    po_message_set_msgstr(header, Header);
    po_message_iterator_t at = po_message_iterator(_file.get(), nullptr);
    // The file owns the message from here on, so only the iterator is freed.
    po_message_insert(at, header);
    po_message_iterator_free(at);
}

PoFile::PoFile(const std::filesystem::path& path, Faults& faults) {
    listening = &faults;
    file = path.filename().string();
    _file.reset(po_file_read(path.c_str(), &handler));
    // From here on, errors of the library are no longer added to this list, which may not outlive
    // the constructor.
    listening = nullptr;
    // Without a file the map stays empty, and Find has no translation to give.
    if (!_file) return;
    po_message_iterator_t at = po_message_iterator(_file.get(), nullptr);
    while (po_message_t message = po_next_message(at)) {
        std::string english = ForTables(po_message_msgid(message)), text = ForTables(po_message_msgstr(message));
        // The header has an empty English text and is skipped here, together with texts not yet
        // translated, only guessed by a tool or no longer used.
        if (english.empty() || text.empty() || po_message_is_fuzzy(message) || po_message_is_obsolete(message)) continue;
        // A faulty translation is reported but still kept.
        if (std::string fault = FindTranslationFault(english, text); !fault.empty())
            faults.Add(file, "\"" + english + "\"", "", fault);
        // The library gives null for no context; the map uses an empty string, as GameText does.
        const char* context = po_message_msgctxt(message);
        _texts[{context ? context : "", std::move(english)}] = std::move(text);
    }
    po_message_iterator_free(at);
}

void PoFile::Add(const GameText& text) {
    po_message_t message = po_message_create();
    if (!text.context.empty()) po_message_set_msgctxt(message, text.context.c_str());
    po_message_set_msgid(message, ForTranslators(text.english).c_str());
    po_message_set_msgstr(message, "");
    // The -1 stands for a place without a line number.
    for (const std::string& place : text.places) po_message_add_filepos(message, place.c_str(), static_cast<size_t>(-1));
    po_message_iterator_t at = po_message_iterator(_file.get(), nullptr);
    // An insert happens where the iterator stands, so going to the end first keeps the messages in
    // the order of the calls.
    while (po_next_message(at)) {}
    po_message_insert(at, message);
    po_message_iterator_free(at);
}

void PoFile::Write(const std::filesystem::path& path) const {
    if (!po_file_write(_file.get(), path.c_str(), &handler)) throw std::runtime_error(path.string() + " cannot be written");
}

std::string PoFile::Find(const GameText& text) const {
    auto found = _texts.find({text.context, text.english});
    return found == _texts.end() ? std::string() : found->second;
}

std::string FindTranslationFault(const std::string& english, const std::string& translated) {
    // Sheet::CheckLine refuses the same characters inside a cell. Line breaks are already two
    // letters here.
    if (translated.find_first_of("\"\t\r") != translated.npos) return "straight double quotes and tabs are not allowed";
    // Fewer bars are fine, for languages with one form: "goal|goals" may become a single word, but
    // "goal" may not become two forms.
    if (std::ranges::count(translated, '|') > std::ranges::count(english, '|'))
        return "a bar stands only between the forms for one and for many";
    // Both directions are compared, and only the first difference is reported.
    std::set<std::string> wanted = MarksOf(english), found = MarksOf(translated);
    for (const std::string& mark : wanted)
        if (!found.contains(mark)) return fmt::format("{} is missing", mark);
    for (const std::string& mark : found)
        if (!wanted.contains(mark)) return fmt::format("the English text has no {}", mark);
    return {};
}

} // namespace Kickvale
