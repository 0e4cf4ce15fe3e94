/*
 * Composes a player's own page from their full account and a sanitized copy of it. Activities and
 * the number of applications feed the career score, and the completion percentage serves both the
 * subtitle and the hero. Badges and the rating card are rendered directly, while the longer rest
 * is wrapped to come after the first frame. The footer exports the CV from the full account.
 */
import { useMemo } from 'react';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { usePlayerActivities } from '@/features/activity/usePlayerActivities';
import { useCareerProgression } from '@/features/career/useCareerProgression';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { useTabCommands } from '@/navigation/tabNavigation';
import { useDashboardData } from '@/services/dashboard/useDashboardData';
import { openPlayerCv } from '@/services/directory/playerCv';
import { PlayerBadgesRow } from './PlayerBadgesRow';
import { PlayerPageFrame } from './PlayerPageFrame';
import { PlayerProfileBlocks } from './PlayerProfileBlocks';
import { PlayerProfileHero } from './PlayerProfileHero';
import { PlayerRatingCard } from './PlayerRatingCard';
import { PlayerTacticalInbox } from './PlayerTacticalInbox';
import { ProfileBlockBody } from './ProfileBlockBody';
import { SkillEndorsementsCard } from './SkillEndorsementsCard';

/** A player's page as the player sees it, with what others don't. */
export function OwnPlayerProfile({ player: account, onBack }: { player: User; onBack: () => void }) {
  // Only the wording of the title depends on this.
  const { isWoman } = useAppTheme();
  const { setActiveTab } = useTabCommands();
  const { activities } = usePlayerActivities(account.uid);
  const { dashboard } = useDashboardData(account);
  // Needs the results of the two hooks above it, so it comes after them. It may yield nothing, in
  // which case the hero gets an undefined score.
  const career = useCareerProgression(account, {
    activities,
    mercatoApplicationsCount: dashboard.myApplications.length,
  });
  // One command drives the export button: its busy flag shows the loading state, and the text
  // passed to it goes with a failed export.
  const { run, isBusy } = useCommand();
  // The cards shared with the public page take this shape of user. The relation is given as self
  // because the viewer is the player. The memo keeps the same object until the account changes, so
  // the children don't get a new one on each render.
  const player = useMemo(() => sanitizePublicUser(account, { viewerRelation: 'self' }), [account]);
  // Measured on the full account and not on the sanitized copy, which may lack fields.
  const { percent } = getProfileCompletion(account);
  // The badges, the inbox and the export take their data from the account; the rating, the hero
  // and the blocks take the sanitized player. The endorsements need both, since here the player is
  // also the viewer.
  return (
    <PlayerPageFrame
      caption="Mon espace"
      title={isWoman ? 'Ma fiche joueuse' : 'Ma fiche joueur'}
      subtitle={`Profil ${percent}% complété`}
      onBack={onBack}
      footer={
        <KorvelButton
          icon="share"
          label="Exporter mon CV (PDF)"
          loading={isBusy}
          onPress={() => run('Export impossible.', () => openPlayerCv(account))}
          style={{ flex: 1 }}
        />
      }
    >
      <PlayerBadgesRow user={account} />
      <PlayerRatingCard player={player} onMessage={() => setActiveTab('messages')} />
      <AfterFirstFrame>
        <PlayerTacticalInbox uid={account.uid} clubId={account.profile.club_id} />
        <SkillEndorsementsCard player={player} viewer={account} />
        <PlayerProfileHero player={player} isOwnProfile completionPercent={percent} careerScore={career?.total} />
        <PlayerProfileBlocks
          editable
          player={player}
          renderBlock={id => <ProfileBlockBody id={id} player={player} />}
        />
      </AfterFirstFrame>
    </PlayerPageFrame>
  );
}
