/*
 * Fills the shared media grid with numbered placeholders for videos, passing the caller's list and
 * callbacks straight through.
 */
import { StyleSheet, View } from 'react-native';
import { MAX_HIGHLIGHT_VIDEOS } from '@/core/accounts/profileMedia';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { type MediaEditorProps, MediaGrid } from './MediaGrid';

/** The highlight videos of a profile, with their controls. It doesn't play them. */
export function ProfileVideoEditor(props: MediaEditorProps) {
  const accent = useAccent();
  // The icon takes the adjusted accent, while the disc behind it takes the plain accent at 0.16.
  const ink = accentInk(accent, useThemeColors());
  // The address goes unused: a cell shows its place counted from 1, so removing the first video
  // renumbers the rest. The 3 in the hint is written out and doesn't follow a change to the limit.
  return (
    <MediaGrid
      {...props}
      title="Vidéos highlight"
      noun="la vidéo"
      max={MAX_HIGHLIGHT_VIDEOS}
      hint="Ajoutez jusqu’à 3 courtes vidéos (60 s max) pour mettre en avant vos actions sur le terrain."
      renderCell={(_url, place) => (
        <View style={styles.cell}>
          <View style={[styles.disc, { backgroundColor: withAlpha(accent, 0.16) }]}>
            <Icon name="time" size={20} color={ink} />
          </View>
          <KorvelText variant="caption">{`Vidéo ${place + 1}`}</KorvelText>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.xs },
  disc: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.pill },
});
