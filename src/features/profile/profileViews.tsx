/** What the profile pushes over its home: one view at a time, in a fixed order. */
import type { ReactElement } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { lazyScreens } from '@/navigation/lazyScreens';
import { isReferralEligibleRole } from '@/services/referralCodes';
import { PlayerCvEditorScreen } from './cv/PlayerCvEditorScreen';
import { EditProfileScreen } from './edit/EditProfileScreen';
import type { ProfileStanding } from './profileStanding';
import { ReferralScreen } from './ReferralScreen';
import { OnboardingDocumentsScreen } from './verification/OnboardingDocumentsScreen';
import { PlayerVerificationScreen } from './verification/PlayerVerificationScreen';
import { VerificationFlowScreen } from './verification/VerificationFlowScreen';
import { VerificationSuccessScreen } from './verification/VerificationSuccessScreen';

/**
 * The `import()` sits inside a function, so `lazyScreens` decides when the module is loaded. The
 * screens imported at the top load together with this module.
 */
const { TeamManagementScreen } = lazyScreens(() => import('@/features/management/TeamManagementScreen'));
const { CreateClubScreen } = lazyScreens(() => import('@/features/clubs/CreateClubScreen'));
const { JoinClubScreen } = lazyScreens(() => import('@/features/clubs/JoinClubScreen'));
const { ClubAnnouncementsScreen } = lazyScreens(() => import('@/features/clubs/ClubAnnouncementsScreen'));
const { PlayerProfileScreen } = lazyScreens(() => import('@/features/directory/profiles/PlayerProfileScreen'));
const { CoachProfileScreen } = lazyScreens(() => import('@/features/directory/profiles/CoachProfileScreen'));
const { MyApplicationsScreen } = lazyScreens(() => import('@/features/mercato/applications/MyApplicationsScreen'));
const { GuardianPortalScreen } = lazyScreens(() => import('@/features/parental/guardian/GuardianPortalScreen'));
const { LegalDocumentScreen } = lazyScreens(() => import('@/features/legal/LegalDocumentScreen'));

/** The first that is open, and that this person may see, is shown; the others wait behind it. */
const ORDER = [
  'documents',
  'edit',
  'certificate',
  'playerVerification',
  'verification',
  'team',
  'createClub',
  'joinClub',
  'announcements',
  'public',
  'cv',
  'applications',
  'guardian',
  'terms',
  'privacy',
  'referral',
] as const;

/**
 * Derived from `ORDER`, so a new id there is a type error in `VIEWS` until it has an entry.
 */
export type ProfileViewId = (typeof ORDER)[number];

/**
 * What a view may need from the profile's home. `show` and `close` change the list of open views,
 * which the caller owns and passes to `frontView`.
 */
interface Context {
  profile: User;
  standing: ProfileStanding;
  onRefresh: () => Promise<unknown>;
  onSignOut: () => void;
  show: (view: ProfileViewId) => void;
  close: (view: ProfileViewId) => void;
}

/**
 * False means that this person may not see the view; `frontView` then goes on to the next open
 * one.
 */
type View = (context: Context, onBack: () => void) => ReactElement | false;

/**
 * The guards live here and not with the callers, so opening a view by its id is harmless for a
 * role it does not suit: it yields false and nothing is drawn for it.
 */
const VIEWS: Record<ProfileViewId, View> = {
  documents: ({ profile, onRefresh, onSignOut }, onDismiss) => (
    <OnboardingDocumentsScreen profile={profile} onComplete={onRefresh} onSignOut={onSignOut} onDismiss={onDismiss} />
  ),
  edit: ({ profile, onRefresh }, onBack) => <EditProfileScreen user={profile} onBack={onBack} onSaved={onRefresh} />,
  // Needs the proof to be exactly 'verified'. While it is 'pending', an open certificate gives way
  // to the views behind it.
  certificate: ({ profile, standing }, onBack) =>
    standing.proof === 'verified' && <VerificationSuccessScreen user={profile} onBack={onBack} />,
  playerVerification: ({ profile, onRefresh }, onBack) =>
    profile.role === 'player' && <PlayerVerificationScreen user={profile} onBack={onBack} onUpdated={onRefresh} />,
  // Any professional passes, whatever the state of the proof, since `proof` is undefined for
  // everybody else. Sending a document does not close this view: 'documents' stands earlier in
  // `ORDER`, so it comes in front, and closing it uncovers this one again.
  verification: ({ profile, standing, show }, onBack) =>
    standing.proof !== undefined && (
      <VerificationFlowScreen user={profile} onBack={onBack} onSendDocument={() => show('documents')} />
    ),
  team: ({ profile, standing }, onBack) =>
    standing.canManageClub && <TeamManagementScreen profile={profile} onBack={onBack} />,
  // `onCreated` refreshes the profile without closing the view; closing is left to `onBack`.
  createClub: ({ profile, onRefresh }, onBack) => (
    <CreateClubScreen profile={profile} onBack={onBack} onCreated={onRefresh} />
  ),
  joinClub: ({ profile, onRefresh }, onBack) => (
    <JoinClubScreen
      profile={profile}
      onBack={onBack}
      onJoined={() => {
        // Closes first and does not wait for the refresh, so the view leaves at once, however long
        // the profile takes to reload.
        onBack();
        void onRefresh();
      }}
    />
  ),
  announcements: ({ profile }, onBack) => <ClubAnnouncementsScreen profile={profile} onBack={onBack} />,
  // Players and coaches have a public page here; other roles get false. The page receives the
  // result of `sanitizePublicUser`, so it shows the profile as others would be given it and not
  // the full record.
  public: ({ profile }, onBack) => {
    if (profile.role === 'player') return <PlayerProfileScreen player={sanitizePublicUser(profile)} onBack={onBack} />;
    return profile.role === 'coach' && <CoachProfileScreen staff={sanitizePublicUser(profile)} onBack={onBack} />;
  },
  cv: ({ profile, onRefresh }, onBack) =>
    profile.role === 'player' && <PlayerCvEditorScreen profile={profile} onBack={onBack} onSaved={onRefresh} />,
  applications: ({ profile }, onBack) =>
    profile.role === 'player' && <MyApplicationsScreen playerUid={profile.uid} onBack={onBack} />,
  // Guarded by age and not by role: whoever is not a minor may open it.
  guardian: ({ profile }, onBack) => !isMinorUser(profile) && <GuardianPortalScreen onBack={onBack} />,
  terms: (_context, onBack) => <LegalDocumentScreen documentId="terms" onBack={onBack} />,
  privacy: (_context, onBack) => <LegalDocumentScreen documentId="privacy" onBack={onBack} />,
  referral: ({ profile }, onBack) => isReferralEligibleRole(profile.role) && <ReferralScreen onBack={onBack} />,
};

/** The view in front, and how to close it. */
export function frontView(open: readonly ProfileViewId[], context: Context) {
  // Walks `ORDER`, not `open`, so the order of opening has no effect. With `open` as ['privacy',
  // 'edit'], 'edit' is shown, and 'privacy' follows once 'edit' is closed. With ['certificate',
  // 'terms'] and a pending proof, the certificate yields false and the terms are shown.
  for (const id of ORDER) {
    // Bound to this id, so going back closes the view in front and leaves those behind it open.
    const onBack = () => context.close(id);
    // The `includes` test comes first, so no element is built for a closed view. A view that
    // yields false stays in `open` and can come in front later, when the profile or its standing
    // allows it.
    const screen = open.includes(id) && VIEWS[id](context, onBack);
    // The same `onBack` goes to the screen and to the caller, so both ways of leaving close the
    // same view.
    if (screen) return { screen, onBack };
  }
  // Nothing is open, or nothing open may be seen: the home has no view over it.
  return undefined;
}
