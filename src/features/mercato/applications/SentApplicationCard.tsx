/*
 * Draws one application as a card: club and status on top, then the post's title, its age and
 * city, and whatever the club or the player has added. The post can be missing, and the whole card
 * depends on that: without it the texts fall back to general ones, the press is disabled, the
 * button role goes and the link line is left out.
 */
import { StyleSheet, View } from 'react-native';
import { APPLICATION_STATUS_LABEL, type ApplicationStatus } from '@/core/records/applicationPipeline';
import { Icon } from '@/design/Icon';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { formatTimeAgo } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { StatusPill, trialLine } from '../mercatoParts';
import type { ApplicationWithPost } from './useSentApplications';

/**
 * The satisfies clause makes a status without a tone a compile error, while as const keeps the
 * tones as literals, which the pill's tone prop can then be checked against.
 */
const TONES = {
  PENDING: 'neutral',
  VIEWED: 'accent',
  IN_PROGRESS: 'accent',
  ACCEPTED: 'success',
  REJECTED: 'warning',
} as const satisfies Record<ApplicationStatus, string>;

interface Props extends ApplicationWithPost {
  /**
   * Gets the id of the post, not that of the application, and isn't called when the post is
   * missing.
   */
  onOpenPost: (postId: string) => void;
}

/** One of a player's applications, and how far the club has come with it. */
export function SentApplicationCard({ application, post, onOpenPost }: Props) {
  // A trial date is left out once the status is REJECTED, even if it is still on the record,
  // whereas a rejection reason shows whenever there is one. The cover letter's line breaks and
  // runs of spaces become single spaces, so its two-line preview isn't spent on blank lines.
  const { status, created_at, cover_letter, trial_date, trial_place, rejection_reason } = application;
  const ink = useAccentInk();
  return (
    <PressableSpring
      accessibilityRole={post ? 'button' : undefined}
      disabled={!post}
      haptic
      onPress={() => post && onOpenPost(post.id)}
    >
      <KorvelSurface variant="module" style={styles.card}>
        <View style={styles.top}>
          <KorvelText variant="caption" accent numberOfLines={2} style={styles.fill}>
            {post?.club_name || 'Annonce'}
          </KorvelText>
          <StatusPill label={APPLICATION_STATUS_LABEL[status] ?? status} tone={TONES[status]} />
        </View>
        <KorvelText variant="section">{post?.title || post?.position || 'Recrutement'}</KorvelText>
        <KorvelText variant="caption">{[formatTimeAgo(created_at), post?.city].filter(Boolean).join(' · ')}</KorvelText>
        {trial_date && status !== 'REJECTED' && <KorvelText>{trialLine(trial_date, trial_place)}</KorvelText>}
        {rejection_reason ? <KorvelText>{`Motif : ${rejection_reason}`}</KorvelText> : null}
        {cover_letter ? (
          <KorvelText muted numberOfLines={2}>
            {cover_letter.replace(/\s+/g, ' ')}
          </KorvelText>
        ) : null}
        {post && (
          <View style={styles.link}>
            <KorvelText variant="caption" accent>
              Voir l'annonce
            </KorvelText>
            <Icon name="chevron-forward" size={14} color={ink} />
          </View>
        )}
      </KorvelSurface>
    </PressableSpring>
  );
}

/**
 * The club's name takes the free width of the top row, which keeps the status pill at the end.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.lg },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, marginTop: spacing.xs },
});
