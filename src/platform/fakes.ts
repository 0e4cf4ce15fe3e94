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
import { fakeIconFont } from './iconFont.fake';
import { fakeKeyboard } from './keyboard.fake';
import { fakeLinks } from './links.fake';
import { fakeLocation } from './location.fake';
import { fakeMotionPreference } from './motionPreference.fake';
import { fakeNetwork } from './network.fake';
import { fakeNotifications } from './notifications.fake';
import { fakePickers } from './pickers.fake';
import { fakeRandom } from './random.fake';
import { fakeSecrets } from './secureStore.fake';
import { fakeShares } from './share.fake';
import { fakeSplash } from './splash.fake';
import { fakeVideoFrames } from './videoFrame.fake';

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
  fakeIconFont,
  fakeKeyboard,
  fakeLinks,
  fakeLocation,
  fakeMotionPreference,
  fakeNetwork,
  fakeNotifications,
  fakePickers,
  fakeRandom,
  fakeSecrets,
  fakeShares,
  fakeSplash,
  fakeVideoFrames,
];

/** A fresh device for the next test. */
export function resetDevice(): void {
  for (const fake of FAKES) fake.reset();
}
