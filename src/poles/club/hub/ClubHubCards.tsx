/*
 * Draws the two kinds of pressable row in the club hub: alerts that need action and tiles that
 * lead to settings. Both take their data ready made and leave navigation to onPress. Their index
 * serves the staggered entrance alone. Alert colours come from the theme's tokens, while the
 * layout that needs no token sits in a static sheet.
 */
import { StyleSheet, View } from 'react-native';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubPressable } from '@/kits/club/components/ClubPressable';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceRow } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import type { ClubHubAlert, ClubHubSettingsTile } from './clubHubRules';

/**
 * The index is the alert's place in its list, counted from zero.
 */
interface AlertProps {
  alert: ClubHubAlert;
  index: number;
  onPress: () => void;
}

/**
 * The icon follows the id and the colour follows the tone, so the two can vary independently. An
 * id other than "without_coach" gets the people icon.
 */
export function ClubHubAlertCard({ alert: { id, title, body, ctaLabel, tone }, index, onPress }: AlertProps) {
  const tokens = useClubTokens();
  // Only "alert" takes the danger colours; any other tone falls to warning. The pair keeps the
  // strong colour and its soft fill matched.
  const [color, fill] = tone === 'alert' ? [tokens.danger, tokens.dangerSoft] : [tokens.warning, tokens.warningSoft];
  return (
    <AnimatedEntrance kind="fadeUp" index={index + 1} delayStep={28}>
      <ClubPressable onPress={onPress} style={stylesOf(tokens).card}>
        <View style={[styles.rail, { backgroundColor: color }]} />
        <ClubIconWell icon={id === 'without_coach' ? 'school' : 'people'} size="medium" color={color} fill={fill} />
        <View style={styles.texts}>
          <ClubText style={styles.bold}>{title}</ClubText>
          <ClubText variant="caption" muted numberOfLines={2}>
            {body}
          </ClubText>
        </View>
        <ClubStatusPill label={ctaLabel} tone={tone} />
      </ClubPressable>
    </AnimatedEntrance>
  );
}

interface TileProps {
  tile: ClubHubSettingsTile;
  index: number;
  onPress: () => void;
}

/**
 * Starts from 2 with a step of 24, where the alerts start from 1 with a step of 28, so the two
 * groups are staggered apart.
 */
export const ClubHubSettingsTileRow = ({ tile: { icon, label, hint }, index, onPress }: TileProps) => (
  <AnimatedEntrance kind="fadeUp" index={index + 2} delayStep={24}>
    <ClubActionRow icon={icon} label={label} hint={hint} onPress={onPress} />
  </AnimatedEntrance>
);

/**
 * Depends on the tokens, so it is resolved during render. The padding follows the spread and so
 * replaces one set by the shared row.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceRow(tokens), padding: clubSpace.lg, overflow: 'hidden' },
}));

/**
 * The rail is positioned absolutely: it spans the card's height, takes no room in the row, and is
 * clipped by the card's hidden overflow.
 */
const styles = StyleSheet.create({
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  texts: { flex: 1, gap: clubSpace.xxs },
  bold: { fontWeight: '700' },
});
