/*
 * Shows one player's page to somebody else: a guest, a signed-in user or staff. The card passed in
 * goes through `useFollowButton`, which hands back the most detailed record it has, and the rest
 * of the page reads that record. `useScoutedPlayer` then decides whether the viewer counts as
 * staff; when it returns a value, the caption, the subtitle, the scouting tools, the career part
 * and the annotation button all switch on together. Annotations live in the page's own state and
 * travel down to the sheet, which sends back a whole new list.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import type { HighlightAnnotation } from '@/core/scoring/highlightAnnotations';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { CareerScoreCard } from '@/features/career/CareerScoreCard';
import { FamilyNumbers } from '@/features/emergency/FamilyNumbers';
import { mayCallFamily } from '@/features/emergency/mayCallFamily';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { HighlightAnnotationSheet } from '../scouting/HighlightAnnotationSheet';
import { ScoutingTools } from '../scouting/ScoutingTools';
import { PlayerActivityPublicSummary } from './PlayerActivityPublicSummary';
import { PlayerPageFrame } from './PlayerPageFrame';
import { type PlayerProfileBlockId, PlayerProfileBlocks } from './PlayerProfileBlocks';
import { PlayerProfileHero } from './PlayerProfileHero';
import { PlayerRatingCard } from './PlayerRatingCard';
import { ProfileBlockBody } from './ProfileBlockBody';
import { SkillEndorsementsCard } from './SkillEndorsementsCard';
import { useFollowButton } from './useFollowButton';
import { useScoutedPlayer } from './useScoutedPlayer';

interface Props {
  /**
   * The record the page opens with. It is drawn until the fuller one is loaded, and stays in use
   * for a guest, for whom no details are read.
   */
  player: PublicUser;
  /** Undefined for a guest. */
  viewer?: User;
  onBack: () => void;
  /**
   * Without it the footer has no contact button, and `contact` does nothing beyond the sign-in
   * check.
   */
  onContact?: (player: PublicUser) => void;
}

/** Strangers get neither a child's own words nor films, and an empty block would say that there are none. */
const closedBlocks = ({ is_minor, profile }: PublicUser): PlayerProfileBlockId[] =>
  is_minor && !profile.bio && !profile.highlight_video_urls ? ['bio', 'videos'] : [];

/** A player's page as others see it. Staff get the tools of scouting. */
export function VisitedPlayerProfile({ player: card, viewer, onBack, onContact }: Props) {
  const { requireAuth } = useRequireAuth();
  // Runs before `useScoutedPlayer`, because the scores should be computed from the record it
  // returns and not from the bare card. After a follow is toggled the details are read again, so
  // newly opened contacts reach the page through `player`.
  const follow = useFollowButton(card, viewer);
  const { player } = follow;
  const scouted = useScoutedPlayer(player, viewer);
  // Kept here and not in `Annotate`, which is mounted inside a profile block: state held there
  // would be lost whenever that block unmounts.
  const [annotations, setAnnotations] = useState<readonly HighlightAnnotation[]>([]);
  const { city, profile } = player;

  // Shared by the footer button and the rating card. A guest is stopped by `requireAuth` and
  // `onContact` isn't called; otherwise it receives the detailed player, not the card.
  const contact = () => {
    if (requireAuth('Connectez-vous pour contacter ce joueur.')) onContact?.(player);
  };
  // Staff read the opportunity, for example "label · 72%". Others read position, level and city,
  // and `filter(Boolean)` drops the missing ones: with no level, two parts are joined by a single
  // dot and no gap is left.
  const subtitle = scouted
    ? `${scouted.opportunity.label} · ${scouted.opportunity.score}%`
    : [profile.position, profile.level, city].filter(Boolean).join(' · ');
  // The career score and the activity summary both hang on `scouted.journal`. When the journal is
  // refused, it is undefined and the two disappear together with the error banner, while the
  // scouting tools above stay.
  return (
    <PlayerPageFrame
      caption={scouted ? 'Scouting' : follow.tribune ? 'Tribune' : 'Mercato'}
      title={player.display_name}
      subtitle={subtitle}
      onBack={onBack}
      footer={
        <>
          {onContact && (
            <KorvelButton size="sm" icon="mail" label="Contacter" onPress={contact} style={styles.button} />
          )}
          <KorvelButton
            size="sm"
            variant="secondary"
            icon={follow.isFollowing ? 'heart' : 'heart-outline'}
            label={follow.label}
            loading={follow.isBusy}
            onPress={follow.toggle}
            style={[styles.button, styles.follow]}
          />
        </>
      }
    >
      {scouted && <ScoutingTools staff={scouted.staff} player={player} opportunity={scouted.opportunity} />}
      <PlayerRatingCard player={player} onMessage={contact} />
      <AfterFirstFrame>
        {mayCallFamily(viewer, player) && (
          <KorvelSurface variant="module" style={styles.emergency}>
            <KorvelText variant="section" accessibilityRole="header">
              Contacts d’urgence
            </KorvelText>
            <FamilyNumbers childUid={player.uid} childName={player.display_name} />
          </KorvelSurface>
        )}
        <SkillEndorsementsCard player={player} viewer={viewer} />
        {scouted?.journal && (
          <>
            <ReadFailedBanner error={scouted.journal.error} onRetry={scouted.journal.refresh} />
            <CareerScoreCard career={scouted.career} />
            <PlayerActivityPublicSummary activities={scouted.journal.activities} loading={scouted.journal.loading} />
          </>
        )}
        <PlayerProfileHero player={player} isOwnProfile={false} />
        <PlayerProfileBlocks
          player={player}
          omitted={closedBlocks(player)}
          renderBlock={id => (
            <ProfileBlockBody
              id={id}
              player={player}
              annotate={
                scouted && (
                  <Annotate
                    player={player}
                    authorUid={scouted.staff.uid}
                    annotations={annotations}
                    onChange={setAnnotations}
                  />
                )
              }
            />
          )}
        />
      </AfterFirstFrame>
    </PlayerPageFrame>
  );
}

interface AnnotateProps {
  player: PublicUser;
  /**
   * Reaches the sheet through the `...sheet` rest, as does `onChange`. A prop added here is passed
   * on too unless it is taken out by name.
   */
  authorUid: string;
  /** They last as long as the page. */
  annotations: readonly HighlightAnnotation[];
  /**
   * Takes the complete new list, not just the added note.
   */
  onChange: (annotations: readonly HighlightAnnotation[]) => void;
}

/** Notes on the player's first video. */
function Annotate({ player, annotations, ...sheet }: AnnotateProps) {
  const [isOpen, setOpen] = useState(false);
  // Skips empty entries, so `['', 'b']` gives `'b'`. With no list or no usable entry the button
  // isn't drawn at all. The hook above must stay before this early return, since React needs the
  // same hooks on each render.
  const mediaUrl = player.profile.highlight_video_urls?.find(Boolean);
  if (!mediaUrl) return null;
  return (
    <>
      <KorvelButton
        size="sm"
        variant="ghost"
        label={['Annoter le highlight', annotations.length].filter(Boolean).join(' · ')}
        onPress={() => setOpen(true)}
      />
      <HighlightAnnotationSheet
        {...sheet}
        visible={isOpen}
        onClose={() => setOpen(false)}
        mediaUrl={mediaUrl}
        annotations={annotations}
      />
    </>
  );
}

const styles = StyleSheet.create({
  emergency: { gap: spacing.md, padding: spacing.lg },
  button: { flexGrow: 1, flexShrink: 1 },
  // Both labels fit on one line of a phone.
  follow: { paddingHorizontal: spacing.md },
});
