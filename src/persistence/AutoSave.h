#pragma once

#include "engine/core/Frame.h"
#include "framework/Singleton.h"

#include <functional>
#include <vector>

namespace Kickvale {

// Something that can save itself. It asks for it with AutoSave::Add as often as it changes.
class ISaveObject {
public:
    ISaveObject() = default;
    virtual ~ISaveObject();
    ISaveObject(const ISaveObject&) = delete;
    ISaveObject& operator=(const ISaveObject&) = delete;

    virtual void Save() = 0;

    bool IsDirty = false;
};

// One that has no class of its own.
struct Saver : ISaveObject {
    explicit Saver(std::function<void()> save) : save(std::move(save)) {}
    void Save() override { save(); }
    std::function<void()> save;
};

// Saves in the next frame what has changed, each object once and in the order in which they asked.
class AutoSave : public Tavo::Singleton<AutoSave> {
public:
    ~AutoSave();

    static void Add(ISaveObject& saveObject);

    // Saves now: before the objects are emptied, and at the end of the program.
    void SaveAll();

    static bool IsHeld() { return _holds > 0; } // what changes now reaches the disk later

    // Whether anything was saved since the last question.
    bool TakeSaved() { return std::exchange(_saved, false); }

private:
    friend class ISaveObject;
    friend class SaveHold;
    static inline int _holds = 0;
    std::vector<ISaveObject*> _saveObjectList;
    bool _saved = false;
    engine::FrameHook _frame{engine::Phase::Updates, [this] { SaveAll(); }};
};

// While one of these lives nothing is saved: what happens meanwhile reaches the disk whole or not at all.
class SaveHold {
public:
    SaveHold() { ++AutoSave::_holds; }
    ~SaveHold() { --AutoSave::_holds; }
    SaveHold(const SaveHold&) = delete;
    SaveHold& operator=(const SaveHold&) = delete;
};

} // namespace Kickvale
