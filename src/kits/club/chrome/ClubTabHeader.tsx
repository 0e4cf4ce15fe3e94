import { StyleSheet, View } from 'react-native';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import type { TabHeaderProps } from '@/design/page/shellHeader';
import { ClubText } from '../components/ClubText';
import { clubSpace } from '../look/clubDesignSystem';

/** The header of a shared screen in a wide window. The title bar names the pane, so only the screens behind it have a title. */
export function ClubTabHeader({ title, subtitle, left, right, footer }: TabHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        {left}
        <View style={styles.texts}>
          {left ? (
            <ClubText variant="h3" accessibilityRole="header">
              {title}
            </ClubText>
          ) : null}
          {subtitle ? (
            <ClubText variant="caption" muted>
              {subtitle}
            </ClubText>
          ) : null}
        </View>
        {right}
      </View>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...PAGE_COLUMN, gap: clubSpace.md, paddingVertical: clubSpace.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  texts: { flex: 1, minWidth: 0 },
});
