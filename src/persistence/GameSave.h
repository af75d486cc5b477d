#pragma once

#include "engine/Files.h"
#include "persistence/LegacyJson.h"
#include "persistence/RecordLogic.h"
#include "persistence/SaveFolder.h"

namespace Kickvale {

// Files of the save folder that hold JSON as text, by their whole names ("Account.json").
class GameSave {
public:
    // The text is enciphered. None when there is no such file, or when it is damaged: then it is set aside.
    template <class T>
    static std::optional<T> GetEncrptedData(const std::string& path) {
        std::string file = std::filesystem::path(path).stem();
        try {
            return RecordLogic::GetData<T>("", file, true);
        } catch (const Tavo::RecordError& error) {
            engine::LogError("Catch Exception: {}", error.what());
            RecordLogic::SetAside("", file);
            return {};
        }
    }
    template <class T>
    static void SaveEncryptedData(const std::string& filePath, const T& obj) {
        RecordLogic::SaveText("", std::filesystem::path(filePath).stem(), obj);
    }

    // The text can be read by everybody. Reading throws when the file is missing or damaged.
    template <class T>
    static T GetData(const std::string& path) {
        return LegacyJson::Read<T>(SaveFolder::Instance().Read(path).value());
    }
    template <class T>
    static void SaveData(const std::string& filePath, const T& data) {
        SaveFolder::Instance().Write(filePath, LegacyJson::Write(data));
    }

    // Nothing happens when it exists already.
    static void CreateFile(const std::string& fileName) {
        if (!SaveFolder::Instance().Exists(fileName)) SaveFolder::Instance().Write(fileName, "");
    }
    static void CreateDirectory(const std::string& dirName) {
        engine::MakeFolder(SaveFolder::Instance().Root() / dirName);
    }

    static void DeleteFile(const std::string& fileName) { SaveFolder::Instance().Remove(fileName); }
};

} // namespace Kickvale
