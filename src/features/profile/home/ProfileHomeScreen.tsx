/*
 * Lays out the profile as a pager of chapters and picks the chapter component, the pager's look
 * and the surrounding frame by role. The active chapter lives in state here, and both the pager
 * and the chapters themselves can change it. Pages are mounted in stages, the one opened first
 * ahead of the others.
 */
import { type ReactNode, useState } from 'react';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import { KorvelTabPager } from '@/design/KorvelTabPager';
import { BareFrame } from '@/design/page/BareFrame';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { usePageColors } from '@/kits/player/look/usePageColors';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { GenericChapter } from './GenericChapter';
import { LazyCoachChapter } from './LazyCoachChapter';
import { PlayerChapter } from './PlayerChapter';
import { ProfileIdentityHeader } from './ProfileIdentityHeader';
import { getProfileChapters, type ProfileChapterId } from './profileChapters';
import type { ProfileHome } from './profileHome';

/** Leaves its children out of the page's first frames, so that what counts more is there sooner. */
const Later = ({ frames, children }: { frames: number; children: ReactNode }): ReactNode =>
  frames === 0 ? (
    children
  ) : (
    <AfterFirstFrame>
      <Later frames={frames - 1}>{children}</Later>
    </AfterFirstFrame>
  );

interface Props {
  home: ProfileHome;
  initialChapter?: ProfileChapterId;
}

/** The profile by chapters: a player's, a coach's, or everybody else's. */
export function ProfileHomeScreen({ home, initialChapter = 'apercu' }: Props) {
  const { t } = useTranslation();
  const { colors } = usePageColors();
  // `initialChapter` only seeds this state; a later change of the prop does not move the pager.
  const [chapter, setChapter] = useState(initialChapter);
  const { profile, standing, media, pulse, open } = home;
  const isPlayer = profile.role === 'player';
  const isCoach = profile.role === 'coach';
  const Chapter = isPlayer ? PlayerChapter : isCoach ? LazyCoachChapter : GenericChapter;

  const chapters = getProfileChapters(profile.role, t);
  // A header answers the tap that opens the profile. A player's page has none, so there the chapter in sight does.
  const framesBefore = (id: ProfileChapterId) => (id === initialChapter ? Number(!isPlayer) : 2);
  const pager = (
    <KorvelTabPager
      compact={isPlayer || isCoach}
      variant={isCoach ? 'rail' : 'pills'}
      colors={colors}
      chapters={chapters}
      activeChapter={chapter}
      onChapterChange={setChapter}
      badges={standing.hasProofToFollow ? { reglages: 1 } : undefined}
      pages={chapters.map(({ id }) => ({
        id,
        // A player's opening chapter waits for 0 frames and anybody else's for 1, while the other
        // chapters wait for 2, that is two nested `AfterFirstFrame`. The wait depends on
        // `initialChapter` and not on the active chapter, so switching chapters does not alter it.
        render: () => (
          <Later frames={framesBefore(id)}>
            <Chapter id={id} home={home} showChapter={setChapter} />
          </Later>
        ),
      }))}
    />
  );
  // Returns before the header is built, so a coach gets the pane's title in its place.
  if (isCoach) return <CoachPane title={getCoachPageIdentity('profil').title}>{pager}</CoachPane>;
  // False for a player, so the completion is computed for this header only when it is shown.
  const header = !isPlayer && (
    <ProfileIdentityHeader
      profile={profile}
      uploadingAvatar={media.isUploadingAvatar}
      completionPercent={getProfileCompletion(profile).percent}
      pulse={pulse}
      onAvatarPress={media.handleAvatarPick}
      onEditPress={() => open('edit')}
    />
  );
  return (
    <BareFrame header={header} background={colors.background}>
      {pager}
    </BareFrame>
  );
}
