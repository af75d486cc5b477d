#pragma once

#include "engine/Log.h"
#include "framework/CSVService.h"
#include "framework/config/ConfigManager.h"

#include <concepts>
#include <string>

namespace Tavo {

// A row object that knows its id, and one whose key stands in the first column.
template <class T>
concept IConfig = requires(T& config, const DataRow& row) {
    { config.cfg_id } -> std::convertible_to<int>;
    config.fromRow(row);
};
template <class T>
concept IGameConfig = requires(T& config, const DataRow& row) {
    config.FromRow(row);
};

// Settings that fill one row of a table. A derived class calls Load(false) when it is made.
class SingletonGameConfigBase {
public:
    explicit SingletonGameConfigBase(std::string cfg_path) : _cfg_path(std::move(cfg_path)) {}
    virtual ~SingletonGameConfigBase() = default;

    void Load(bool reload) {
        if (_cfg_loaded && !reload) return;
        DataTable table = CSVService::LoadTableFromFile(_cfg_path);
        if (table.getRowCount() > 0) FromRow(table.getDataRow(0));
        _cfg_loaded = true;
        OnConfigLoaded();
    }

protected:
    virtual void FromRow(const DataRow&) {}
    virtual void OnConfigLoaded() {}

private:
    std::string _cfg_path;
    bool _cfg_loaded = false;
};

// Row objects by their key. A derived class calls Load(false) when it is made; a row that cannot be read, or
// whose key comes twice, ends the load with an error.
template <class KType, class VType = void>
class GameConfigManager {
public:
    static_assert(IGameConfig<VType>);
    explicit GameConfigManager(std::string cfg_path) : _cfg_path(std::move(cfg_path)) {}
    virtual ~GameConfigManager() = default;

    void Load(bool reload) {
        if (_cfg_loaded && !reload) return;
        _config_map.clear();
        _cfg_loaded = true;
        DataTable table = CSVService::LoadTableFromFile(_cfg_path);
        for (int i = 0; i < table.getRowCount(); ++i) {
            const DataRow& row = table.getDataRow(i);
            KType key{};
            VType config;
            config.FromRow(row);
            ParseCell(row.getString(0), key);
            auto [added, isNew] = _config_map.emplace(key, std::move(config));
            if (!isNew) throw TableError(_cfg_path + " has the key " + row.getString(0) + " twice");
            OnConfigLoaded(key, added.value());
        }
        OnConfigAllLoaded();
    }

    VType getConfig(const KType& key) const {
        auto found = _config_map.find(key);
        return found == _config_map.end() ? VType() : found->second;
    }
    const OrderedMap<KType, VType>& ConfigMap() const { return _config_map; }

protected:
    virtual void OnConfigLoaded(const KType&, VType&) {}
    virtual void OnConfigAllLoaded() {}

private:
    std::string _cfg_path;
    bool _cfg_loaded = false;
    OrderedMap<KType, VType> _config_map;
};

// Row objects by their own id, from one or more tables. A row that cannot be read is logged and kept as far
// as it came; of equal ids the last counts.
template <class ConfigBase>
class GameConfigManager<ConfigBase, void> {
public:
    static_assert(IConfig<ConfigBase>);
    virtual ~GameConfigManager() = default;

    void _addConfigs(const std::string& path) {
        const DataTable& table = ConfigManager::Instance().getConfigTable(path);
        if (table.getRowCount() == 0) engine::LogError("GameConfigManager table count <= 0, path: {}", path);
        for (int i = 0; i < table.getRowCount(); ++i) {
            ConfigBase config;
            try {
                config.fromRow(table.getDataRow(i));
            } catch (const std::exception& error) {
                engine::LogError("Table name:{}, error:{}", path, error.what());
            }
            initializeConfig(dic_config[config.cfg_id] = std::move(config));
        }
    }

    // Null when there is none.
    const ConfigBase* getConfig(int cfg_id) const {
        auto found = dic_config.find(cfg_id);
        return found == dic_config.end() ? nullptr : &found->second;
    }
    const OrderedMap<int, ConfigBase>& getAllConfig() const { return dic_config; }

protected:
    virtual void initializeConfig(ConfigBase&) {}

private:
    OrderedMap<int, ConfigBase> dic_config;
};

} // namespace Tavo
