/*
 * Reads the clips of one player in one club and shows how many there are, followed by the first
 * few. Value and error of the reading drive the whole view: a placeholder and spinner while it
 * runs, a banner with retry on failure, then either an empty text or the rows. The rows are plain
 * text without a press handler, in line with the sentence above them that clips are watched with
 * the coach.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { MatchVideoClip } from '@/core/records/clubMatchVideo';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { clubCamerasService } from '@/services/clubMedia/clubCamerasService';
import { clipTimes } from './clipTimes';

/**
 * Caps the rows but not the count in the heading: with 12 clips the heading counts 12 and 8 rows
 * follow. The first ones in the service's order are taken; nothing is sorted here.
 */
const SHOWN = 8;

/**
 * The dividing line belongs to the top of a row and the first row goes without, so lines fall
 * between rows and not under the text above them.
 */
const ClipRow = ({ clip, isFirst }: { clip: MatchVideoClip; isFirst: boolean }) => (
  <View style={[styles.row, !isFirst && styles.ruled]}>
    <View style={styles.texts}>
      <KorvelText style={styles.label}>{clip.label}</KorvelText>
      <KorvelText variant="caption" style={styles.muted}>
        {clipTimes(clip)}
      </KorvelText>
    </View>
  </View>
);

interface Props {
  clubId: string;
  playerUid: string;
  /**
   * Used for the border, the icon, the small heading and the spinner. The default applies when the
   * prop is left out.
   */
  accent?: string;
}

/** The sequences of match videos that concern a player. */
export function JoueurMesVideosPanel({ clubId, playerUid, accent = '#4C8BFF' }: Props) {
  // The method is handed over without its object, so it has to work without `this`. The two ids
  // follow in the order in which it takes them.
  const reading = useLatest(clubCamerasService.listClipsForPlayer, clubId, playerUid);
  // Undefined until there is a value, which is not the same as an empty list: undefined gives the
  // spinner, an empty list gives the text about having no clips yet.
  const clips = loadedValue(reading);
  const error = loadError(reading);
  // An error hides the count, so a failed reading can't pass for zero clips. The retry button
  // starts the same reading again through `reload`.
  return (
    <View style={[styles.panel, { borderColor: withAlpha(accent, 0.2) }]}>
      <View style={styles.header}>
        <Icon name="videocam" size={18} color={accentInk(accent)} />
        <KorvelText variant="caption" style={[styles.kicker, { color: accentInk(accent) }]}>
          Mes vidéos
        </KorvelText>
      </View>
      {!error && (
        <KorvelText variant="section" style={styles.title}>
          {clips ? formatCount(clips.length, 'séquence(s) sur toi') : '…'}
        </KorvelText>
      )}
      <KorvelText variant="caption" style={styles.muted}>
        Uniquement les séquences que ton coach ou ton club t’a partagées. Elles se regardent avec lui.
      </KorvelText>
      <ReadFailedBanner error={error} onRetry={reading.reload} />
      {!clips && !error && <ActivityIndicator aria-label="Chargement" color={accent} />}
      {clips?.length === 0 && (
        <KorvelText variant="caption" style={styles.muted}>
          Pas encore de clip personnel. Dès qu’une action te sera adressée, elle apparaîtra ici.
        </KorvelText>
      )}
      {clips?.slice(0, SHOWN).map((clip, index) => (
        <ClipRow key={clip.id} clip={clip} isFirst={index === 0} />
      ))}
    </View>
  );
}

/**
 * Hairline widths give the thinnest line the screen can draw, for the frame and between rows
 * alike. `texts` takes the full width of the row, so long labels wrap inside the panel.
 */
const styles = StyleSheet.create({
  panel: {
    gap: spacing.sm,
    padding: spacing.md,
    backgroundColor: 'rgba(255,255,255,0.02)',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  kicker: { fontSize: 10, lineHeight: 14, fontWeight: '800', letterSpacing: 2, textTransform: 'uppercase' },
  title: { color: JOUEUR_SITE.foreground },
  muted: { color: JOUEUR_SITE.muted },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: 'rgba(255,255,255,0.08)' },
  texts: { flex: 1 },
  label: { fontSize: 14, lineHeight: 19, fontWeight: '700', color: JOUEUR_SITE.foreground },
});
