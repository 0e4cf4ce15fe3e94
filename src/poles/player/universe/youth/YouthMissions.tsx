/*
 * Turns the day's quests into pressable cards, each with an icon, the quest's texts and a badge.
 * The component holds no state: `completedIds` decides which cards are done, and a press on an
 * open card hands its quest back through `onPress`. Claiming the stars is the caller's work, and a
 * card changes its look only when the new ids come in as props.
 */
import { StyleSheet, View } from 'react-native';
import { blendHex, readableInk, readableOn, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import type { JoueurQuest } from '@/kits/player/progress/quests';
import { PressableSpring } from '@/motion/PressableSpring';
import { missionIcon } from './youthWorld';

interface Props {
  quests: readonly JoueurQuest[];
  completedIds: readonly string[];
  identity: JoueurPageIdentity;
  onPress: (quest: JoueurQuest) => void;
}

/**
 * Returns a bare array without a wrapping view, so the cards become direct children of the
 * parent's layout. They set no outer margin, and the space between them has to come from that
 * parent. An empty `quests` draws nothing, not even a message.
 */
export function YouthMissions({ quests, completedIds, identity, onPress }: Props) {
  const { accent } = useJoueurTheme();
  return quests.map((quest, index) => {
    // Done is decided by id alone and drives the whole card: it's disabled, its spoken label ends
    // in "Fait" instead of the star count, and its badge reads "OK" where an open quest worth 3
    // stars shows "+3 ★".
    const isDone = completedIds.includes(quest.id);
    return (
      <PressableSpring
        key={quest.id}
        accessibilityRole="button"
        accessibilityLabel={`${quest.title}. ${quest.body}. ${isDone ? 'Fait' : formatCount(quest.stars, 'étoile')}`}
        disabled={isDone}
        onPress={() => onPress(quest)}
        style={[
          styles.card,
          { backgroundColor: identity.elevated, borderColor: accent },
          isDone && { backgroundColor: blendHex(identity.elevated, accent, 0.14), borderColor: withAlpha(accent, 0.4) },
        ]}
      >
        <View style={styles.icon}>
          <Icon
            name={isDone ? 'checkmark-circle' : missionIcon(index)}
            size={24}
            color={readableOn(accent, '#FFFFFF')}
          />
        </View>
        <View style={styles.texts}>
          <KorvelText variant="section" style={[styles.title, { color: identity.ink }]}>
            {quest.title}
          </KorvelText>
          <KorvelText variant="caption" style={{ color: identity.inkMuted }}>
            {quest.body}
          </KorvelText>
        </View>
        <View style={[styles.badge, { backgroundColor: accent }]}>
          <KorvelText variant="caption" style={[styles.badgeText, { color: readableInk(accent) }]}>
            {isDone ? 'OK' : `+${quest.stars} ★`}
          </KorvelText>
        </View>
      </PressableSpring>
    );
  });
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 68,
    padding: spacing.md,
    borderWidth: 2,
    borderRadius: 22,
  },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    backgroundColor: '#FFFFFF',
    borderRadius: radius.md,
  },
  texts: { flex: 1 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '900' },
  badge: { paddingVertical: 4, paddingHorizontal: spacing.md, borderRadius: radius.pill },
  badgeText: { fontSize: 13, fontWeight: '900' },
});
