/*
 * Draws a small capsule with a caption, coloured by its tone. The tone picks a pair of token
 * names, and the current theme turns those into colours. One ink serves the text, the icon or dot
 * and the border, so these change together with the theme.
 */
import { StyleSheet, View } from 'react-native';
import { flatten, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { clubRadius } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

/**
 * Each pair is ink first, fill second; the component takes them apart by position.
 */
const TONES = {
  ok: ['success', 'successSoft'],
  warn: ['warning', 'warningSoft'],
  alert: ['danger', 'dangerSoft'],
  accent: ['accentInk', 'accentSoft'],
  neutral: ['muted', 'elevated'],
} as const;

export type ClubStatusTone = keyof typeof TONES;

interface Props {
  label?: string;
  tone?: ClubStatusTone;
  /** In place of the tone's dot. */
  icon?: IconName;
}

export function ClubStatusPill({ label, tone = 'neutral', icon }: Props) {
  const tokens = useClubTokens();
  // An absent tone is already neutral by default. The fallback catches a value that the type rules
  // out but that still arrives at run time.
  const [ink, fill] = TONES[tone] ?? TONES.neutral;
  const color = tokens[ink];
  // The ink is laid over the elevated surface before it is thinned to 0.27.
  const borderColor = withAlpha(flatten(color, tokens.elevated), 0.27);
  return (
    <View style={[styles.pill, { backgroundColor: tokens[fill], borderColor }]}>
      {icon ? (
        <Icon name={icon} size={14} color={color} />
      ) : (
        (tone === 'ok' || tone === 'accent') && <View style={[styles.dot, { backgroundColor: color }]} />
      )}
      <ClubText variant="caption" style={[styles.label, { color }]}>
        {label}
      </ClubText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: clubRadius.pill,
  },
  dot: { width: 7, height: 7, borderRadius: clubRadius.pill },
  label: { flexShrink: 1, fontWeight: '700' },
});
