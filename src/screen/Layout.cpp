/*
 * Finds items by id in a tree of QML items, where each use of a file has its own context of ids. A
 * search starts with the ids of the layout's own file and goes inward through the building blocks
 * that it is made of. Failed lookups gather in a list shared through LayoutFiles, so one exception
 * can report them together.
 */
#include "screen/Layout.h"

#include "screen/LayoutFiles.h"
#include "screen/Node.h"

#include <QQmlContext>

#include <stdexcept>

namespace engine {

namespace {

// Returns the ids that the file of `thing` declares, when `outside` holds those of the file that uses `thing`. When
// `outside` holds those of its own file, returns the ids of the building block that `thing` is made of.
QQmlContext* NamesInside(QQuickItem* thing, QQmlContext* outside) {
    QList<QQuickItem*> open{thing};
    for (qsizetype i = 0; i < open.size(); ++i) {
        // An item's own context is that of the file using it, so the inner one is reached through
        // its children.
        for (QQmlContext* names = qmlContext(open[i]); names; names = names->parentContext())
            if (names->parentContext() == outside && names->contextObject() == thing) return names;
        open += open[i]->childItems();
    }
    return nullptr;
}

std::string FileOfNames(QQmlContext* names) { return names ? names->baseUrl().fileName().toStdString() : "code"; }

QQuickItem* ByName(QQuickItem* thing, QQmlContext* names, std::string_view id) {
    // An id in the outer file hides the same id in its building block.
    for (; names; names = NamesInside(thing, names))
        if (auto* found = qobject_cast<QQuickItem*>(names->objectForName(ToQt(id)))) return found;
    return nullptr;
}

} // namespace

Layout::Layout(std::string_view file) : View(LayoutFiles::Instance().Make(file)), _owned(true) {}

Layout::~Layout() {
    // A part stays, because it belongs to its owner's items.
    if (_owned) LayoutFiles::Discard(Item());
}

QQuickItem* Layout::Find(std::string_view id, const char* property) const {
    QQuickItem* found = Item();
    if (!found) return nullptr;
    QQmlContext* names = _owned ? qmlContext(found) : NamesInside(found, qmlContext(found));
    std::string file = FileOfNames(names);
    // With "home/name", the first round finds "home", the second looks for "name" inside it. An
    // empty id gives the layout's own item.
    for (std::string_view rest = id; found && !rest.empty();) {
        size_t slash = std::min(rest.find('/'), rest.size());
        found = ByName(found, names, rest.substr(0, slash));
        rest.remove_prefix(std::min(rest.size(), slash + 1));
        if (found && !rest.empty()) names = NamesInside(found, qmlContext(found));
    }
    if (found && (!*property || found->metaObject()->indexOfProperty(property) >= 0)) return found;
    LayoutFiles::Instance().missing.push_back(found ? fmt::format("{}: \"{}\" has no \"{}\"", file, id, property)
                                                    : fmt::format("{} has no \"{}\"", file, id));
    return nullptr;
}

void Layout::SetOdd(bool odd) const {
    // Without the check, setProperty() would add a dynamic property.
    if (Item() && Item()->metaObject()->indexOfProperty("odd") >= 0) Item()->setProperty("odd", odd);
}

// Takes a single id, not a path, and records nothing as missing.
bool Layout::Has(std::string_view id) const {
    return Item() && ByName(Item(), _owned ? qmlContext(Item()) : NamesInside(Item(), qmlContext(Item())), id);
}

void Layout::ThrowIfViewsAreMissing() {
    // Empties the list before throwing, so that the next call starts afresh.
    std::vector<std::string> missing = std::exchange(LayoutFiles::Instance().missing, {});
    if (!missing.empty()) throw std::logic_error(fmt::format("{}", fmt::join(missing, "; ")));
}

void Layout::Load(std::string_view file) { LayoutFiles::Instance().Read(file); }

void Layout::AddFolder(const std::filesystem::path& folder) { LayoutFiles::Instance().AddFolder(folder); }

std::string Layout::FileOf(QQuickItem* item) { return FileOfNames(qmlContext(item)); }

} // namespace engine
