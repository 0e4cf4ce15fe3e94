/*
 * Shows one squad member as a card in one of three looks, chosen from the props and the theme. The
 * collectible card is left to `KorvelRatingCard`; the other two are drawn here inside a shared
 * pressable. Both of those take their colour of readiness from `readinessTone` and their line of
 * traits from `traitsOf`, and both mark an injury by the border alone. The stadium look carries
 * more: badges, captaincy, availability, contract and progress.
 */
import { StyleSheet, View } from 'react-native';
import type { MatchAvailability, SmartPlayerCardData } from '@/core/records/tactics';
import { STRONG_FOOT_LABELS } from '@/core/records/userProfile';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { MemberAvatar } from '@/design/MemberAvatar';
import { ProgressBar } from '@/design/ProgressBar';
import { radius, spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachText } from '@/kits/coach/components/CoachText';
import { smartPlayerToKorvelCard } from '@/kits/player/card/cardMappers';
import { KorvelRatingCard } from '@/kits/player/card/KorvelRatingCard';
import { SmartTacticsPressable } from '../skin/SmartTacticsPressable';
import { readinessTone, SMART_PITCH, useSmartTacticsTheme } from '../skin/smartTacticsTheme';

const BLUE = '#4C8BFF';
const PHOTO = 44;
/**
 * The gradient is dark in every theme, which is why the stadium card uses fixed white and blue
 * texts where the coach card asks the theme.
 */
const STADIUM = ['#001854', '#0A0A12', '#050508'];

/**
 * The stadium card falls back to `out` for a value that isn't listed here, so an unexpected state
 * reads "Absent" and not as an empty text.
 */
const AVAILABILITY: Readonly<Record<MatchAvailability, string>> = {
  available: 'Dispo',
  doubtful: 'Doute',
  suspended: 'Suspendu',
  out: 'Absent',
};

export interface SmartPlayerCardProps {
  card: SmartPlayerCardData;
  compact?: boolean;
  /** The collectible card, which turns and opens. */
  asRatingCard?: boolean;
  onPress?: () => void;
}

/** One member of the squad: potential, and readiness for the next match. */
export function SmartPlayerCard({ card, compact = false, asRatingCard, onPress }: SmartPlayerCardProps) {
  const { coach } = useSmartTacticsTheme();
  // This card is handed the press itself and gets no pressable around it. `onAction` stays
  // undefined without `onPress`, and the arrow function keeps whatever arguments the card passes
  // from reaching the caller.
  if (asRatingCard)
    return (
      <KorvelRatingCard
        card={smartPlayerToKorvelCard(card)}
        width={compact ? 160 : 220}
        onSelect={onPress}
        onAction={onPress && (() => onPress())}
      />
    );
  // The coach look exists only in the compact size. A full-size card gets the stadium look even in
  // the coach theme, so a change to the full card belongs in `StadiumCard`.
  return (
    <SmartTacticsPressable onPress={onPress} scaleTo={0.97} style={styles.fill}>
      {coach && compact ? <CoachCard card={card} /> : <StadiumCard card={card} compact={compact} />}
    </SmartTacticsPressable>
  );
}

/**
 * A Map can be asked for any string, so a foot without a label is shown as it was stored. With a
 * position of "Milieu", no foot and an age of 24, the line reads "Milieu · 24 ans": the filter
 * drops the empty parts together with their separators.
 */
const FEET = new Map(Object.entries(STRONG_FOOT_LABELS));

/** Whatever is known; an age of 0 isn't. */
const traitsOf = ({ position, preferred_foot = '', age }: SmartPlayerCardData): string =>
  [position, FEET.get(preferred_foot) ?? preferred_foot, age && `${age} ans`].filter(Boolean).join(' · ');

/**
 * The compact card for the coach theme, with surfaces, border and accent all taken from that
 * theme. It has no room for badges, form or confidence.
 */
function CoachCard({ card }: { card: SmartPlayerCardData }) {
  const { t } = useTranslation();
  const theme = useSmartTacticsTheme();
  const { risk, border, surface, elevated, accent, ink } = theme;
  // Depends on readiness only; an injury changes the border and leaves this as it is. The bar
  // takes the tone directly, while the text passes it through `ink` first.
  const tone = readinessTone(card.readiness_pct, theme);
  return (
    <View style={[styles.card, styles.coach, { borderColor: card.injured ? risk : border, backgroundColor: surface }]}>
      <View style={styles.top}>
        <MemberAvatar
          name={card.display_name}
          photoUrl={card.photo_url}
          size={PHOTO}
          colour={ink(accent)}
          style={[styles.photo, { backgroundColor: elevated }]}
        />
        <View style={styles.right}>
          <CoachText style={styles.note}>NOTE</CoachText>
          <CoachText variant="title" accent>
            {card.overall}
          </CoachText>
        </View>
      </View>
      <View>
        <CoachText variant="caption" numberOfLines={1} style={styles.bold}>
          {card.display_name}
        </CoachText>
        <CoachText variant="caption" muted numberOfLines={1} style={styles.small}>
          {traitsOf(card)}
        </CoachText>
      </View>
      <View style={styles.readiness}>
        <CoachText variant="caption" muted style={styles.small}>
          {t('smartTactics.ready')}
        </CoachText>
        <CoachText variant="caption" style={[styles.bold, { color: ink(tone) }]}>
          {`${card.readiness_pct}%`}
        </CoachText>
      </View>
      <ProgressBar
        share={card.readiness_pct / 100}
        label={t('smartTactics.ready')}
        colour={tone}
        trackColour={border}
        height={4}
      />
    </View>
  );
}

/**
 * `compact` tightens the padding and drops form and confidence, which leaves two figures in the
 * row instead of four. All else is the same in both sizes.
 */
function StadiumCard({ card, compact }: { card: SmartPlayerCardData; compact: boolean }) {
  const { t } = useTranslation();
  const theme = useSmartTacticsTheme();
  const tone = readinessTone(card.readiness_pct, theme);
  // No more than two badges are shown, to keep to one line. An empty list gives an empty string,
  // and the line below is then left out instead of taking up height.
  const badges = card.badges.slice(0, 2).join(' · ');
  return (
    <KorvelGradient
      colors={STADIUM}
      style={[
        styles.card,
        compact && styles.compact,
        { borderColor: card.injured ? theme.risk : 'rgba(0,84,240,0.45)' },
      ]}
    >
      <View style={styles.top}>
        <View>
          <MemberAvatar
            name={card.display_name}
            photoUrl={card.photo_url}
            size={PHOTO}
            colour={BLUE}
            style={[styles.photo, styles.bluePhoto]}
          />
          {card.is_captain && (
            <View style={styles.captain}>
              <Icon name="star" size={10} color="#0B1A12" />
            </View>
          )}
        </View>
        <View style={styles.right}>
          <KorvelText style={[styles.note, styles.white]}>NOTE</KorvelText>
          <KorvelText variant="title" style={styles.blue}>
            {card.overall}
          </KorvelText>
        </View>
      </View>
      <View>
        <KorvelText variant="caption" numberOfLines={1} style={[styles.bold, styles.white]}>
          {card.display_name}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={1} style={[styles.small, styles.soft]}>
          {traitsOf(card)}
        </KorvelText>
        {badges ? (
          <KorvelText variant="caption" numberOfLines={1} style={[styles.small, styles.blue]}>
            {badges}
          </KorvelText>
        ) : null}
      </View>
      <View style={styles.figures}>
        <Figure label={t('smartTactics.potential')} value={card.overall} />
        <Figure label={t('smartTactics.ready')} value={`${card.readiness_pct}%`} colour={theme.ink(tone)} />
        {!compact && <Figure label="Forme" value={card.form} />}
        {!compact && <Figure label="Conf." value={card.confidence} />}
      </View>
      <ProgressBar
        share={card.readiness_pct / 100}
        label={t('smartTactics.ready')}
        colour={tone}
        trackColour={theme.border}
        height={4}
      />
      <View style={styles.readiness}>
        <KorvelText variant="caption" numberOfLines={1} style={[styles.small, styles.soft, styles.state]}>
          {[AVAILABILITY[card.availability] ?? AVAILABILITY.out, card.contract_status].filter(Boolean).join(' · ')}
        </KorvelText>
        <KorvelText variant="caption" style={[styles.small, styles.soft]}>{`Prog. ${card.progress}%`}</KorvelText>
      </View>
    </KorvelGradient>
  );
}

/**
 * A label over its value. The value is a child of the text and isn't tested first, so a figure of
 * 0 is still written. Without a `colour` it is white, to stand out on the dark gradient.
 */
const Figure = ({ label, value, colour = '#FFFFFF' }: { label: string; value: string | number; colour?: string }) => (
  <View style={styles.figure}>
    <KorvelText variant="caption" numberOfLines={1} style={[styles.small, styles.soft]}>
      {label}
    </KorvelText>
    <KorvelText variant="section" style={{ color: colour }}>
      {value}
    </KorvelText>
  </View>
);

/**
 * `compact` and `coach` are listed after `card` where they are used, and so replace its padding;
 * `coach` also thins its border. The captain's star is placed absolutely against the view around
 * the avatar, and so overhangs the photo's corner without moving the name or the rating.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: { flex: 1, gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  compact: { padding: spacing.md },
  coach: { padding: spacing.md, borderWidth: StyleSheet.hairlineWidth },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  right: { alignItems: 'flex-end' },
  photo: { borderRadius: radius.sm },
  bluePhoto: { backgroundColor: 'rgba(0,84,240,0.25)' },
  captain: {
    position: 'absolute',
    top: -5,
    right: -5,
    padding: 3,
    borderRadius: radius.pill,
    backgroundColor: SMART_PITCH.warm,
  },
  note: { fontSize: 10, lineHeight: 13, fontWeight: '800' },
  bold: { fontWeight: '800' },
  small: { fontSize: 11 },
  white: { color: '#FFFFFF' },
  soft: { color: 'rgba(255,255,255,0.72)' },
  blue: { color: BLUE },
  readiness: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  state: { flexShrink: 1 },
  figures: { flexDirection: 'row', gap: spacing.md },
  figure: { flexShrink: 1 },
});
