/*
 * Renders a wall of encouragements with a composer above the posts. The whole wall, draft and
 * posts, is one state value held by this component, and typing, publishing and clapping each
 * replace it through an updater. The rules for publishing and clapping are in the encouragements
 * module; here they are only wired to the controls. Nothing is stored or sent, so unmounting the
 * screen loses what was written.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { now } from '@/core/time';
import { withAlpha } from '@/design/colour';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { colors, radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { ExampleTag } from './ExampleTag';
import { COMPOSER_TAG, type EncouragementPost, FIRST_WALL, publish, toggleClap } from './encouragements';

/** Short messages of support. They stay on this screen, which says so before anything is written. */
export function SupporterEncouragementFeed() {
  // Draft and posts share one state so that publishing can add the message and empty the field in
  // a single update, with no render in between that shows the text twice.
  const [wall, setWall] = useState(FIRST_WALL);
  // Spaces and line breaks alone count as blank: ' \n ' trims to an empty string, which disables
  // the button and fades it.
  const isBlank = !wall.draft.trim();
  // The updaters work on the latest wall, not on the one this render saw. If a second press
  // arrives before the button is disabled, publish already gets the emptied draft. The posts are
  // keyed by id and not by place, because a new message goes on top and moves the others down;
  // with the place as key, React would match each card to the wrong post. The place only sets the
  // delay of the entrance, with a step of 24.
  return (
    <View style={styles.wall}>
      <View style={styles.line}>
        <View style={styles.badge}>
          <Icon name="heart" variant="filled" size={18} color={colors.brand} />
        </View>
        <View style={styles.fill}>
          <KorvelText variant="section" accessibilityRole="header">
            Mur d'encouragements
          </KorvelText>
          <KorvelText variant="caption">Soutenez vos équipes et joueurs favoris</KorvelText>
        </View>
      </View>

      <View style={styles.card}>
        <Field
          hideLabel
          multiline
          label="Votre encouragement"
          placeholder="Écrivez vos encouragements aux joueurs…"
          value={wall.draft}
          onChangeText={draft => setWall(before => ({ ...before, draft }))}
          look={{ box: styles.box }}
        />
        <View style={[styles.line, styles.spread]}>
          <View style={styles.tag}>
            <Icon name="football" size={14} color={colors.brand} />
            <KorvelText variant="caption" style={{ color: colors.brand }}>
              {COMPOSER_TAG}
            </KorvelText>
          </View>
          <PressableSpring
            accessibilityRole="button"
            haptic
            scaleTo={0.96}
            disabled={isBlank}
            onPress={() => setWall(before => publish(before, now()))}
            style={[styles.publish, isBlank && styles.idle]}
          >
            <Icon name="share" size={16} color="#000000" />
            <KorvelText variant="caption" style={styles.publishLabel}>
              Ajouter au mur
            </KorvelText>
          </PressableSpring>
        </View>
        <KorvelText variant="caption">
          Le mur n’est pas encore partagé : votre message reste sur cet écran, personne d’autre ne le reçoit.
        </KorvelText>
      </View>

      {wall.posts.map((post, place) => (
        <AnimatedEntrance key={post.id} kind="fadeUp" index={place} delayStep={24}>
          <PostCard post={post} onClap={() => setWall(before => toggleClap(before, post.id))} />
        </AnimatedEntrance>
      ))}
    </View>
  );
}

/**
 * Holds no state: the count and the mark come from the post, and a press goes up through onClap to
 * the wall, which passes a changed post back down. For a post by Thomas L. with 24 claps, one
 * press gives 25 and a second gives 24 again.
 */
function PostCard({ post, onClap }: { post: EncouragementPost; onClap: () => void }) {
  // A post may lack hasClapped. The default makes it a real false, so that aria-pressed still
  // announces a toggle that is off instead of being left out.
  const { authorName, clubOrTeam, createdAt, text, claps, hasClapped = false, isExample } = post;
  // One colour for heart and count. The state also shows in the filled or outlined heart, so it
  // doesn't rest on colour alone.
  const ink = hasClapped ? colors.brand : colors.textMuted;
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <View aria-hidden style={styles.avatar}>
          <KorvelText variant="section" style={{ color: colors.brand }}>
            {authorName.charAt(0)}
          </KorvelText>
        </View>
        <View style={styles.fill}>
          <KorvelText style={styles.author}>{authorName}</KorvelText>
          <KorvelText variant="caption">{`${clubOrTeam} · ${createdAt}`}</KorvelText>
        </View>
      </View>
      <KorvelText>{text}</KorvelText>
      <View style={[styles.line, styles.spread]}>
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={`Applaudir ${authorName}, ${claps}`}
          aria-pressed={hasClapped}
          haptic
          scaleTo={0.94}
          onPress={onClap}
          style={[styles.clap, hasClapped && styles.clapped]}
        >
          <Icon name={hasClapped ? 'heart' : 'heart-outline'} size={16} color={ink} />
          <KorvelText variant="caption" style={{ color: ink }}>
            {claps}
          </KorvelText>
        </PressableSpring>
        {isExample ? <ExampleTag /> : null}
      </View>
    </View>
  );
}

/**
 * Spread into the publish and clap styles and used as it is for the tag. Without as const,
 * TypeScript would widen 'row' and 'center' to string, which the style types don't accept.
 */
const pill = { flexDirection: 'row', alignItems: 'center', gap: 6, borderRadius: radius.pill } as const;

/**
 * The publish button and the clap button take TOUCH_TARGET as a minimum and not as a fixed size,
 * so they can grow with larger text. In both, pill is spread first, so that the entries after it
 * win.
 */
const styles = StyleSheet.create({
  wall: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  spread: { flexWrap: 'wrap', justifyContent: 'space-between' },
  fill: { flex: 1 },
  badge: { padding: spacing.sm, borderRadius: radius.sm, backgroundColor: withAlpha(colors.bookmark, 0.14) },
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  box: { minHeight: 76, borderColor: colors.borderStrong, backgroundColor: colors.surfaceMuted },
  tag: pill,
  publish: { ...pill, minHeight: TOUCH_TARGET, paddingHorizontal: spacing.lg, backgroundColor: colors.brand },
  publishLabel: { fontWeight: '800', color: '#000000' },
  idle: { opacity: 0.4 },
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: radius.pill,
    backgroundColor: colors.surfaceMuted,
  },
  author: { fontWeight: '700', color: colors.text },
  clap: {
    ...pill,
    justifyContent: 'center',
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    backgroundColor: colors.surfaceMuted,
  },
  clapped: { backgroundColor: 'rgba(234, 179, 8, 0.15)' },
});
