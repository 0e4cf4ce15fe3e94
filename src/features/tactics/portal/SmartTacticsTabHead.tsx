/*
 * Draws the translated title of the workspace, with an eyebrow above it and a subtitle below. In a
 * low window only the title remains, which leaves more height for what follows.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { useHeaderInset } from '@/design/statusBarInset';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';

/** The head of the workspace where it fills a tab. */
export function SmartTacticsTabHead() {
  const { t } = useTranslation();
  const isLow = useIsLowWindow();
  // The inset comes from a hook, so it is passed beside the static styles, which are created once
  // outside the component.
  const paddingTop = useHeaderInset();
  return (
    <View style={[PAGE_COLUMN, styles.head, { paddingTop }]}>
      {!isLow && <KorvelText variant="eyebrow">{t('smartTactics.eyebrow')}</KorvelText>}
      <KorvelText variant="title" accessibilityRole="header">
        {t('smartTactics.title')}
      </KorvelText>
      {!isLow && (
        <KorvelText variant="caption" muted>
          {t('smartTactics.subtitle')}
        </KorvelText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ head: { gap: 2, paddingBottom: spacing.sm } });
