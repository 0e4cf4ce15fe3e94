/*
 * Wraps a modal sheet in the dark colours of the reels stage and gives it a header with a title,
 * an optional subtitle and a close button. The modal lies outside the colour context and so gets
 * its colours as props, while the header and the children lie inside it and can read them from
 * there. The sheet never hides itself: the modal and the close button both call onClose, and the
 * parent answers by changing visible.
 */
import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { colors } from '@/design/tokens';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { ModalSheet, type ModalSheetProps } from '@/design/windows/ModalSheet';
import { SheetClose } from '@/design/windows/SheetClose';
import { useTranslation } from '@/i18n/LocaleProvider';
import { reelsTheme } from '../reelsTheme';

const { color, space, radius } = reelsTheme;

/** The stage is black whatever the theme of the screens around it. */
const STAGE_COLORS = {
  ...colors,
  accent: color.amber,
  brand: color.amber,
  text: color.text,
  textSecondary: color.text,
  textMuted: color.textDim,
  surface: color.surfaceRaised,
  border: color.hairline,
  borderMedium: color.hairlineStrong,
  borderStrong: color.hairlineStrong,
};

/** Little more than the stage that wide windows frame. */
const WIDEST = 560;

/**
 * The three picked members go to the modal unchanged.
 */
interface Props extends Pick<ModalSheetProps, 'visible' | 'onClose' | 'onClosed'> {
  /**
   * Also serves as the accessibility label of the whole sheet.
   */
  title: string;
  /**
   * An empty string counts as none, so no blank line is left under the title.
   */
  subtitle?: string;
  /** As high as its content up to `maxHeight`, or always `height`. */
  height?: DimensionValue;
  /**
   * Either size is added to the style only when given. With neither, the sheet sets no height of
   * its own.
   */
  maxHeight?: DimensionValue;
  children: ReactNode;
}

/** The frame of the sheets that open over a reel. */
export function ReelSheet({ visible, onClose, onClosed, title, subtitle, height, maxHeight, children }: Props) {
  const { t } = useTranslation();
  return (
    <ModalSheet
      visible={visible}
      onClose={onClose}
      onClosed={onClosed}
      variant="sheet"
      backgroundColor={color.surface}
      borderColor={color.hairline}
      handleColor={color.hairlineStrong}
      backdropColor={color.backdrop}
      accessibilityLabel={title}
      accessibilityCloseLabel={t('common.close')}
      contentStyle={[styles.panel, height !== undefined && { height }, maxHeight !== undefined && { maxHeight }]}
    >
      <ShellColorsContext value={STAGE_COLORS}>
        <View style={styles.header}>
          <View style={styles.titles}>
            <KorvelText variant="title" accessibilityRole="header">
              {title}
            </KorvelText>
            {subtitle ? (
              <KorvelText variant="caption" muted numberOfLines={1}>
                {subtitle}
              </KorvelText>
            ) : null}
          </View>
          <SheetClose label={t('common.close')} ink={color.textDim} onClose={onClose} style={styles.close} />
        </View>
        {children}
      </ShellColorsContext>
    </ModalSheet>
  );
}

/**
 * The panel fills narrow windows and stops at WIDEST in the centre of wider ones: 390 wide on a
 * window of 390, 560 on one of 900. The negative margin on the close button moves it outwards by
 * space.sm, so that its icon sits nearer the edge of the column.
 */
const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: WIDEST,
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
  },
  header: { ...PAGE_COLUMN, flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingBottom: space.xs },
  titles: { flex: 1, minWidth: 0 },
  close: { marginRight: -space.sm },
});
