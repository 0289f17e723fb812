/*
 * Sets out how the game reads and changes the player's properties on the backend, and how it
 * reports where the installation came from. Custom properties can be updated, listed and deleted;
 * the other list call takes the names that are asked for. The attribution call gives a task
 * without a value, so its caller learns only that it has ended.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "zephrane/protocol/functional/account/v1/account_service.pb.h"

namespace game {

// Properties of the player that the backend keeps, and the origin of this installation.
class IZephraneUserProperties {
 public:
  using UserProperty = zephrane::protocol::functional::account::v1::UserProperty;
  using AttributionInfo = zephrane::protocol::functional::account::v1::AttributionInfo;
  using UpdateMyCustomUserPropertiesResponse =
      zephrane::protocol::functional::account::v1::UpdateMyCustomUserPropertiesResponse;
  using ListMyCustomUserPropertiesResponse =
      zephrane::protocol::functional::account::v1::ListMyCustomUserPropertiesResponse;
  using DeleteMyCustomUserPropertiesResponse =
      zephrane::protocol::functional::account::v1::DeleteMyCustomUserPropertiesResponse;
  using ListMyUserPropertiesResponse = zephrane::protocol::functional::account::v1::ListMyUserPropertiesResponse;

  virtual ~IZephraneUserProperties() = default;
  // Sends whole UserProperty messages, several in one call.
  virtual engine::Task<UpdateMyCustomUserPropertiesResponse> UpdateCustomUserPropertiesAsync(
      std::vector<UserProperty> userProperties, engine::CancellationToken token) = 0;
  // Takes no names, unlike ListUserPropertiesAsync.
  virtual engine::Task<ListMyCustomUserPropertiesResponse> ListCustomUserPropertiesAsync(
      engine::CancellationToken token) = 0;
  // Never fails; where permission was refused it is sent again after the next login.
  virtual engine::Task<> UpdateInstallationAttributionInfoAsync(AttributionInfo attributionInfo,
                                                                engine::CancellationToken token) = 0;
  // Needs the names alone, not the UserProperty messages that the update takes.
  virtual engine::Task<DeleteMyCustomUserPropertiesResponse> DeleteCustomUserPropertiesAsync(
      std::vector<std::string> userPropertiesNames, engine::CancellationToken token) = 0;
  virtual engine::Task<ListMyUserPropertiesResponse> ListUserPropertiesAsync(std::vector<std::string> names,
                                                                             engine::CancellationToken token) = 0;
};

}  // namespace game
