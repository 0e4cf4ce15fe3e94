/*
 * Builds an organizer's home from two reads: the dashboard, which brings the detections, and the
 * tournament list, which has its own hook and its own refresh. Both are cut to a few cards and
 * laid out inside the shared staff shell, which decides whether they show yet. One piece of state
 * names the screen pushed over the home; cards, the creation button and quick actions set it, and
 * going back clears it. Actions that belong to other tabs leave through the tab navigation
 * instead.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RolePanelAction } from '@/core/lines/panelActions';
import { startOfDay } from '@/core/time';
import { GlassCard } from '@/design/GlassCard';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { DetectionEventsScreen } from '@/features/events/DetectionEventsScreen';
import { CreateTournamentScreen } from '@/features/tournaments/CreateTournamentScreen';
import { useTournaments } from '@/features/tournaments/useTournaments';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { useDashboardData } from '@/services/dashboard/useDashboardData';
import { formatCalendarDate } from '@/services/seasonCalendar';
import {
  type RoleHomeProps,
  StaffEmptyCard,
  StaffListCard,
  StaffQuickActions,
  StaffRoleHomeShell,
  StaffSectionTitle,
} from './StaffHomeKit';

const SHOWN_TOURNAMENTS = 5;
/**
 * This cap is tied to the entrance order below: detection cards take places 3 to 6, and the card
 * leading to all detections has the fixed place 7. Raising the cap to 5 would give the fifth card
 * place 7 as well.
 */
const SHOWN_DETECTIONS = 4;

function NewTournament({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <GlassCard variant="accent">
      <View style={styles.call}>
        <KorvelText variant="section" role="heading" aria-level={2}>
          {t('roleHome.organizer.createTournament')}
        </KorvelText>
        <KorvelText variant="caption" muted>
          {t('roleHome.organizer.createTournamentSub')}
        </KorvelText>
        <KorvelButton label={t('roleHome.organizer.createCta')} onPress={onPress} style={styles.button} />
      </View>
    </GlassCard>
  );
}

/**
 * `onRefresh` is taken out of the props so that the shell gets `reload` in its place; what remains
 * in `shell`, the unread count and the refreshing flag, passes through untouched.
 */
export function OrganizerHomeDashboard({ profile, onRefresh, ...shell }: RoleHomeProps) {
  const { t } = useTranslation();
  const { openMatchs, openCarpool } = useTabNavigationActions();
  const home = useDashboardData(profile);
  // `loading` reaches the shell only while the list is still empty, so a later refresh keeps the
  // cards on screen instead of swapping them for skeletons.
  const { tournaments, loading, refresh } = useTournaments();
  // Undefined means that the home itself is showing. The two names are also the keys of `screens`,
  // so a new name here does not compile until it has a screen there.
  const [pushed, push] = useState<'detections' | 'tournament'>();
  const close = () => push(undefined);
  const openDetections = () => push('detections');
  const openSeason = () => openMatchs({ homeTab: 'season' });

  // Reads the tournaments here and leaves the rest to the caller's `onRefresh`, if there is one.
  // `home.refresh` is not called on this path; the shell uses it for the retry of its error
  // banner.
  function reload(): void {
    void refresh();
    onRefresh?.();
  }
  // Runs once the creation screen reports success. The tournament hook has to read again, as
  // nothing here adds the new tournament to the list by hand.
  function finishTournament(): void {
    close();
    void refresh();
  }
  // Actions are told apart by their exact title, accents included, so renaming one in the role's
  // panel actions means renaming it here too. A title that matches none of the four does nothing.
  function openAction({ title }: RolePanelAction): void {
    if (title === 'Événements') openSeason();
    if (title === 'Covoiturage') openCarpool();
    if (title === 'Détections') openDetections();
    if (title === 'Matchs') openMatchs({ homeTab: 'matches' });
  }

  // Both elements are built on each render, but only the one handed to the stack is mounted.
  const screens: Record<NonNullable<typeof pushed>, ReactElement> = {
    detections: <DetectionEventsScreen onBack={close} />,
    tournament: <CreateTournamentScreen profile={profile} onBack={close} onCreated={finishTournament} />,
  };
  // Compares with the start of today and not with the present moment, so a tournament that began
  // this morning stays listed until the day is over. Filtering comes before the cut, so past ones
  // do not use up the five places. The order is the one the hook gives.
  const coming = tournaments.filter(({ starts_at }) => starts_at >= startOfDay()).slice(0, SHOWN_TOURNAMENTS);
  const detections = home.dashboard.detections.slice(0, SHOWN_DETECTIONS);
  return (
    <ScreenStack pushed={pushed && screens[pushed]} onBack={close}>
      <StaffRoleHomeShell
        {...shell}
        profile={profile}
        role={profile.role}
        home={home}
        loading={loading && tournaments.length === 0}
        onRefresh={reload}
      >
        <StaffSectionTitle
          title={t('roleHome.organizer.tournamentsTitle')}
          subtitle={t('roleHome.organizer.tournamentsSub')}
        />
        {coming.length === 0 && <StaffEmptyCard message={t('roleHome.organizer.noTournaments')} />}
        {coming.map(({ id, title, city, starts_at }, index) => (
          <StaffListCard
            key={id}
            index={index + 1}
            title={title}
            subtitle={city}
            meta={formatCalendarDate(starts_at)}
            onPress={openSeason}
          />
        ))}
        <NewTournament onPress={() => push('tournament')} />
        <StaffSectionTitle
          title={t('roleHome.organizer.detectionsTitle')}
          subtitle={t('roleHome.organizer.detectionsSub')}
        />
        {detections.length === 0 && <StaffEmptyCard message={t('roleHome.organizer.noDetections')} />}
        {detections.map(({ id, title, city, starts_at }, index) => (
          <StaffListCard
            key={id}
            index={index + 3}
            title={title}
            subtitle={city}
            meta={formatCalendarDate(starts_at)}
            onPress={openDetections}
          />
        ))}
        <StaffListCard
          index={7}
          title={t('roleHome.organizer.allDetections')}
          subtitle={t('roleHome.organizer.allDetectionsSub')}
          onPress={openDetections}
        />
        <StaffSectionTitle title={t('roleHome.quickActions')} />
        <StaffQuickActions role={profile.role} onAction={openAction} />
      </StaffRoleHomeShell>
    </ScreenStack>
  );
}

const styles = StyleSheet.create({
  call: { gap: spacing.xs, padding: spacing.lg },
  button: { marginTop: spacing.sm },
});
