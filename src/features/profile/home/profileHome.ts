/** All that the chapters of a profile's home show, and what their controls do. The profile's screen makes it. */
import type { KorvelPulse } from '@/core/accounts/pulse';
import type { AppSpace } from '@/core/lines/appSpaces';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import type { Progression } from '@/core/userState/progression';
import type { ProfileQuickAction } from '../kit/ProfileQuickGrid';
import type { ProfileMedia } from '../media/useProfileMedia';
import type { ProfileStanding } from '../profileStanding';
import type { ProfileViewId } from '../profileViews';
import type { OrganizerReminders } from '../reminders/useOrganizerReminders';
import type { useProfileCommands } from '../useProfileCommands';
import type { ProfileChapterId } from './profileChapters';

export interface ProfileHome {
  profile: User;
  productLine: ProductLine;
  standing: ProfileStanding;
  pulse: KorvelPulse;
  progression: Progression;
  media: ProfileMedia;
  commands: ReturnType<typeof useProfileCommands>;
  reminders: OrganizerReminders;
  quickActions: readonly ProfileQuickAction[];
  appSpace: AppSpace;
  selectableAppSpaces: readonly AppSpace[];
  onSetAppSpace: (space: AppSpace) => void;
  /** Opens a view over the home. */
  open: (view: ProfileViewId) => void;
  /** Only for roles that may refer others. */
  onReferral?: () => void;
  onSignOut: () => void;
}

export interface ProfileChapterProps {
  id: ProfileChapterId;
  home: ProfileHome;
  showChapter: (id: ProfileChapterId) => void;
}
