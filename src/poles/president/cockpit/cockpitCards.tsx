/** The cards that the cockpit is made of. Each passes its press on. */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelGradient } from '@/design/KorvelGradient';
import { PresidentText } from '@/kits/president/components/PresidentText';
import {
  PRESIDENT_TOKENS,
  PRESIDENT_TONES,
  presidentRadius,
  presidentShadow,
  presidentSpace,
} from '@/kits/president/look/presidentTokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { CockpitCard } from './CockpitCard';
import type { PresidentCockpitPriority, PresidentFinanceSnapshot } from './cockpitRules';

const Badge = ({ icon }: { icon: IconName }) => (
  <View style={styles.badge}>
    <Icon name={icon} size={20} color={PRESIDENT_TOKENS.accent} />
  </View>
);

/**
 * Typed to take a plain string, so the label variant never wraps nested elements.
 */
const Eyebrow = ({ children }: { children: string }) => (
  <PresidentText variant="label" champagne style={styles.bold}>
    {children}
  </PresidentText>
);

interface FinanceProps {
  /** Undefined until the ledger has been read. */
  snapshot: PresidentFinanceSnapshot | undefined;
  /**
   * Matters only without a snapshot: false then shows the spinner and 'Lecture des comptes…', true
   * shows that the balance could not be read. When a snapshot is there, its balance and hint are
   * shown whatever this says.
   */
  failed: boolean;
  onOpenFinance: () => void;
}

/**
 * The accessible name joins the action and the balance, as in 'Ouvrir Finances, ' followed by the
 * label. While there is no snapshot, `filter(Boolean)` removes the missing part, so no comma is
 * left hanging.
 */
export function PresidentFinanceSnapshotCard({ snapshot, failed, onOpenFinance }: FinanceProps) {
  // Only a balance below zero is drawn in the danger colour; exactly 0 keeps the champagne one.
  // Without a snapshot the value is computed but no balance is drawn with it.
  const color = snapshot && snapshot.soldeEur < 0 ? PRESIDENT_TOKENS.danger : PRESIDENT_TOKENS.champagneBright;
  return (
    <CockpitCard
      name={['Ouvrir Finances', snapshot?.label].filter(Boolean).join(', ')}
      index={1}
      rail={PRESIDENT_TOKENS.accent}
      badge={<Badge icon="bag" />}
      chip="Ouvrir"
      onPress={onOpenFinance}
    >
      <Eyebrow>Finances</Eyebrow>
      {snapshot && (
        <PresidentText variant="h1" style={[styles.bold, { color }]}>
          {snapshot.label}
        </PresidentText>
      )}
      {!snapshot && !failed && <ActivityIndicator color={PRESIDENT_TOKENS.accent} style={styles.spinner} />}
      <PresidentText variant="caption" muted>
        {snapshot?.hint ?? (failed ? 'Le solde n’a pas pu être lu.' : 'Lecture des comptes…')}
      </PresidentText>
    </CockpitCard>
  );
}

interface PriorityProps {
  priority: PresidentCockpitPriority;
  /**
   * Counts from zero. The badge shows `index + 1` and the card enters at `index + 2`, so the first
   * priority is ranked 1 and takes place 2 in the staggered entrance.
   */
  index: number;
  onPress: () => void;
}

/**
 * The rank is hidden from assistive technology because it is only a position. No `name` is passed
 * to the card, so title, body and chip have to say by themselves what a press does.
 */
export function PresidentPriorityCard({ priority, index, onPress }: PriorityProps) {
  const { title, body, ctaLabel, tone } = priority;
  // One tone gives two colours that belong together: `ink` for the rail and the rank's figure,
  // `soft` for the disc behind it. A new tone needs both in `PRESIDENT_TONES`.
  const { ink, soft } = PRESIDENT_TONES[tone];
  return (
    <CockpitCard
      index={index + 2}
      rail={ink}
      badge={
        <View aria-hidden style={[styles.rank, { backgroundColor: soft }]}>
          <PresidentText style={[styles.bold, { color: ink }]}>{index + 1}</PresidentText>
        </View>
      }
      chip={ctaLabel}
      onPress={onPress}
    >
      <PresidentText numberOfLines={2} style={styles.bold}>
        {title}
      </PresidentText>
      <PresidentText variant="caption" muted numberOfLines={3}>
        {body}
      </PresidentText>
    </CockpitCard>
  );
}

/**
 * Leaves out `chip`, so the card ends in a chevron, and `rail`, so it has no coloured edge. Place
 * 6 puts it after the priorities: the rules give at most four, which take places 2 to 5. A fifth
 * priority would share this place.
 */
export const PresidentClubBridgeCard = ({ clubName, onOpenClub }: { clubName: string; onOpenClub: () => void }) => (
  <CockpitCard index={6} badge={<Badge icon="football" />} onPress={onOpenClub}>
    <Eyebrow>Opérations Club</Eyebrow>
    <PresidentText numberOfLines={1} style={styles.bold}>
      {clubName}
    </PresidentText>
    <PresidentText variant="caption" muted numberOfLines={2}>
      Retour au pôle Club pour le jour J, convocations et outils.
    </PresidentText>
  </CockpitCard>
);

export interface PresidentShortcutItem {
  /**
   * Used as the React key, so it must be unique within the row.
   */
  id: string;
  label: string;
  icon: IconName;
  /**
   * Called without arguments: the row wraps it so that the press event does not reach the handler.
   */
  onPress: () => void;
}

/**
 * Each shortcut starts at 22% of the row. Four take 88% and leave 12% for the three gaps, then
 * grow to fill what remains; a fifth would bring the sum to 110% and wrap onto a new line. Labels
 * stay on one line, so long ones are cut.
 */
export const PresidentCockpitShortcutRow = ({ items }: { items: readonly PresidentShortcutItem[] }) => (
  <View style={styles.shortcuts}>
    {items.map(({ id, label, icon, onPress }) => (
      <PressableSpring
        key={id}
        accessibilityRole="button"
        scaleTo={0.97}
        haptic
        onPress={() => onPress()}
        style={styles.shortcut}
      >
        <Icon name={icon} size={18} color={PRESIDENT_TOKENS.champagne} />
        <PresidentText variant="caption" numberOfLines={1} style={styles.bold}>
          {label}
        </PresidentText>
      </PressableSpring>
    ))}
  </View>
);

/** Leads to the assistant. */
export const PressableAiCta = ({ onPress }: { onPress: () => void }) => (
  <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={styles.cta}>
    <KorvelGradient colors={[PRESIDENT_TOKENS.accent, '#B8975A']} end={{ x: 1, y: 0 }} style={styles.ctaFill}>
      <PresidentText style={[styles.bold, styles.onAccent]}>Conseils direction</PresidentText>
      <PresidentText variant="caption" style={styles.onAccent}>
        Des suggestions : vous confirmez chaque action
      </PresidentText>
    </KorvelGradient>
  </PressableSpring>
);

/**
 * Spread into three of the styles below. `as const` keeps the values as literal types; widened to
 * `string`, they would not be accepted as flex alignments.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  bold: { fontWeight: '800' },
  badge: {
    ...centred,
    width: 44,
    height: 44,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.border,
    borderRadius: presidentRadius.md,
    backgroundColor: PRESIDENT_TOKENS.accentSoft,
  },
  spinner: { alignSelf: 'flex-start' },
  rank: { ...centred, width: 34, height: 34, borderRadius: presidentRadius.pill },
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', gap: presidentSpace.sm },
  shortcut: {
    ...centred,
    flexGrow: 1,
    flexBasis: '22%',
    gap: presidentSpace.xs,
    minHeight: 56,
    paddingVertical: presidentSpace.xs,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.border,
    borderRadius: presidentRadius.md,
    backgroundColor: PRESIDENT_TOKENS.surfaceGlass,
  },
  cta: { borderRadius: presidentRadius.md, ...presidentShadow.glow },
  ctaFill: { gap: presidentSpace.xxs, padding: presidentSpace.lg, borderRadius: presidentRadius.md },
  onAccent: { color: PRESIDENT_TOKENS.accentText },
});
