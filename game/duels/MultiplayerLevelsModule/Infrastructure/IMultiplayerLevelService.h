#pragma once

#include <memory>
#include <string>
#include <vector>

namespace game {

struct MultiplayerLevelModel;

// Chooses and builds the levels of duels. They exist in English only; other languages are refused.
class IMultiplayerLevelService {
 public:
  virtual ~IMultiplayerLevelService() = default;
  virtual std::shared_ptr<MultiplayerLevelModel> CreateLevel(const std::string& levelId,
                                                             const std::string& languageCode) = 0;
  // Any level that was not started lately; for the lesson the first.
  virtual std::string GetNextLevelId(const std::vector<std::string>& startedLevels, const std::string& languageCode,
                                     bool isTutorial) = 0;
};

// What the phrases of duels are about; players read these names.
inline const std::vector<std::string> kDuelCategories = {
    "Creativity", "Culture", "Dreams", "Entertainment", "General", "History", "Music", "Proverbs", "Science", "Sports"};

class IMultiplayerLevelCategoryService {
 public:
  virtual ~IMultiplayerLevelCategoryService() = default;
  // The categories in a new order, this one at the end.
  virtual std::vector<std::string> GetShuffledCategories(const std::string& userCategory) = 0;
};

}  // namespace game
