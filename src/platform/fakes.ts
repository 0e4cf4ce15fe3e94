/*
 * Gathers the platform fakes in one list and resets them together, so that what one test stored,
 * queued or listened to doesn't reach the next. Fakes such as `fakeFiles` are single objects that
 * the test and the code under test share, so their state lasts until `resetDevice` runs.
 */
import { fakeAnimations } from './animation.fake';
import { fakeBackButton } from './backButton.fake';
import { fakeBiometrics } from './biometrics.fake';
import { fakeBrowser } from './browserSession.fake';
import { fakeCalendar } from './calendar.fake';
import { fakeClipboard } from './clipboard.fake';
import { fakeDevice } from './device.fake';
import { fakeDeviceStore } from './deviceStore.fake';
import { fakeDialogs } from './dialog.fake';
import { fakeFiles } from './fileSystem.fake';
import { fakeFonts } from './fonts.fake';
import { fakeForeground } from './foreground.fake';
import { fakeHaptics } from './haptics.fake';
import { fakeHealth } from './health.fake';
import { fakeIconFont } from './iconFont.fake';
import { fakeKeyboard } from './keyboard.fake';
import { fakeLinks } from './links.fake';
import { fakeLocation } from './location.fake';
import { fakeMotionPreference } from './motionPreference.fake';
import { fakeNetwork } from './network.fake';
import { fakeNotifications } from './notifications.fake';
import { fakePickers } from './pickers.fake';
import { fakePrinter } from './print.fake';
import { fakeRandom } from './random.fake';
import { fakeRecorder } from './recorder.fake';
import { fakeSecrets } from './secureStore.fake';
import { fakeShares } from './share.fake';
import { fakeSounds } from './sounds.fake';
import { fakeSplash } from './splash.fake';
import { fakeVideos } from './video.fake';
import { fakeVideoFrames } from './videoFrame.fake';
import { fakeWebViews } from './webView.fake';

/**
 * A stateful fake that is missing here carries its state over into the next test. Each entry needs
 * a `reset` that works without arguments.
 */
const FAKES = [
  fakeAnimations,
  fakeBackButton,
  fakeBiometrics,
  fakeBrowser,
  fakeCalendar,
  fakeClipboard,
  fakeDevice,
  fakeDeviceStore,
  fakeDialogs,
  fakeFiles,
  fakeFonts,
  fakeForeground,
  fakeHaptics,
  fakeHealth,
  fakeIconFont,
  fakeKeyboard,
  fakeLinks,
  fakeLocation,
  fakeMotionPreference,
  fakeNetwork,
  fakeNotifications,
  fakePickers,
  fakePrinter,
  fakeRandom,
  fakeRecorder,
  fakeSecrets,
  fakeShares,
  fakeSounds,
  fakeSplash,
  fakeVideoFrames,
  fakeVideos,
  fakeWebViews,
];

/** A fresh device for the next test. */
export function resetDevice(): void {
  // Called as a method, because resets such as those of `fakeFonts` and `fakeHaptics` write to
  // `this`. They run in list order, and one that throws leaves the fakes after it as they were.
  for (const fake of FAKES) fake.reset();
}
