#pragma once

#include <optional>

#include "engine/data/Prefs.h"
#include "game/base/Core/Infrastructure/Factories.h"

namespace game {

// Holds the one value of its type.
template <class T>
class IRepository {
 public:
  virtual ~IRepository() = default;
  virtual const T& Get() const = 0;
  virtual void Update(T data) = 0;
};

// For as long as the game runs.
template <class T>
class ISessionRepository : public IRepository<T> {};

// Over all runs, in the preferences. A module that uses one binds the ISerializer<std::string, T>.
template <class T>
class IPreferencesRepository : public IRepository<T> {};

template <class TResult, class TObject>
class ISerializer {
 public:
  virtual ~ISerializer() = default;
  virtual TResult SerializeObject(const TObject& value) = 0;
  // Nothing where there is no object in it.
  virtual std::optional<TObject> DeserializeObject(const TResult& value) = 0;
};

template <class T>
class SessionRepository final : public ISessionRepository<T> {
 public:
  const T& Get() const override { return _data; }
  void Update(T data) override { _data = std::move(data); }

 private:
  T _data{};
};

template <class T>
class PreferencesRepository final : public IPreferencesRepository<T> {
 public:
  PreferencesRepository(const IKeysProvider<std::type_index, std::string>& keysProvider, IFactorySync<T>& objectFactory,
                        ISerializer<std::string, T>& serializer)
      : _key(keysProvider.ProvideKey(typeid(T))), _serializer(serializer) {
    _data = serializer.DeserializeObject(engine::Prefs::GetText(_key));
    if (!_data) Update(objectFactory.Create());
  }

  const T& Get() const override { return *_data; }
  void Update(T data) override {
    _data = std::move(data);
    engine::Prefs::Set(_key, _serializer.SerializeObject(*_data));
  }

 private:
  const std::string _key;
  ISerializer<std::string, T>& _serializer;
  std::optional<T> _data;
};

}  // namespace game

// Every type has its repositories, one of each kind in the whole game.
template <class T>
struct engine::Implementation<game::ISessionRepository<T>> {
  using Type = game::SessionRepository<T>;
};
template <class T>
struct engine::Implementation<game::IPreferencesRepository<T>> {
  using Type = game::PreferencesRepository<T>;
};
