#pragma once

#include <optional>

#include "game/duels/MultiplayerLevelsModule/Infrastructure/DuelDefinition.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerConfigLoader.h"

namespace game {

class MultiplayerConfigLoader final : public IMultiplayerConfigLoader {
 public:
  explicit MultiplayerConfigLoader(const TournamentsCollection& tournaments) : _tournaments(tournaments) {}

  const MultiplayerGameplaySettings& LoadOrCreateGameplaySettings() override;
  const std::vector<OpponentOddsConfig>& LoadOrCreateOpponentOdds() override;
  const std::vector<OpponentConfig>& LoadOrCreateOpponentConfigs() override;
  const OpponentOddsConfig* LoadOrCreateOpponentOdd(const std::string& oddsId) override;
  const std::vector<PassiveBoosterConfig>& LoadOrCreatePassiveBoosters() override;

 private:
  using Text = const std::string& (content::TournamentsItem::*)() const;

  // Fills one part, unless that is done. It stays empty where its text is the word null.
  template <class T>
  void Load(std::optional<T>& part, Text text);
  template <class T>
  const std::vector<T>& LoadList(std::optional<std::vector<T>>& part, Text text);

  const TournamentsCollection& _tournaments;
  std::optional<MultiplayerGameplaySettings> _gameplaySettings;
  std::optional<std::vector<OpponentOddsConfig>> _opponentOdds;
  std::optional<std::vector<OpponentConfig>> _opponentConfigs;
  std::optional<std::vector<PassiveBoosterConfig>> _passiveBoosters;
};

}  // namespace game
