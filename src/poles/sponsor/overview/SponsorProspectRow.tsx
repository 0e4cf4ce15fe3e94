/*
 * Draws a club as a card with two press areas side by side: the score and name, which open it, and
 * a button to contact it. It keeps no state, as the parent supplies both handlers and says when a
 * contact is under way. Being busy holds back the contact button alone, so the club can still be
 * opened meanwhile.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import type { SponsorProspect } from '@/services/sponsors/prospectScoring';
import { SponsorCard } from '../components/SponsorCard';

interface Props {
  /**
   * `match_score` is printed as it comes, without rounding or a unit, inside a circle of fixed
   * size.
   */
  prospect: SponsorProspect;
  /**
   * Disables the button as well as dimming it, so a second tap cannot start the same contact
   * again. `aria-busy` tells assistive technology the same thing.
   */
  isBusy: boolean;
  onOpen: () => void;
  /**
   * The two pressables are siblings, not nested, so contacting a club does not also open it.
   */
  onContact: () => void;
}

/** A club worth writing to, with its score. */
export const SponsorProspectRow = ({ prospect, isBusy, onOpen, onContact }: Props) => (
  <SponsorCard style={styles.row}>
    <PressableSpring accessibilityRole="button" onPress={onOpen} style={styles.club}>
      <View style={styles.score}>
        <KorvelText style={styles.figure}>{prospect.match_score}</KorvelText>
      </View>
      <View style={styles.texts}>
        <KorvelText numberOfLines={2} style={styles.name}>
          {prospect.name}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={1} style={styles.quiet}>
          {prospect.city} · {prospect.category}
        </KorvelText>
      </View>
    </PressableSpring>
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`Contacter ${prospect.name}`}
      aria-busy={isBusy}
      disabled={isBusy}
      haptic
      onPress={onContact}
      style={[styles.contact, isBusy && styles.busy]}
    >
      <KorvelText variant="caption" style={styles.contactLabel}>
        Contacter
      </KorvelText>
    </PressableSpring>
  </SponsorCard>
);

/**
 * `club` takes the width that the contact button leaves, so a long name wraps within its two lines
 * instead of pushing the button out. Both areas have the minimum touch height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  club: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  score: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primarySoft,
  },
  figure: { fontSize: 14, fontWeight: '800', color: SPONSOR_THEME.goldLight },
  texts: { flex: 1 },
  name: { fontSize: 14, lineHeight: 19, fontWeight: '700', color: SPONSOR_THEME.text },
  quiet: { color: SPONSOR_THEME.textMuted },
  contact: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.primary,
  },
  busy: { opacity: 0.6 },
  contactLabel: { fontWeight: '800', color: SPONSOR_THEME.onPrimary },
});
