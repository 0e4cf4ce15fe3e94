import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText, type KorvelTextProps } from '../KorvelText';
import { spacing } from '../tokens';

export interface HeaderTexts {
  title: string;
  caption?: string;
  subtitle?: string;
}

/** What a header changes of each of its three texts. */
export type HeaderLook = Record<keyof HeaderTexts, KorvelTextProps>;

interface Props extends HeaderTexts {
  look: HeaderLook;
  left?: ReactNode;
  right?: ReactNode;
  /** The vertical alignment of the two slots when the texts are taller. */
  align?: 'center' | 'flex-start';
}

/** What all headers share: a column of texts that shrinks, between two slots that don't. */
export function HeaderRow({ title, caption, subtitle, look, left, right, align = 'center' }: Props) {
  return (
    <View style={[styles.row, { alignItems: align }]}>
      {left ? <View style={styles.slot}>{left}</View> : null}
      <View style={styles.copy}>
        {caption ? (
          <KorvelText variant="caption" muted {...look.caption} style={[styles.caption, look.caption.style]}>
            {caption}
          </KorvelText>
        ) : null}
        <KorvelText variant="title" accessibilityRole="header" {...look.title}>
          {title}
        </KorvelText>
        {subtitle ? (
          <KorvelText muted {...look.subtitle} style={[styles.subtitle, look.subtitle.style]}>
            {subtitle}
          </KorvelText>
        ) : null}
      </View>
      {right ? <View style={styles.slot}>{right}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  slot: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  copy: { flex: 1, minWidth: 0 },
  caption: { marginBottom: 2, textTransform: 'uppercase' },
  subtitle: { marginTop: spacing.xs },
});
