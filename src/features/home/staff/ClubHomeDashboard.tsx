/*
 * Builds the home of a club from one combined read of its members, announcements and funding
 * goals. useLatest runs readClub for the profile's club, and the cards appear once there is a
 * value; the banner for a failed read can start it again. Detection events are a screen that this
 * home pushes on its own stack, so their open state lives here and the cards get a callback to set
 * it. The other presses leave through the navigation actions.
 */
import { type ComponentProps, useState } from 'react';
import type { RolePanelAction } from '@/core/lines/panelActions';
import type { FundingGoal } from '@/core/records/sponsoring';
import type { UserRole } from '@/core/roles';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { DetectionEventsScreen } from '@/features/events/DetectionEventsScreen';
import { formatCount, formatEuros } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { clubAnnouncementsService } from '@/services/clubs/clubAnnouncementsService';
import { countMembers } from '@/services/clubs/clubRoster';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { useDashboardData } from '@/services/dashboard/useDashboardData';
import { sponsorsService } from '@/services/sponsors/sponsorsService';
import {
  type RoleHomeProps,
  StaffEmptyCard,
  StaffListCard,
  StaffQuickActions,
  StaffRoleHomeShell,
  StaffSectionTitle,
  StaffStatRow,
} from './StaffHomeKit';

/**
 * Passed to the service as the limit. All that were read count in the figures, but just
 * SHOWN_ANNOUNCEMENTS of them get a card.
 */
const READ_ANNOUNCEMENTS = 6;
const SHOWN_ANNOUNCEMENTS = 4;
const SHOWN_GOALS = 3;

/**
 * Reads the three at the same time. If one of them fails, Promise.all fails as a whole, so there
 * is never a Club with a part missing.
 */
async function readClub(clubId: string) {
  const [{ members }, announcements, goals] = await Promise.all([
    countMembers(clubId, []),
    clubAnnouncementsService.listByClub(clubId, READ_ANNOUNCEMENTS),
    sponsorsService.listFundingGoalsForClub(clubId),
  ]);
  return { members, announcements, goals };
}
/**
 * Follows what readClub returns, so a field added there reaches the cards without a second
 * declaration.
 */
type Club = Awaited<ReturnType<typeof readClub>>;

/**
 * Reaching the target is enough: 500 of 500 is funded, 499 is not.
 */
const isFunded = ({ raised_amount_eur, target_amount_eur }: FundingGoal) => raised_amount_eur >= target_amount_eur;

/**
 * Drawn only with a loaded club, so it has no case for a missing one. Empty announcements or goals
 * do occur, and get a card that says so.
 */
function ClubCards({ club, role, onDetections }: { club: Club; role: UserRole; onDetections: () => void }) {
  const { t } = useTranslation();
  const { openDashboard, openCarpool, openMercato } = useTabNavigationActions();
  const { members, announcements, goals } = club;
  const manage = () => openDashboard('gestion');

  // Actions are told apart by their French title, so it must match to the letter, accents
  // included. A title that isn't listed does nothing.
  function openAction({ title }: RolePanelAction): void {
    if (title === 'Annonces club' || title === 'Gestion effectif') manage();
    if (title === 'Covoiturage') openCarpool();
    if (title === 'Détections') onDetections();
    if (title === 'Stages') openMercato('stages');
  }

  // With no goals at all, every gives true and the funding card shows its green title. The index
  // numbers rely on the limits above: four announcements take 2 to 5 and three goals 3 to 5, so
  // the detections card's 6 stays higher than both.
  return (
    <>
      <StaffSectionTitle title={t('roleHome.club.rosterTitle')} subtitle={t('roleHome.club.rosterSub')} />
      <StaffStatRow
        items={[
          { label: t('roleHome.club.members'), value: `${members}`, highlight: true },
          { label: t('roleHome.club.announcements'), value: `${announcements.length}` },
          { label: t('roleHome.club.funding'), value: `${goals.length}` },
        ]}
      />
      <StaffSectionTitle title="À surveiller" subtitle="Pilotage en quelques secondes" />
      <StaffListCard
        title={goals.every(isFunded) ? '🟢 Financement à jour' : '🟠 Objectifs financement en cours'}
        subtitle={`${formatCount(announcements.length, 'annonce')} · ${formatCount(members, 'licencié')}`}
        onPress={manage}
      />
      <StaffListCard
        index={1}
        title={t('roleHome.club.manageRoster')}
        subtitle={t('roleHome.club.manageRosterSub')}
        onPress={manage}
      />
      <StaffSectionTitle title={t('roleHome.club.announcementsTitle')} />
      {announcements.length === 0 && <StaffEmptyCard message={t('roleHome.club.noAnnouncements')} />}
      {announcements.slice(0, SHOWN_ANNOUNCEMENTS).map(({ id, title, body }, index) => (
        <StaffListCard key={id} index={index + 2} title={title} subtitle={body} onPress={manage} />
      ))}
      <StaffSectionTitle title={t('roleHome.club.fundingTitle')} />
      {goals.length === 0 && <StaffEmptyCard message={t('roleHome.club.noFunding')} />}
      {goals.slice(0, SHOWN_GOALS).map((goal, index) => (
        <StaffListCard
          key={goal.id}
          index={index + 3}
          title={goal.title}
          subtitle={goal.description}
          meta={`${formatEuros(goal.raised_amount_eur)} / ${formatEuros(goal.target_amount_eur)}`}
          onPress={() => openDashboard('sponsors')}
        />
      ))}
      <StaffListCard
        index={6}
        title={t('roleHome.club.detections')}
        subtitle={t('roleHome.club.detectionsSub')}
        onPress={onDetections}
      />
      <StaffSectionTitle title={t('roleHome.club.officialsTitle')} />
      <StaffListCard
        index={7}
        title={t('roleHome.club.addOfficial')}
        subtitle={t('roleHome.club.addOfficialSub')}
        onPress={manage}
      />
      <StaffSectionTitle title={t('roleHome.quickActions')} />
      <StaffQuickActions role={role} onAction={openAction} />
    </>
  );
}

export function ClubHomeDashboard({ profile, onRefresh, ...shell }: RoleHomeProps) {
  const home = useDashboardData(profile);
  const reading = useLatest(readClub, clubIdOf(profile));
  const club = loadedValue(reading);
  const [showsDetections, setShowsDetections] = useState(false);
  const closeDetections = () => setShowsDetections(false);
  // Starts the club's own read again, then calls the parent's onRefresh if there is one. It
  // doesn't wait for the read to end.
  const refresh: ComponentProps<typeof StaffRoleHomeShell>['onRefresh'] = () => {
    void reading.reload();
    onRefresh?.();
  };
  // The stack's way back and the screen's own both call closeDetections, so the state can't stay
  // open after either. In the shell, the spread comes first so that the props after it win.
  return (
    <ScreenStack
      pushed={showsDetections ? <DetectionEventsScreen onBack={closeDetections} /> : undefined}
      onBack={closeDetections}
    >
      <StaffRoleHomeShell
        {...shell}
        profile={profile}
        role={profile.role}
        home={home}
        loading={reading.status === 'loading'}
        onRefresh={refresh}
      >
        <ReadFailedBanner error={loadError(reading)} onRetry={reading.reload} />
        {club && <ClubCards club={club} role={profile.role} onDetections={() => setShowsDetections(true)} />}
      </StaffRoleHomeShell>
    </ScreenStack>
  );
}
