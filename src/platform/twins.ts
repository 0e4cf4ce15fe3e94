/**
 * The type check fails here when a `.web` file or a fake lacks something that its phone file
 * offers.
 */
type Like<Phone, _Twins extends Phone> = true;

/**
 * Each entry compares the exports of a phone file with those of its twins. A union fits only when
 * each of its members does, so the browser's file and the fake are both checked in one entry. A
 * missing export or a signature that doesn't fit fails; additional exports and functions with
 * fewer parameters pass, such as the browser's `setSecret`, which takes none. Exported interfaces
 * and type aliases aren't compared, because `typeof import` sees values alone. It loads none of
 * these files when the application runs. A new twin is checked only once it is added here by hand.
 */
export type AllTwinsFit = [
  Like<typeof import('./afterTap'), typeof import('./afterTap.web')>,
  Like<typeof import('./animation'), typeof import('./animation.fake')>,
  Like<typeof import('./backButton'), typeof import('./backButton.web') | typeof import('./backButton.fake')>,
  Like<typeof import('./biometrics'), typeof import('./biometrics.web') | typeof import('./biometrics.fake')>,
  Like<
    typeof import('./browserSession'),
    typeof import('./browserSession.web') | typeof import('./browserSession.fake')
  >,
  Like<typeof import('./bundledFile'), typeof import('./bundledFile.web') | typeof import('./bundledFile.fake')>,
  Like<typeof import('./calendar'), typeof import('./calendar.web') | typeof import('./calendar.fake')>,
  Like<typeof import('./clipboard'), typeof import('./clipboard.web') | typeof import('./clipboard.fake')>,
  Like<typeof import('./device'), typeof import('./device.web') | typeof import('./device.fake')>,
  Like<typeof import('./deviceStore'), typeof import('./deviceStore.web') | typeof import('./deviceStore.fake')>,
  Like<typeof import('./dialog'), typeof import('./dialog.web') | typeof import('./dialog.fake')>,
  Like<typeof import('./digest'), typeof import('./digest.web') | typeof import('./digest.fake')>,
  Like<typeof import('./fileSystem'), typeof import('./fileSystem.web') | typeof import('./fileSystem.fake')>,
  Like<typeof import('./fonts'), typeof import('./fonts.web') | typeof import('./fonts.fake')>,
  Like<typeof import('./foreground'), typeof import('./foreground.web') | typeof import('./foreground.fake')>,
  Like<typeof import('./gradient'), typeof import('./gradient.web')>,
  Like<typeof import('./haptics'), typeof import('./haptics.web') | typeof import('./haptics.fake')>,
  Like<typeof import('./health'), typeof import('./health.web') | typeof import('./health.fake')>,
  Like<typeof import('./iconFont'), typeof import('./iconFont.web') | typeof import('./iconFont.fake')>,
  Like<typeof import('./keyboard'), typeof import('./keyboard.web') | typeof import('./keyboard.fake')>,
  Like<typeof import('./leaving'), typeof import('./leaving.web')>,
  Like<typeof import('./links'), typeof import('./links.web') | typeof import('./links.fake')>,
  Like<typeof import('./location'), typeof import('./location.web') | typeof import('./location.fake')>,
  Like<typeof import('./looping'), typeof import('./looping.web') | typeof import('./looping.fake')>,
  Like<typeof import('./maps'), typeof import('./maps.web') | typeof import('./maps.fake')>,
  Like<
    typeof import('./motionPreference'),
    typeof import('./motionPreference.web') | typeof import('./motionPreference.fake')
  >,
  Like<typeof import('./network'), typeof import('./network.web') | typeof import('./network.fake')>,
  Like<typeof import('./newVersion'), typeof import('./newVersion.web')>,
  Like<typeof import('./notifications'), typeof import('./notifications.web') | typeof import('./notifications.fake')>,
  Like<typeof import('./pageTraits'), typeof import('./pageTraits.web')>,
  Like<typeof import('./pickers'), typeof import('./pickers.web') | typeof import('./pickers.fake')>,
  Like<typeof import('./print'), typeof import('./print.web') | typeof import('./print.fake')>,
  Like<typeof import('./random'), typeof import('./random.web') | typeof import('./random.fake')>,
  Like<typeof import('./reach'), typeof import('./reach.web')>,
  Like<typeof import('./recorder'), typeof import('./recorder.web') | typeof import('./recorder.fake')>,
  Like<typeof import('./rowList'), typeof import('./rowList.web')>,
  Like<typeof import('./secureStore'), typeof import('./secureStore.web') | typeof import('./secureStore.fake')>,
  Like<typeof import('./share'), typeof import('./share.web') | typeof import('./share.fake')>,
  Like<typeof import('./shortcuts'), typeof import('./shortcuts.web')>,
  Like<typeof import('./sounds'), typeof import('./sounds.web') | typeof import('./sounds.fake')>,
  Like<typeof import('./springyPressable'), typeof import('./springyPressable.web')>,
  Like<typeof import('./splash'), typeof import('./splash.web') | typeof import('./splash.fake')>,
  Like<typeof import('./video'), typeof import('./video.web') | typeof import('./video.fake')>,
  Like<typeof import('./videoFrame'), typeof import('./videoFrame.web') | typeof import('./videoFrame.fake')>,
  Like<typeof import('./vector'), typeof import('./vector.web') | typeof import('./vector.fake')>,
  Like<typeof import('./viewHeight'), typeof import('./viewHeight.web')>,
  Like<typeof import('./webView'), typeof import('./webView.web') | typeof import('./webView.fake')>,
];
