import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

export const LONG_NAME = 'Association sportive et culturelle de Saint-Germain-au-Mont-d’Or, équipe réserve féminine';

/** For controls that are only there to be looked at. */
export const nothing = () => undefined;

interface Props {
  /** The component, with the properties that set this one apart. */
  name: string;
  /** Side by side, on as many lines as they need. */
  row?: boolean;
  /** For what fills a screen: a frame of this height. */
  height?: number;
  children: ReactNode;
}

export function Specimen({ name, row, height, children }: Props) {
  const { border } = useThemeColors();
  return (
    <View testID={name} style={styles.column}>
      <KorvelText variant="caption">{name}</KorvelText>
      <View style={height ? [styles.frame, { height, borderColor: border }] : [styles.column, row && styles.row]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: spacing.sm },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  frame: { overflow: 'hidden', borderWidth: 1, borderRadius: radius.sm },
});
