#pragma once

namespace game {

// The ids of the two composite commands that start the game.
struct SplashModuleConstants {
  static constexpr char InitializeSequenceCommandId[] = "InitializeSequenceCommand";
  static constexpr char InitializeAsyncOperationsCommandId[] = "InitializeAsyncOperationsCommand";
};

// Names of the events and user properties that the start sends to product analytics.
struct AppEventConstants {
  static constexpr char AppLaunchConfigsLoaded[] = "app launch configs loaded";
  static constexpr char AppLaunchInitiated[] = "app launch initiated";
  static constexpr char AppLaunchLoginSuccessful[] = "app launch login successful";
  static constexpr char AppLaunchCompleted[] = "app launch completed";
  static constexpr char UserSegmentSet[] = "user segment set";
  static constexpr char UserSegment[] = "user segment";
  static constexpr char UserPseudoId[] = "user pseudo id";
};

struct AppEventPropertiesConstants {
  static constexpr char IsFirstLaunch[] = "is first launch";
  static constexpr char LoadingTime[] = "loading time";
  static constexpr char PreviousSegment[] = "previous segment";
  static constexpr char NewSegment[] = "new segment";
  static constexpr char ClientVersion[] = "client version";
  static constexpr char SessionNumber[] = "session number";
  // What the connection-lost popup is told as its source.
  static constexpr char NoInternetConsent[] = "consent";
  static constexpr char NoInternetZephrane[] = "zephrane";
  static constexpr char NoInternetSegmentation[] = "segmentation";
};

}  // namespace game
