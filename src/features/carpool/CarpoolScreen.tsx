/*
 * Shows the carpool list beside or behind the page of one event or ride, and a login prompt to a
 * visitor without a profile. The hub holds two pieces of state, the mode of the list and what has
 * been opened, and both taps and pending links work by setting them. Closing a page clears what
 * was opened and reloads events and offers. The surrounding shell decides the frame around the
 * list, but not its data.
 */
import { type ReactNode, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { useJoueurSession } from '@/design/joueurSession';
import { KorvelButton } from '@/design/KorvelButton';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { BareFrame } from '@/design/page/BareFrame';
import { PageScroll } from '@/design/page/PageScroll';
import { ShellHeaderContext } from '@/design/page/shellHeader';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { useIsCoachShell } from '@/kits/coach/look/useCoachTheme';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { usePendingLinks, useTabCommands } from '@/navigation/tabNavigation';
import { isJoueurReady } from '@/navigation/useJoueurSecondaryTabBack';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { CarpoolEventDetailScreen } from './hub/CarpoolEventDetailScreen';
import { CarpoolHomeScreen } from './hub/CarpoolHomeScreen';
import { CarpoolRideScreen } from './hub/CarpoolRideScreen';
import { useCarpoolOffers } from './hub/useCarpoolOffers';
import { CarpoolSpaceBackground } from './kit/CarpoolSpaceBackground';
import { CarpoolText } from './kit/CarpoolText';
import type { CarpoolHubMode } from './kit/hubModes';
import { CarpoolUiProvider } from './look/CarpoolUiProvider';
import { useNamedDrivers } from './useNamedDrivers';

/** The mode in which a link's chapter is found. */
export function carpoolChapterToHubMode(chapter?: string): CarpoolHubMode {
  // Without a chapter, or with one not named here, a link leads to the search for a ride.
  if (chapter === 'proposer') return 'drive';
  return chapter === 'mes_trajets' || chapter === 'equipe' ? 'trips' : 'ride';
}

/** Sharing cars to events and elsewhere, in the look of the shell around it. */
export function CarpoolScreen() {
  const { profile } = useAuth();
  const coachShell = useIsCoachShell();
  // The session hook stands to the left of && so that it runs on every render; behind !coachShell
  // it would be skipped at times and break the order of hooks. The coach shell wins when both
  // would apply.
  const joueurShell = isJoueurReady(useJoueurSession()) && !coachShell;
  // The key on the uid gives a different user a fresh hub, with no mode or opened page left over
  // from the one before.
  return (
    <CarpoolUiProvider coachShell={coachShell} joueurShell={joueurShell}>
      {profile ? (
        <CarpoolHub key={profile.uid} profile={profile} coachShell={coachShell} joueurShell={joueurShell} />
      ) : (
        <CarpoolGuestPrompt />
      )}
    </CarpoolUiProvider>
  );
}

/**
 * Both lists load here, above the detail page, so they stay in place while a page is opened and
 * closed. The look is passed on to the frame and only decides, with the shell header, whether the
 * list hides its hero.
 */
function CarpoolHub({ profile, ...look }: { profile: User; coachShell: boolean; joueurShell: boolean }) {
  const hasShellHeader = useContext(ShellHeaderContext) !== undefined;
  const clubId = profile.profile.club_id;
  const events = useLiveTeamEvents(profile.uid, clubId);
  const named = useNamedDrivers(events.events);
  const rides = useCarpoolOffers(profile.uid, clubId);
  const { pendingCarpoolLink: link, clearPendingCarpool } = usePendingLinks();
  const [mode, setMode] = useState<CarpoolHubMode>('ride');
  /** What a tap has opened: an event's cars, or a ride without an event. */
  const [opened, setOpened] = useState<{ eventId?: string; rideId?: string }>({});
  // Takes over a pending link, whether it was there on mounting or arrives later, then clears it
  // so that it isn't applied again.
  useEffect(() => {
    if (!link) return;
    setMode(carpoolChapterToHubMode(link.chapter));
    // A link with only a chapter changes the mode and leaves an opened page alone.
    if (link.eventId || link.rideId) setOpened({ eventId: link.eventId, rideId: link.rideId });
    clearPendingCarpool();
  }, [link, clearPendingCarpool]);

  const refresh = () => Promise.all([events.refresh(), rides.refresh()]);
  // The page may have changed seats or rides, so both lists are reloaded on the way back. The page
  // closes at once, without waiting for them.
  function close() {
    setOpened({});
    void refresh();
  }
  const home = (
    <CarpoolHomeScreen
      profile={profile}
      events={named}
      offers={rides.offers}
      waiting={rides.waiting}
      loading={events.loading || rides.loading}
      error={events.error ?? rides.error}
      mode={mode}
      onModeChange={setMode}
      onOpenEvent={eventId => setOpened({ eventId })}
      onRefresh={refresh}
      hideHero={look.joueurShell || hasShellHeader}
      coachShell={look.coachShell}
    />
  );
  // If a link names both, the event wins and the ride is ignored.
  const { eventId, rideId } = opened;
  const common = { profile, onBack: close };
  // The keys remount the page when another event or ride is opened over it, so no state carries
  // over between them.
  const page = eventId ? (
    <CarpoolEventDetailScreen key={eventId} eventId={eventId} {...common} />
  ) : rideId ? (
    <CarpoolRideScreen
      key={rideId}
      rideId={rideId}
      {...common}
      onFindSeat={() => {
        // From a ride's page back to the list, in the mode where a seat can be looked for.
        setMode('ride');
        close();
      }}
    />
  ) : undefined;
  return (
    <ListBesideDetail
      detail={page}
      onBack={close}
      empty={<ListEmptyPanel icon="car" title="Covoiturage" subtitle="Choisissez un trajet." />}
    >
      <Frame {...look}>{home}</Frame>
    </ListBesideDetail>
  );
}

/**
 * Picks the frame in a fixed order: coach shell, then player shell, then a bare frame for everyone
 * else.
 */
function Frame({
  coachShell,
  joueurShell,
  children,
}: {
  coachShell: boolean;
  joueurShell: boolean;
  children: ReactNode;
}) {
  const { t } = useTranslation();
  const ShellHeader = useContext(ShellHeaderContext);
  if (coachShell) return <CoachPane title="Covoiturage">{children}</CoachPane>;
  if (joueurShell)
    return (
      <TabScreenShell
        flat
        caption="Covoiturage"
        title="Trajets"
        subtitle="Match & entraînement — propose ou réserve une place."
      >
        {children}
      </TabScreenShell>
    );
  // The carpool background is drawn only when the shell supplies no header of its own.
  return (
    <BareFrame header={ShellHeader && <ShellHeader title="Covoiturage" subtitle={t('carpool.subtitle.staff')} />}>
      {!ShellHeader && <CarpoolSpaceBackground />}
      {children}
    </BareFrame>
  );
}

/**
 * Stands in for the whole hub, so none of its events or offers are loaded for a guest. Both
 * buttons open the same login flow, each at its own step.
 */
function CarpoolGuestPrompt() {
  const { t } = useTranslation();
  const { openAuth } = useTabCommands();
  return (
    <BareFrame>
      <CarpoolSpaceBackground />
      <PageScroll contentContainerStyle={styles.prompt}>
        <CarpoolText variant="eyebrow" ink="signalDeep">
          {t('carpool.caption')}
        </CarpoolText>
        <CarpoolText variant="hero" accessibilityRole="header">
          {t('carpool.guest.title')}
        </CarpoolText>
        <CarpoolText style={styles.text}>{t('carpool.guest.body')}</CarpoolText>
        <View style={styles.buttons}>
          <KorvelButton label={t('common.login')} onPress={() => openAuth('login')} />
          <KorvelButton variant="secondary" label={t('common.guest.signup')} onPress={() => openAuth('signup')} />
        </View>
      </PageScroll>
    </BareFrame>
  );
}

const styles = StyleSheet.create({
  prompt: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
  buttons: { gap: spacing.sm, alignSelf: 'stretch' },
});
