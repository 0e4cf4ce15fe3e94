/*
 * Draws a wrapping grid of square photo cells, each with a button that hands its URL to
 * `onRemove`, followed by a dashed cell that calls `onAdd`. It holds no state of its own: the
 * list, the upload flag and both changes belong to the caller, so a photo appears or goes only
 * once new `urls` are passed in.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * Sets both the counter in the header and the point where the add cell goes away: 5 photos show
 * 5/6 with the cell, 6 show 6/6 without it. It doesn't shorten a list that is passed in.
 */
const MOST = 6;

interface Props {
  /**
   * Each URL is also the React key of its cell and the value given to `onRemove`, so the list must
   * hold no duplicates.
   */
  urls: readonly string[];
  /**
   * Locks the add cell and puts a spinner in it, while the remove buttons keep working.
   */
  uploading: boolean;
  productLine: ProductLine;
  onAdd: () => void;
  onRemove: (url: string) => void;
}

/** The photos of a player's showcase, with a cell that adds one. */
export function ProfileGalleryEditor({ urls, uploading, productLine, onAdd, onRemove }: Props) {
  const accent = useAccent();
  const { border } = useThemeColors();
  // Needed only by the hint for an empty gallery; every product line but 'woman' gets the
  // masculine form.
  const others = productLine === 'woman' ? 'autres joueuses' : 'autres joueurs';
  return (
    <View style={styles.editor}>
      <View style={styles.header}>
        <KorvelText variant="caption">Galerie photos</KorvelText>
        <KorvelText variant="caption" accent>
          {`${urls.length}/${MOST}`}
        </KorvelText>
      </View>
      <View style={styles.grid}>
        {urls.map((uri, index) => (
          <View key={uri} style={[styles.cell, { borderColor: border }]}>
            <Image aria-label={`Photo ${index + 1}`} source={{ uri }} style={styles.photo} />
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={`Retirer la photo ${index + 1}`}
              onPress={() => onRemove(uri)}
              style={styles.remove}
            >
              <View style={styles.removeDisc}>
                <Icon name="close" size={14} color="#FFFFFF" />
              </View>
            </PressableSpring>
          </View>
        ))}
        {urls.length < MOST && (
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel="Ajouter une photo"
            aria-busy={uploading}
            disabled={uploading}
            onPress={onAdd}
            style={[styles.cell, styles.add, { borderColor: accent }]}
          >
            {uploading ? (
              <ActivityIndicator aria-hidden color={accent} />
            ) : (
              <>
                <Icon name="add" size={22} color={accentInk(accent)} />
                <KorvelText variant="caption">Ajouter</KorvelText>
              </>
            )}
          </PressableSpring>
        )}
      </View>
      {urls.length === 0 && (
        <KorvelText variant="caption">{`Ajoutez des photos d’action pour vous démarquer des ${others}.`}</KorvelText>
      )}
    </View>
  );
}

/**
 * Three cells of 31% take 93% of a row, which leaves 7% for the two gaps between them. The remove
 * button is a `TOUCH_TARGET` square in the corner, so a finger has more room than the 24-point
 * disc drawn in it.
 */
const styles = StyleSheet.create({
  editor: { gap: spacing.sm },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  cell: { width: '31%', aspectRatio: 1, overflow: 'hidden', borderWidth: 1, borderRadius: radius.md },
  photo: { width: '100%', height: '100%' },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'flex-end',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    padding: 4,
  },
  removeDisc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    backgroundColor: 'rgba(0,0,0,0.72)',
    borderRadius: 12,
  },
  add: { alignItems: 'center', justifyContent: 'center', borderStyle: 'dashed' },
});
