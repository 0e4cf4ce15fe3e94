/*
 * Shows a short checklist for a week without a match and reports each newly ticked item to its
 * caller. The ticked ids live in local state, from which every row takes its checkbox state, icon
 * and colours. Nothing is stored here, so a remount brings back the starting state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { choiceTraits } from '@/design/choiceTraits';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * The first entry of each pair is the id kept in state and used as the React key, the second is
 * what the player reads.
 */
const ITEMS = [
  ['hydration', '💧 Hydratation & Nutrition'],
  ['stretching', '🧘 Mobilité & Récupération'],
  ['tactics', '🧠 Visualisation & Vidéos'],
] as const;

/** A routine for a week without a match. `onDone` runs each time an item is ticked. */
export function WeekObjectives({ onDone }: { onDone: () => void }) {
  const { accent } = useJoueurTheme();
  // Hydration starts out ticked, without `onDone` having run for it.
  const [done, setDone] = useState<readonly string[]>(['hydration']);
  const toggle = (item: string) => {
    const isDone = done.includes(item);
    // A new array each time, since React skips a state update that hands back the same one.
    // Ticking stretching gives hydration and stretching, and unticking hydration then leaves
    // stretching alone.
    setDone(isDone ? done.filter(other => other !== item) : [...done, item]);
    // Unticking is silent. An item that is unticked and ticked again calls `onDone` again, so any
    // limit on rewards is up to the caller.
    if (!isDone) onDone();
  };
  return (
    <JoueurSectionCard
      quest
      kicker="PRÉPARATION SAISON"
      title="Objectifs de la semaine"
      body="Aucun match officiel programmé aujourd'hui. Coche ta routine de préparation :"
    >
      <View style={[styles.pill, { backgroundColor: withAlpha(accent, 0.14) }]}>
        <KorvelText variant="caption" accent>
          En forme
        </KorvelText>
      </View>
      {ITEMS.map(([item, label]) => {
        const isDone = done.includes(item);
        return (
          <PressableSpring
            key={item}
            accessibilityLabel={label}
            {...choiceTraits('checkbox', isDone, () => toggle(item))}
            haptic
            style={[styles.item, isDone && { backgroundColor: withAlpha(accent, 0.1), borderColor: accent }]}
          >
            <Icon
              name={isDone ? 'checkmark-circle' : 'time'}
              size={20}
              color={isDone ? accentInk(accent) : JOUEUR_SITE.muted}
            />
            <KorvelText style={styles.label}>{label}</KorvelText>
          </PressableSpring>
        );
      })}
    </JoueurSectionCard>
  );
}

/**
 * Rows have their border whether ticked or not, and ticking changes only its colour, so the layout
 * doesn't shift.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    paddingVertical: spacing.xs,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
  },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: JOUEUR_SITE.border,
    borderRadius: radius.md,
  },
  label: { flex: 1, color: JOUEUR_SITE.foreground },
});
