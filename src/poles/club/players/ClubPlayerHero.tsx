/*
 * Draws the head of a player's page as one gradient card: photo, club line and name on top, then
 * the badges, then three season figures. The component keeps no state. Raw props are first turned
 * into what the card prints, with the helpers of footballLabels shortening the shirt number and
 * the position, and the theme supplies the colours and a logo to fall back on. Missing data either
 * removes its element or prints a dash, so a player with nothing but a name still gets a whole
 * card.
 */
import { View } from 'react-native';
import { flatten } from '@/design/colour';
import { KorvelGradient } from '@/design/KorvelGradient';
import { ClubAvatar } from '@/kits/club/components/ClubAvatar';
import { ClubStatusPill, type ClubStatusTone } from '@/kits/club/components/ClubStatusPill';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubRadius, clubSpace, clubSurfaceCard } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { ClubPersonPhoto } from './ClubPersonPhoto';
import type { PlayerStats } from './ClubPlayerCard';
import { clubJerseyLabel, clubPositionShort } from './footballLabels';

interface Props {
  displayName: string;
  position?: string;
  /**
   * Taken as stored: clubJerseyLabel rounds it down and holds it between 0 and 99, so 7.9 prints 7
   * and 150 prints 99.
   */
  jerseyNumber?: number;
  photoUrl?: string;
  clubName?: string;
  clubLogoUrl?: string;
  subtitle?: string;
  statusLabel?: string;
  /**
   * Has an effect only together with a non-empty statusLabel, since the pill isn't drawn without
   * one.
   */
  statusTone?: ClubStatusTone;
  stats?: PlayerStats;
}

/** The head of a player's page. */
export function ClubPlayerHero(props: Props) {
  // The empty default lets the figures below be read without a check when no stats are passed.
  const { displayName, position, jerseyNumber, photoUrl, clubName, clubLogoUrl, subtitle, stats = {} } = props;
  const { statusLabel, statusTone } = props;
  const { tokens, logoUrl } = useClubTheme();
  const styles = stylesOf(tokens);
  // Never empty: without a number it is a dash, so the watermark and the first badge are drawn in
  // any case, the badge as "#—".
  const jersey = clubJerseyLabel(jerseyNumber);
  // Undefined for a missing or blank position, which leaves its badge out.
  const place = clubPositionShort(position);
  // `as const` keeps each pair a tuple, so the label stays a string that can serve as key. The
  // figures are printed with `??`, so a stored 0 shows as 0 and only a missing one becomes a dash.
  const figures = [
    ['Matchs', stats.matches],
    ['Buts', stats.goals],
    ['Passes', stats.assists],
  ] as const;
  // The watermark comes first so that the content is painted over it, and it is hidden from screen
  // readers because a badge repeats the number.
  return (
    <KorvelGradient colors={[flatten(tokens.accentSoft, tokens.surface), tokens.surface]} style={styles.card}>
      <ClubText aria-hidden allowFontScaling={false} style={styles.watermark}>
        {jersey}
      </ClubText>
      <View style={styles.row}>
        <ClubPersonPhoto name={displayName} url={photoUrl} size={84} />
        <View style={styles.texts}>
          <View style={styles.club}>
            <ClubAvatar label={clubName || displayName} uri={clubLogoUrl ?? logoUrl} size={22} isCrest />
            <ClubText variant="caption" muted numberOfLines={1} style={styles.clubName}>
              {clubName?.trim() || 'Club'}
            </ClubText>
          </View>
          <ClubText variant="h2" accessibilityRole="header" numberOfLines={2}>
            {displayName}
          </ClubText>
          {subtitle ? (
            <ClubText variant="caption" muted numberOfLines={2}>
              {subtitle}
            </ClubText>
          ) : null}
        </View>
      </View>
      <View style={styles.badges}>
        <ClubStatusPill label={`#${jersey}`} />
        {place && <ClubStatusPill label={place} />}
        {statusLabel ? <ClubStatusPill label={statusLabel} tone={statusTone} /> : null}
      </View>
      <View style={styles.figures}>
        {figures.map(([label, figure]) => (
          <View key={label} accessible style={styles.figure}>
            <ClubText variant="h2">{figure ?? '—'}</ClubText>
            <ClubText variant="caption" muted>
              {label}
            </ClubText>
          </View>
        ))}
      </View>
    </KorvelGradient>
  );
}

/**
 * The watermark starts 18 above the card's top edge, and `overflow: 'hidden'` cuts off what sticks
 * out. `flexShrink` on the club's name lets a long one be shortened instead of pushing past the
 * row.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceCard(tokens), gap: clubSpace.md, padding: clubSpace.lg, overflow: 'hidden' },
  watermark: {
    position: 'absolute',
    top: -18,
    right: 4,
    color: tokens.foreground,
    fontSize: 120,
    fontWeight: '900',
    lineHeight: 140,
    opacity: 0.06,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.lg },
  texts: { flex: 1, gap: clubSpace.xs },
  club: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.sm },
  clubName: { flexShrink: 1 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm },
  figures: { flexDirection: 'row', gap: clubSpace.sm },
  figure: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: clubSpace.sm,
    borderRadius: clubRadius.md,
    backgroundColor: tokens.elevated,
  },
}));
