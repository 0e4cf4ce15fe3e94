/*
 * Renders the building blocks of the home pages with sample data, then whole home pages, one per
 * role. The sample priorities and match recommendations go through the same builders that are
 * imported from the home and brain code, so the strips receive data in the builders' own output
 * shape. The role pages depend on the session: they take the signed-in profile, swap its role and
 * let a resolver pick the page. Without a profile the section ends after the static specimens.
 */
import { useMemo } from 'react';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { addDays, now } from '@/core/time';
import { computeHealthSnapshot } from '@/core/userState/health';
import { HeroIaBlock } from '@/features/home/components/HeroIaBlock';
import { KorvelModuleGrid } from '@/features/home/components/KorvelModuleGrid';
import { MatchCarousel } from '@/features/home/components/MatchCarousel';
import { ProfileAvatarButton } from '@/features/home/components/ProfileAvatarButton';
import { ReelsPreviewStrip } from '@/features/home/components/ReelsPreviewStrip';
import { ActivityFeedStrip } from '@/features/home/dashboard/ActivityFeedStrip';
import type { ActivityFeedItem } from '@/features/home/dashboard/activityFeed';
import { HomeIaDashboard } from '@/features/home/dashboard/HomeIaDashboard';
import { StaffPrioritiesStrip } from '@/features/home/dashboard/StaffPrioritiesStrip';
import { buildStaffPriorities } from '@/features/home/dashboard/staffPriorities';
import { resolveRoleHomeDashboard } from '@/features/home/staff/roleHomes';
import {
  StaffEmptyCard,
  StaffListCard,
  StaffQuickActions,
  StaffSectionTitle,
  StaffStatRow,
} from '@/features/home/staff/StaffHomeKit';
import { NEUTRAL_HEALTH_INPUT } from '@/services/brain/healthInput';
import { buildMatchRecommendations } from '@/services/brain/matchRecommendations';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * Runs once when the module loads, so the strip gets the same array on every render.
 */
const PRIORITIES = buildStaffPriorities({
  pendingConvocations: 3,
  pendingApplications: 2,
  myPostsCount: 1,
  upcomingEvents: 5,
});
/**
 * Two raw records, alike in city and level, differ in club name and in id: the map index turned
 * into text gives '0' and '1'. They pass through the Firestore mapper before they are ranked
 * against one neutral health snapshot, so a change in that mapper shows up here too.
 */
const MATCHES = buildMatchRecommendations({
  openMatches: ['FC Les Ormeaux', LONG_NAME].map((requester_club_name, index) =>
    friendlyMatchFromFirestore(`${index}`, { requester_club_name, city: 'Chavanne', level_type: 'competition' }),
  ),
  health: computeHealthSnapshot(NEUTRAL_HEALTH_INPUT),
});
/**
 * Dates are set relative to the moment the module loads: the first item lies two days ahead and
 * the second three days back. They don't move on later renders, and only the second item carries a
 * metric.
 */
const ACTIVITY: ActivityFeedItem[] = [
  { id: 'a', kind: 'rsvp_yes', title: `Confirmé. ${LONG_NAME}`, at: addDays(now(), 2), tab: 'matchs' },
  {
    id: 'b',
    kind: 'match_played',
    title: 'Derby',
    at: addDays(now(), -3),
    metric: '2 but(s) · 1 passe(s)',
    tab: 'matchs',
  },
];
const REELS = [{ id: 'r', author: 'Inès Caron', tag: '#football', usefulnessScore: 0.8 }];
const FIGURES = [
  { label: 'Membres', value: '17', highlight: true },
  { label: 'Annonces', value: '2' },
  { label: 'Campagnes', value: '1' },
];

const CLUB: UserRole = 'club';
/**
 * Decides which role pages appear and in what order. Each value is also the React key of its
 * Specimen, so a role may be listed once only.
 */
const ROLES: readonly UserRole[] = ['player', 'supporter', 'coach', CLUB, 'organizer'];

/** The whole page as this role would see it, with the records of whoever is signed in. */
function RoleHome({ role, viewer }: { role: UserRole; viewer: User }) {
  // Read before the branch below, although only the fallback dashboard uses it, because hooks must
  // run in the same order on every render.
  const { productLine } = useProductLine();
  // Copies the viewer with `role` replaced, leaving the session's own object untouched. `role` has
  // to follow the spread or the viewer's real role would win. The memo keeps one object identity
  // until the viewer or the role changes, so an unrelated render doesn't hand the page a new
  // profile.
  const profile = useMemo(() => ({ ...viewer, role }), [viewer, role]);
  // The capital letter makes JSX treat the variable as a component rather than a host tag. A role
  // for which the resolver returns nothing falls through to HomeIaDashboard. The resolver has to
  // return the same reference for the same role, since React remounts the page when the component
  // type changes.
  const Home = resolveRoleHomeDashboard(role);
  return Home ? (
    <Home profile={profile} unreadMessages={12} />
  ) : (
    <HomeIaDashboard profile={profile} productLine={productLine} />
  );
}

/**
 * Static specimens come first and don't need a session. The role pages wait for `viewer`: while it
 * is null or undefined the `&&` yields a value that React draws as nothing, and RoleHome can
 * therefore require a full User.
 */
export function HomesSection() {
  const { profile: viewer } = useAuth();
  return (
    <>
      <Specimen name="ProfileAvatarButton" row>
        <ProfileAvatarButton displayName="Karim" onPress={nothing} />
        <ProfileAvatarButton displayName="" size={52} onPress={nothing} />
        <ProfileAvatarButton displayName="Inès" size={52} uploading onPress={nothing} />
      </Specimen>
      <Specimen name="HeroIaBlock">
        <HeroIaBlock
          state="REST_RECOMMENDATION"
          title="Journée récupération"
          description="Reprenez doucement : échauffement long et charge progressive."
          primaryLabel="Voir l’accueil"
          onPrimaryPress={nothing}
          secondaryLabel="Voir les matchs"
          onSecondaryPress={nothing}
        />
      </Specimen>
      <Specimen name="KorvelModuleGrid">
        <KorvelModuleGrid onModulePress={nothing} liveRecruitment />
      </Specimen>
      <Specimen name="MatchCarousel">
        <MatchCarousel matches={MATCHES} onJoin={nothing} onDetails={nothing} />
        <MatchCarousel matches={[]} onJoin={nothing} onDetails={nothing} />
      </Specimen>
      <Specimen name="ActivityFeedStrip, ReelsPreviewStrip, StaffPrioritiesStrip">
        <ActivityFeedStrip items={ACTIVITY} onPressItem={nothing} />
        <ReelsPreviewStrip items={REELS} onPress={nothing} />
        <StaffPrioritiesStrip items={PRIORITIES} onPress={nothing} />
      </Specimen>
      <Specimen name="StaffHomeKit">
        <StaffSectionTitle title="Effectif" subtitle="Vue d'ensemble de votre structure" />
        <StaffStatRow items={FIGURES} />
        <StaffListCard title={LONG_NAME} subtitle="Match · sam. 14 mars, 08:30" meta="Valserre" onPress={nothing} />
        <StaffEmptyCard />
        <StaffQuickActions role={CLUB} onAction={nothing} />
      </Specimen>
      {viewer &&
        ROLES.map(role => (
          <Specimen key={role} name={`Accueil ${role}`} height={640}>
            <RoleHome role={role} viewer={viewer} />
          </Specimen>
        ))}
    </>
  );
}
