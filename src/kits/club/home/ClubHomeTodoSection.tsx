/*
 * Lists the tasks that wait for the club, numbered and counted, or says that all is up to date. An
 * empty list has two outcomes, the reassuring card or nothing at all, and the caller picks between
 * them. The order is the caller's: nothing is sorted or cut here, so the rank is simply the place
 * in the array.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubIconWell } from '../components/ClubIconWell';
import { ClubStatusPill } from '../components/ClubStatusPill';
import { ClubText } from '../components/ClubText';
import { clubSpace, clubSurfaceRow } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import type { ClubHomeTodoItem } from './homeModels';

interface Props {
  items: readonly ClubHomeTodoItem[];
  /**
   * Set it to false where an empty section should take no room; left out, the success card is
   * shown.
   */
  showSuccessWhenEmpty?: boolean;
}

/** What waits for the club's office, the most urgent first. */
export function ClubHomeTodoSection({ items, showSuccessWhenEmpty = true }: Props) {
  // Returning here leaves out the animated wrapper too, so no empty box adds to the spacing of the
  // page.
  if (items.length === 0 && !showSuccessWhenEmpty) return null;
  return (
    <AnimatedEntrance kind="fadeUp" index={6} style={sectionStyles.section}>
      {items.length === 0 ? <NothingToDo /> : <Items items={items} />}
    </AnimatedEntrance>
  );
}

/**
 * Uses the same surface as a task, but cannot be pressed. The roomier padding comes second in the
 * style list, and so replaces the row's own.
 */
function NothingToDo() {
  const tokens = useClubTokens();
  return (
    <View style={[stylesOf(tokens).row, sectionStyles.alone]}>
      <ClubIconWell icon="checkmark-circle" size="medium" color={tokens.success} fill={tokens.successSoft} />
      <View style={sectionStyles.texts}>
        <ClubText style={sectionStyles.label}>Tout est à jour</ClubText>
        <ClubText variant="caption" muted>
          Aucune action urgente pour le club
        </ClubText>
      </View>
    </View>
  );
}

/**
 * Returns a fragment, so the heading and the rows are direct children of the section and its gap
 * falls between each of them. The pill shows the full length of the list, which equals the last
 * rank.
 */
function Items({ items }: Pick<Props, 'items'>) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // The id is the key, so a row stays tied to its task when an earlier one is done. Its rank comes
  // from the place and moves up: with the first of three gone, the second shows 1.
  return (
    <>
      <View style={sectionStyles.heading}>
        <ClubText variant="h3" accessibilityRole="header">
          À faire
        </ClubText>
        <ClubStatusPill label={String(items.length)} tone="warn" />
      </View>
      {items.map(({ id, icon, label, hint, onPress }, place) => (
        <PressableSpring key={id} accessibilityRole="button" haptic onPress={() => onPress()} style={styles.row}>
          <ClubText variant="h3" muted style={sectionStyles.rank}>
            {place + 1}
          </ClubText>
          <ClubIconWell icon={icon} size="medium" />
          <View style={sectionStyles.texts}>
            <ClubText style={sectionStyles.label}>{label}</ClubText>
            <ClubText variant="caption" muted numberOfLines={2}>
              {hint}
            </ClubText>
          </View>
          <Icon name="chevron-forward" size={16} color={tokens.faint} />
        </PressableSpring>
      ))}
    </>
  );
}

/**
 * The row's surface depends on the club's colours, so it is made from the tokens and shared by the
 * tasks and the success card.
 */
const stylesOf = clubStyles(tokens => ({
  row: { ...clubSurfaceRow(tokens), padding: clubSpace.md },
}));

/**
 * The rank has a least width and is centred, so the icons line up under each other for single
 * digits of different widths.
 */
const sectionStyles = StyleSheet.create({
  section: { gap: clubSpace.sm },
  alone: { padding: clubSpace.lg },
  heading: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.sm, minHeight: 32 },
  rank: { minWidth: 16, textAlign: 'center' },
  texts: { flex: 1, gap: clubSpace.xxs },
  label: { fontWeight: '700' },
});
