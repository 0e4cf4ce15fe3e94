/*
 * Draws a title with its way out, in two layouts. Standing alone, it clears the top inset and has
 * a wide, labelled button above the title; with `beside`, it has a fixed top padding and a round
 * button at the end of the title's row. Both buttons hand onClose to `leave` and don't call it
 * themselves, so it is up to that function when onClose runs.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLeave } from '@/core/typedArea';
import { Icon } from '@/design/Icon';
import { AdminText } from './AdminText';
import { ADMIN_TOKENS, adminLayout, adminRadius, adminSpace } from './adminTokens';

interface Props {
  title: string;
  subtitle?: string;
  onClose: () => void;
  /**
   * Visible on the wide button; on the round one it is there for screen readers only.
   */
  closeLabel?: string;
  right?: ReactNode;
  /** Beside its list, a record needs neither the inset nor a wide button. */
  beside?: boolean;
}

export function AdminSheetHeader({ title, subtitle, onClose, closeLabel = 'Fermer', right, beside }: Props) {
  // Used when the header stands alone, with at least 12 assumed: an inset of 0 gives a padding of
  // 20, and one of 47 gives 55.
  const { top } = useSafeAreaInsets();
  const leave = useLeave();
  return (
    <View style={[styles.header, { paddingTop: beside ? adminSpace.lg : Math.max(top, 12) + 8 }]}>
      {!beside && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={closeLabel}
          hitSlop={8}
          onPress={() => leave(onClose)}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}
        >
          <Icon name="close" size={20} color={ADMIN_TOKENS.champagneBright} />
          <AdminText variant="h3" champagne style={styles.closeLabel}>
            {closeLabel}
          </AdminText>
        </Pressable>
      )}
      <View style={styles.row}>
        <View style={styles.titles}>
          <AdminText variant="h1" numberOfLines={2} accessibilityRole="header" style={styles.title}>
            {title}
          </AdminText>
          {subtitle ? (
            <AdminText variant="caption" muted numberOfLines={2}>
              {subtitle}
            </AdminText>
          ) : null}
        </View>
        {right}
        {beside && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={closeLabel}
            onPress={() => leave(onClose)}
            style={({ pressed }) => [styles.corner, pressed && styles.pressed]}
          >
            <Icon name="close" size={20} color={ADMIN_TOKENS.champagneBright} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * The row is aligned to its start, so `right` and the round button stay at the top when the title
 * takes two lines. The titles' minWidth of 0 lets them shrink beside those two. The round button
 * has no hitSlop, so its own size must be the full hit target.
 */
const styles = StyleSheet.create({
  header: {
    gap: adminSpace.md,
    paddingHorizontal: adminLayout.headerPadX,
    paddingBottom: adminSpace.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: ADMIN_TOKENS.hairline,
  },
  close: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: adminSpace.sm,
    minHeight: 52,
    borderWidth: 1,
    borderColor: ADMIN_TOKENS.borderStrong,
    borderRadius: adminRadius.pill,
    backgroundColor: ADMIN_TOKENS.accentSoft,
  },
  closeLabel: { fontWeight: '800' },
  pressed: { opacity: 0.88 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: adminSpace.md },
  titles: { flex: 1, gap: adminSpace.xs, minWidth: 0 },
  title: { fontWeight: '700' },
  corner: {
    alignItems: 'center',
    justifyContent: 'center',
    width: adminLayout.hitTarget,
    height: adminLayout.hitTarget,
    borderRadius: adminRadius.pill,
    backgroundColor: ADMIN_TOKENS.accentSoft,
  },
});
