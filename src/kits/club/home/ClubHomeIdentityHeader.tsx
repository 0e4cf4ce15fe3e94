/*
 * Draws the top of the club's home: crest, greeting, name, an optional extra line and a status
 * pill. The window's width picks one of two layouts, a centred column or a single row, and the
 * same pieces are placed differently in each. The create button belongs to the column alone.
 */
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { TOUCH_TARGET } from '@/design/tokens';
import { ClubCreateButton } from '../components/ClubCreateButton';
import { ClubCrest } from '../components/ClubCrest';
import { ClubStatusPill, type ClubStatusTone } from '../components/ClubStatusPill';
import { ClubText } from '../components/ClubText';
import { clubChrome, clubSpace } from '../look/clubDesignSystem';

interface Props {
  greeting: string;
  clubName: string;
  statusLabel: string;
  statusTone: ClubStatusTone;
  /**
   * Blank text counts as none: the line is left out rather than leaving an empty gap.
   */
  metaLine?: string;
  onPressCrest?: () => void;
  crestUploading?: boolean;
}

/** In a wide window it is one line, so that the day's cards stay above the fold. */
export function ClubHomeIdentityHeader(props: Props) {
  // The hook draws the header again when the window is resized, so the layout follows a turned
  // device or a dragged browser edge.
  const isWide = useWindowDimensions().width >= clubChrome.wideBreakpoint;
  // A low window outranks a wide one for the crest: 64 when low, else 72 when wide, else 84.
  const isLow = useIsLowWindow();
  // Built once and placed in one of two spots: above the crest in a column, under the texts in a
  // row.
  const status = <ClubStatusPill label={props.statusLabel} tone={props.statusTone} />;
  // In a wide window this is false, which React Native skips as a style, so the texts keep their
  // default alignment.
  const text = !isWide && styles.centred;
  return (
    <View style={[styles.box, isWide && styles.line]}>
      {!isWide && <View style={styles.corner}>{status}</View>}
      <ClubCrest
        clubName={props.clubName}
        size={isLow ? 64 : isWide ? 72 : 84}
        shape="disc"
        onPress={props.onPressCrest}
        uploading={props.crestUploading}
      />
      <View style={isWide ? styles.beside : styles.below}>
        <ClubText variant="label" muted style={text}>
          {props.greeting}
        </ClubText>
        <ClubText variant="h1" accessibilityRole="header" numberOfLines={2} style={text}>
          {props.clubName}
        </ClubText>
        {props.metaLine?.trim() ? (
          <ClubText muted numberOfLines={2} style={text}>
            {props.metaLine}
          </ClubText>
        ) : null}
        {isWide && status}
      </View>
      {!isWide && (
        <View style={styles.create}>
          <ClubCreateButton />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: clubSpace.md, paddingBottom: clubSpace.sm },
  line: { flexDirection: 'row', gap: clubSpace.lg },
  corner: { alignSelf: 'flex-start' },
  // In line with a browser's refresh button, which has the corner itself.
  create: { position: 'absolute', top: -clubSpace.md, right: Platform.OS === 'web' ? TOUCH_TARGET : 0 },
  below: { alignItems: 'center', gap: clubSpace.xs },
  beside: { flex: 1, gap: clubSpace.xs },
  centred: { textAlign: 'center' },
});
