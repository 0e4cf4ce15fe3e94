/*
 * Shows challenges as a wrapping grid of stamps under a title and a count of those done.
 * YouthAlbum compares the challenges with completedIds and tells each Stamp whether it is done;
 * the stamp only draws that and reports its press. Completing is left to the parent through
 * onComplete, and a stamp changes its look once its id comes back in completedIds.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, blendHex, readableInk, readableOn, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import type { JoueurYouthChallenge } from '@/kits/player/progress/quests';
import { joueurGamePress } from '@/motion/joueurGameHaptics';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * Both the background of an open stamp and the colour that onPaper is worked out against. Keeping
 * them in one constant keeps the accent legible if the paper changes.
 */
const PAPER = '#FFFFFF';

interface StampProps {
  challenge: JoueurYouthChallenge;
  icon: IconName;
  isDone: boolean;
  onPress: () => void;
}

/**
 * Has two looks. An open stamp is white paper with its own icon in outline; a done one is dark,
 * mixed with a fifth of the accent, with a filled star on an accent ring. Each text colour
 * switches along with the background, so a new text needs a colour for both.
 */
function Stamp({ challenge, icon, isDone, onPress }: StampProps) {
  const { accent } = useJoueurTheme();
  // The xp of a youth challenge is shown as a number of stars: an xp of 3 reads '+3 ★', and is
  // spoken as a count of 'étoile'.
  const { title, body, xp: stars } = challenge;
  // The accent adjusted to be read on white. Only an open stamp uses it, as a done one has a dark
  // background.
  const onPaper = readableOn(accent, PAPER);
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${title}. ${body}. ${isDone ? 'Réussi' : formatCount(stars, 'étoile')}`}
      scaleTo={0.96}
      haptic
      onPress={onPress}
      style={[styles.stamp, isDone && { backgroundColor: blendHex('#121218', accent, 0.2), borderColor: accent }]}
    >
      <View
        style={[
          styles.ring,
          isDone ? { backgroundColor: accent, borderColor: accent } : { borderColor: withAlpha(onPaper, 0.27) },
        ]}
      >
        <Icon
          name={isDone ? 'star' : icon}
          size={26}
          variant={isDone ? 'filled' : 'outline'}
          color={isDone ? readableInk(accent) : onPaper}
        />
      </View>
      <KorvelText variant="caption" numberOfLines={2} style={[styles.title, { color: isDone ? '#FFFFFF' : '#1C1C1E' }]}>
        {title}
      </KorvelText>
      <KorvelText variant="caption" numberOfLines={2} style={[styles.body, isDone && styles.bodyDone]}>
        {body}
      </KorvelText>
      <KorvelText variant="caption" style={[styles.stars, { color: isDone ? accentInk(accent) : onPaper }]}>
        {isDone ? 'Réussi !' : `+${stars} ★`}
      </KorvelText>
    </PressableSpring>
  );
}

interface Props {
  title: string;
  hint: string;
  identity: JoueurPageIdentity;
  challenges: readonly JoueurYouthChallenge[];
  /**
   * Asked for done challenges as well, although their stamp shows a star instead.
   */
  iconOf: (id: string) => IconName;
  /**
   * May hold ids that aren't in this album; they are ignored.
   */
  completedIds: readonly string[];
  /**
   * Called only for a challenge whose id isn't in completedIds.
   */
  onComplete: (challenge: JoueurYouthChallenge) => void;
}

/** Challenges as stamps to collect, each once for good. */
export function YouthAlbum({ title, hint, identity, challenges, iconOf, completedIds, onComplete }: Props) {
  const { accent } = useJoueurTheme();
  // Counts the album's own challenges rather than the length of completedIds: with 6 challenges,
  // and 5 completed ids of which 2 belong here, the badge says 2/6.
  const doneCount = challenges.filter(({ id }) => completedIds.includes(id)).length;
  return (
    <View style={[styles.album, { backgroundColor: identity.elevated, borderColor: accent }]}>
      <View style={styles.header}>
        <KorvelText variant="section" accessibilityRole="header" style={[styles.heading, { color: identity.ink }]}>
          {title}
        </KorvelText>
        <View style={[styles.badge, { backgroundColor: accent }]}>
          <KorvelText variant="caption" style={[styles.badgeText, { color: readableInk(accent) }]}>
            {`${doneCount}/${challenges.length}`}
          </KorvelText>
        </View>
      </View>
      <KorvelText variant="caption" style={{ color: identity.inkMuted }}>
        {hint}
      </KorvelText>
      <View style={styles.stamps}>
        {challenges.map(challenge => {
          // A done stamp can still be pressed, but answers with the haptic alone and doesn't reach
          // onComplete.
          const isDone = completedIds.includes(challenge.id);
          return (
            <Stamp
              key={challenge.id}
              challenge={challenge}
              icon={iconOf(challenge.id)}
              isDone={isDone}
              onPress={() => (isDone ? joueurGamePress() : onComplete(challenge))}
            />
          );
        })}
      </View>
    </View>
  );
}

/**
 * A basis of 45% puts two stamps on a row, since a third would not fit, and flexGrow shares out
 * what is left. With an odd number, the last stamp grows to fill its row. The ring's radius is
 * half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  album: { gap: spacing.sm, padding: spacing.lg, borderWidth: 2.5, borderRadius: 28 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  heading: { flex: 1, fontSize: 19, fontWeight: '900' },
  badge: { paddingVertical: 3, paddingHorizontal: spacing.md, borderRadius: radius.pill },
  badgeText: { fontSize: 13, fontWeight: '900' },
  stamps: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  stamp: {
    flexGrow: 1,
    flexBasis: '45%',
    alignItems: 'center',
    gap: 4,
    padding: spacing.md,
    backgroundColor: PAPER,
    borderWidth: 2.5,
    borderColor: 'rgba(255,255,255,0.6)',
    borderRadius: 22,
  },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 54,
    height: 54,
    borderWidth: 3,
    borderStyle: 'dashed',
    borderRadius: 27,
  },
  title: { fontSize: 14, fontWeight: '900', textAlign: 'center' },
  body: { fontSize: 11, lineHeight: 15, textAlign: 'center', color: '#52525B' },
  bodyDone: { color: 'rgba(255,255,255,0.72)' },
  stars: { fontSize: 13, fontWeight: '900' },
});
