/*
 * Draws a player as one pressable row: the photo or an initial with the position on its corner,
 * then the name, the club and an optional third line, then the rating. Colours that the caller
 * leaves out come from the player's theme, while the dark surfaces are fixed. Blank texts are
 * treated as missing, so the row shows a replacement or drops the line.
 */
import { StyleSheet, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PictureOr } from '@/design/PictureOr';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { PLAYER_DARK, PLAYER_DARK_RADIUS } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { CompactRating } from '../components/CompactRating';
import { type KitFrame, KitPressable } from '../components/KitPressable';
import type { PlayerShieldStats } from './PlayerShieldCard';
import { positionShort } from './positionShort';

export interface CompactShieldProps extends KitFrame {
  displayName: string;
  position?: string;
  photoUrl?: string;
  clubName?: string;
  /**
   * The row reads only the matches and the rating; goals, assists and the average mark have no
   * place in it.
   */
  stats?: PlayerShieldStats;
  accent?: string;
  accentSoft?: string;
  /** In place of the number of matches. */
  metaLabel?: string;
}

/**
 * A label that isn't blank wins. The default of −1 marks an unknown count, which gives no line,
 * whereas a known 0 gives "0 matchs" and 1 gives "1 match".
 */
function metaOf(metaLabel = '', matches = -1): string | undefined {
  if (metaLabel.trim()) return metaLabel.trim();
  return matches >= 0 ? `${matches} ${matches === 1 ? 'match' : 'matchs'}` : undefined;
}

/** A player in one row: the photo with the position, the club and the mark. */
export function PlayerShieldCardCompact(props: CompactShieldProps) {
  const { displayName, position, photoUrl, clubName = '', stats, metaLabel, onPress, style } = props;
  const theme = usePlayerThemeColors();
  // Each colour falls back by itself: a caller who gives only the accent keeps the theme's soft
  // one for the tab.
  const { accent = theme.accent, accentSoft = theme.accentSoft } = props;
  const meta = metaOf(metaLabel, stats?.matches);
  // Destructuring takes a whole code point, so a character made of two UTF-16 units isn't cut in
  // half; a blank name leaves an empty initial.
  const [initial = ''] = displayName.trim();
  // The badge lies beside the frame, not in it, because the frame clips its content and the badge
  // sticks out by 6 above and 10 to the right.
  return (
    <KitPressable onPress={onPress} style={style}>
      <KorvelGradient colors={PLAYER_DARK.shieldGradient} style={styles.face}>
        <View style={[styles.tab, { backgroundColor: accentSoft }]} />
        <View>
          <View style={styles.frame}>
            <PictureOr
              uri={photoUrl}
              style={styles.photo}
              fallback={
                <KorvelText variant="title" aria-hidden>
                  {initial.toUpperCase()}
                </KorvelText>
              }
            />
          </View>
          <View style={[styles.badge, { backgroundColor: accent }]}>
            <KorvelText variant="caption" style={[styles.code, { color: readableInk(accent) }]}>
              {positionShort(position) ?? '—'}
            </KorvelText>
          </View>
        </View>
        <View style={styles.texts}>
          <KorvelText variant="section" numberOfLines={2} style={styles.name}>
            {displayName}
          </KorvelText>
          <KorvelText variant="caption" numberOfLines={1} style={styles.club}>
            {clubName.trim() || 'Sans club'}
          </KorvelText>
          {meta && (
            <KorvelText variant="caption" style={styles.meta}>
              {meta}
            </KorvelText>
          )}
        </View>
        <CompactRating rating={stats?.rating} />
      </KorvelGradient>
    </KitPressable>
  );
}

/**
 * The texts take the width that the photo and the rating leave, so a long name wraps within its
 * column and doesn't push the rating out of the row.
 */
const styles = StyleSheet.create({
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
    overflow: 'hidden',
    borderColor: PLAYER_DARK.border,
    borderWidth: 1,
    borderRadius: PLAYER_DARK_RADIUS.card,
  },
  tab: {
    position: 'absolute',
    top: 0,
    left: 20,
    width: 28,
    height: 6,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
  },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 52,
    height: 60,
    overflow: 'hidden',
    backgroundColor: PLAYER_DARK.surfaceRaised,
    borderRadius: 10,
  },
  photo: { width: '100%', height: '100%' },
  badge: { position: 'absolute', top: -6, right: -10, paddingHorizontal: 6, borderRadius: PLAYER_DARK_RADIUS.pill },
  code: { fontSize: 10, lineHeight: 16, fontWeight: '900' },
  texts: { flex: 1 },
  name: { color: PLAYER_DARK.text },
  club: { color: PLAYER_DARK.textMuted },
  meta: { color: PLAYER_DARK.textDim },
});
