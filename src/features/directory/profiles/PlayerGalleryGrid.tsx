/*
 * Lays out photo URLs as square cells in a wrapping grid, cut to a first few until the caller says
 * it is expanded. The caller owns that state and can use the exported limit to tell whether there
 * is more to show.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PictureOr } from '@/design/PictureOr';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * Two full rows of three.
 */
export const GALLERY_START = 6;

/** Photos, three to a row. */
export function PlayerGalleryGrid({ urls, expanded }: { urls: readonly string[]; expanded: boolean }) {
  const { surfaceMuted, textMuted } = useThemeColors();
  if (urls.length === 0) return <KorvelText muted>Aucune photo dans la galerie</KorvelText>;
  // An undefined end makes the slice run to the last photo. With 10 URLs the collapsed grid shows
  // 6 and the expanded one all 10. The URLs serve as keys and so need to be distinct. Labels count
  // from 1, so the first is "Photo 1".
  return (
    <View style={styles.grid}>
      {urls.slice(0, expanded ? undefined : GALLERY_START).map((url, place) => (
        <View
          key={url}
          accessible
          accessibilityRole="image"
          accessibilityLabel={`Photo ${place + 1}`}
          style={styles.cell}
        >
          <View style={[styles.square, { backgroundColor: surfaceMuted }]}>
            <PictureOr uri={url} style={styles.photo} fallback={<Icon name="image" color={textMuted} />} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The negative margin takes back the padding of the outer cells, so the photos line up with the
 * content around the grid.
 */
const styles = StyleSheet.create({
  // The gap is inside the cells, so that three always fill a row.
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.xs },
  cell: { width: '33.33%', maxWidth: 240, padding: spacing.xs },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    aspectRatio: 1,
    overflow: 'hidden',
    borderRadius: radius.md,
  },
  photo: { width: '100%', height: '100%' },
});
