/** Short lines on what the club has to follow up. No screen uses this yet. */
import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/design/iconNames';
import { TOUCH_TARGET } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubActionRow } from '../components/ClubActionRow';
import { ClubIconWell } from '../components/ClubIconWell';
import { ClubPressable } from '../components/ClubPressable';
import { ClubSectionCard } from '../components/ClubSectionCard';
import { ClubStatusPill } from '../components/ClubStatusPill';
import { ClubText } from '../components/ClubText';
import { clubSpace, clubSurfaceSoft } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import type { ClubHomeShortcutLink } from './homeModels';

/**
 * Links past this count are dropped without a sign, so the caller should put the ones that matter
 * first.
 */
const MOST_LINKS = 2;

/**
 * Shows one sentence beside a small bar in the club's accent, cut after two lines.
 */
export function ClubHomeInsightLine({ text }: { text: string }) {
  const { accent } = useClubTokens();
  // Comes after the hook because React needs the same hooks on each render; returning earlier
  // would break that once the text goes from blank to filled.
  if (!text.trim()) return null;
  return (
    <AnimatedEntrance kind="fadeUp" index={1} style={styles.insight}>
      <View style={[styles.mark, { backgroundColor: accent }]} />
      <ClubText numberOfLines={2} style={styles.grown}>
        {text.trim()}
      </ClubText>
    </AnimatedEntrance>
  );
}

interface PresenceProps {
  pendingCount: number;
  /**
   * Missing or blank, it gives way to "Convocations à relancer", so the row has a hint either way.
   */
  eventLabel?: string;
  onPress: () => void;
}

export function ClubHomePresenceAlert({ pendingCount, eventLabel, onPress }: PresenceProps) {
  // Zero or less draws nothing at all, not even an empty card. No hook is called in this
  // component, so the return can stand first.
  if (pendingCount <= 0) return null;
  return (
    <AnimatedEntrance kind="fadeUp" index={3}>
      <ClubSectionCard>
        <ClubActionRow
          icon="people"
          iconTone="warning"
          label={`${formatCount(pendingCount, 'réponse')} de présence en attente`}
          hint={eventLabel?.trim() || 'Convocations à relancer'}
          onPress={onPress}
        />
      </ClubSectionCard>
    </AnimatedEntrance>
  );
}

interface LicenseProps {
  /**
   * Feeds the pill at the top right and the colour of the icon, but none of the three steps below.
   */
  pendingCount: number;
  medicalMissingCount?: number;
  paymentPendingCount?: number;
  fffPendingCount?: number;
  onPress: () => void;
}

/**
 * The whole card is one button, and the steps in it only inform. The icon sums up all four counts,
 * the pill shows the first, and each step shows one of the other three.
 */
export function ClubHomeLicenseTrackerCard(props: LicenseProps) {
  // A count that is left out becomes 0, and its step then reads as done.
  const { pendingCount, medicalMissingCount = 0, paymentPendingCount = 0, fffPendingCount = 0, onPress } = props;
  const tokens = useClubTokens();
  // One count above zero is enough. With 0 pending and 2 certificates missing, the icon turns to
  // the warning colours, no pill is drawn, the first step reads "2 certif. manquant" and the other
  // two read as done.
  const isWaiting = pendingCount + medicalMissingCount + paymentPendingCount + fffPendingCount > 0;
  // The keys match the icon's props, since the object is spread straight onto it.
  const badge = isWaiting
    ? { color: tokens.warning, fill: tokens.warningSoft }
    : { color: tokens.success, fill: tokens.pitchSoft };
  return (
    <AnimatedEntrance kind="fadeUp" index={3}>
      <ClubPressable onPress={onPress} style={stylesOf(tokens).card}>
        <View style={styles.head}>
          <ClubIconWell icon="document" size="medium" {...badge} />
          <View style={styles.grown}>
            <ClubText variant="h3">Suivi dossiers de licences</ClubText>
            <ClubText variant="caption" muted>
              Certificat médical · Cotisation · Validation FFF
            </ClubText>
          </View>
          {pendingCount > 0 && <ClubStatusPill label={`${pendingCount} en attente`} tone="warn" />}
        </View>
        <View style={styles.steps}>
          <Step count={medicalMissingCount} icon="alert-circle" waiting="certif. manquant" done="Certificats OK" />
          <Step count={paymentPendingCount} icon="gift" waiting="cotis. dues" done="Cotisations OK" />
          <Step count={fffPendingCount} icon="time" waiting="FFF en cours" done="Licences FFF OK" isUnderWay />
        </View>
      </ClubPressable>
    </AnimatedEntrance>
  );
}

interface StepProps {
  count: number;
  icon: IconName;
  /**
   * Follows the count, as in "3 cotis. dues", so it has to read well after a number; the other
   * text stands alone.
   */
  waiting: string;
  done: string;
  /** Nothing is missing: somebody else has to act. */
  isUnderWay?: boolean;
}

/**
 * Draws one step of the file as a small icon and a caption in the same colour.
 */
function Step({ count, icon, waiting, done, isUnderWay }: StepProps) {
  const { success, warning, accentInk } = useClubTokens();
  // Zero wins over everything: a step under way with a count of 0 is still green. With a count of
  // 3 it takes the accent ink if under way, and the warning colour if not.
  const color = count === 0 ? success : isUnderWay ? accentInk : warning;
  return (
    <View style={styles.step}>
      <ClubIconWell icon={count === 0 ? 'checkmark-circle' : icon} size="small" color={color} fill="transparent" />
      <ClubText variant="caption" style={{ color }}>
        {count === 0 ? done : `${count} ${waiting}`}
      </ClubText>
    </View>
  );
}

/**
 * Draws the links in one centred line. The dot belongs to the link that follows it, so a single
 * link has none and two links have one between them.
 */
export function ClubHomeShortcutLinks({ links }: { links: readonly ClubHomeShortcutLink[] }) {
  const { accentInk } = useClubTokens();
  // Without this an empty list would still leave the animated row in the page.
  if (links.length === 0) return null;
  return (
    <AnimatedEntrance kind="fadeUp" index={8} style={styles.links}>
      {links.slice(0, MOST_LINKS).map(({ id, label, onPress }, place) => (
        <View key={id} style={styles.step}>
          {place > 0 && <ClubText muted>·</ClubText>}
          <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={styles.link}>
            <ClubText style={{ color: accentInk }}>{`${label} ›`}</ClubText>
          </PressableSpring>
        </View>
      ))}
    </AnimatedEntrance>
  );
}

/**
 * Only the card depends on the club's colours; what is the same for each club stays in the fixed
 * sheet below.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.sm, padding: clubSpace.lg },
}));

/**
 * The growing style takes the room left beside a mark or an icon, which lets long text wrap within
 * the row. The steps wrap as a group, so on a narrow screen a whole step moves down.
 */
const styles = StyleSheet.create({
  insight: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  mark: { width: 3, height: 20, borderRadius: 2 },
  grown: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  steps: { flexDirection: 'row', flexWrap: 'wrap', columnGap: clubSpace.md },
  step: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.xs },
  links: { flexDirection: 'row', justifyContent: 'center' },
  link: { justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: clubSpace.sm },
});
