/*
 * Gathers what a person's own profile needs from hooks and passes it to the home as one object.
 * Two nested screen stacks then draw the result: the inner one lays a view opened from the home
 * over it, and the outer one lays a view requested from elsewhere over both. Both stacks build
 * their view from the same context and differ only in how it is closed.
 */
import { useEffect, useMemo, useState } from 'react';
import { computeKorvelPulse } from '@/core/accounts/pulse';
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { getSelectableAppSpacesForUser } from '@/core/spaces/spaceRules';
import { PageFrame } from '@/design/page/Page';
import { useConfirmedSignOut } from '@/features/account/useSignOut';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { usePendingLinks } from '@/navigation/tabNavigation';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { maybeRecordProfileCompletion } from '@/services/brain/recordUserAction';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';
import { isReferralEligibleRole } from '@/services/referralCodes';
import { ProfileHomeScreen } from './home/ProfileHomeScreen';
import { useProfileMedia } from './media/useProfileMedia';
import { profileStandingOf } from './profileStanding';
import { frontView, type ProfileViewId } from './profileViews';
import { quickActionsOf } from './quickActions';
import { useOrganizerReminders } from './reminders/useOrganizerReminders';
import { useProfileCommands } from './useProfileCommands';

/** The views over the home, and over them the one that another screen has asked for: an open form keeps its texts. */
function useViews() {
  const [views, setViews] = useState<readonly ProfileViewId[]>([]);
  const [linked, setLinked] = useState<ProfileViewId>();
  const { pendingProfileView, clearPendingProfile } = usePendingLinks();
  // Opening a view that is already open moves it to the end instead of adding it twice: with [a,
  // b] open, showing a gives [b, a].
  const show = (view: ProfileViewId) => setViews(open => [...open.filter(other => other !== view), view]);
  const close = (view: ProfileViewId) => setViews(open => open.filter(other => other !== view));
  // The request is copied into local state before it is cleared, so the view stays up once the
  // pending value is gone. The run that follows the clearing finds nothing pending and stops at
  // the first line.
  useEffect(() => {
    if (!pendingProfileView) return;
    setLinked(pendingProfileView);
    clearPendingProfile();
  }, [pendingProfileView, clearPendingProfile]);
  return { views, show, close, linked, closeLinked: () => setLinked(undefined) };
}

export interface ProfileHeader {
  title: string;
  onBack: () => void;
}

interface Props {
  profile: User;
  onRefresh: () => Promise<unknown>;
  /** At once, without a question. */
  onSignOut: () => void;
  /** Where the profile was pushed over another screen. It heads the home alone: the other views have their own. */
  header?: ProfileHeader;
}

/** A person's own profile: its home, the views over it, and the commands of both. */
export function ProfileScreen({ profile, onRefresh, onSignOut, header }: Props) {
  const { productLine } = useAppTheme();
  const { appSpace, setAppSpace } = useAppSpace();
  const tabs = useTabNavigationActions();
  const { views, show, close, linked, closeLinked } = useViews();
  const standing = profileStandingOf(profile);
  const media = useProfileMedia(profile.uid, onRefresh);
  const commands = useProfileCommands(profile, onRefresh);
  // A coach gets undefined here even when `canManageClub` is true; the uid goes only to other
  // roles that can manage the club.
  const reminders = useOrganizerReminders(standing.canManageClub && profile.role !== 'coach' ? profile.uid : undefined);
  const { progression } = useKorvelBrain(profile, productLine);
  const pulse = useMemo(() => computeKorvelPulse(profile), [profile]);
  const askToSignOut = useConfirmedSignOut('Voulez-vous quitter votre session ?', 'Déconnexion');

  // `void` makes the effect return undefined. Without it React would receive the result of
  // `bestEffort` as if it were a cleanup function. The effect runs again whenever the profile
  // object changes.
  useEffect(() => void bestEffort('[profile] completion', () => maybeRecordProfileCompletion(profile)), [profile]);

  const context = { profile, standing, onRefresh, onSignOut, show };
  const front = frontView(views, { ...context, close });
  // Stays undefined while nothing is linked, which leaves the outer stack without a pushed screen.
  const asked = linked && frontView([linked], { ...context, close: closeLinked });
  const home = (
    <ProfileHomeScreen
      home={{
        profile,
        productLine,
        standing,
        pulse,
        progression,
        media,
        commands,
        reminders,
        quickActions: quickActionsOf(profile.role, productLine, show, tabs),
        appSpace,
        selectableAppSpaces: getSelectableAppSpacesForUser(profile, productLine),
        // The space is stored in the background: the home gets no promise to wait for and no error
        // to handle.
        onSetAppSpace: space => void bestEffort('[profile] storing the space', () => setAppSpace(space)),
        open: show,
        onReferral: isReferralEligibleRole(profile.role) ? () => show('referral') : undefined,
        onSignOut: askToSignOut,
      }}
    />
  );
  // The inner stack takes its way back from the front view itself; the empty function only fills
  // the prop when no view is open. `PageFrame` wraps the home inside both stacks, so its header is
  // covered along with the home.
  return (
    <ScreenStack pushed={asked?.screen} onBack={closeLinked}>
      <ScreenStack pushed={front?.screen} onBack={front?.onBack ?? (() => {})}>
        {header ? <PageFrame {...header}>{home}</PageFrame> : home}
      </ScreenStack>
    </ScreenStack>
  );
}
