import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { FieldScroll } from '@/design/page/PageScroll';
import { BelowStatusBar } from '@/design/statusBarInset';
import { spacing } from '@/design/tokens';
import { AuthEnter } from './AuthEnter';
import { AuthHero } from './AuthHero';
import { AUTH_XP, isCompactWindow } from './authLook';

interface Props {
  /** A row of controls above everything. */
  toolbar?: ReactNode;
  /** Whether the hero may show the tagline. */
  brandCopy?: boolean;
  /** Held at the bottom of the form's column. */
  footer?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  scroll?: boolean;
  children?: ReactNode;
}

/** The page of the sign-in family: the brand above the form, or beside it in a wide window. */
export function AuthExperienceShell({
  toolbar,
  brandCopy = true,
  footer,
  contentStyle,
  scroll = true,
  children,
}: Props) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const wide = isDesktopWideLayout(window.width);
  const compact = isCompactWindow(window);
  const paddingTop = Math.max(useContext(BelowStatusBar) ? 0 : insets.top, spacing.md);
  const end = { paddingBottom: Math.max(insets.bottom, spacing.lg) + spacing.lg };

  const brand = (
    <View style={{ paddingBottom: compact ? 8 : 14 }}>
      <AuthHero compact={!wide} showCopy={brandCopy && (wide || !compact)} />
    </View>
  );
  // The column keeps its place in the tree in both layouts, so rotating a tablet keeps what was
  // typed.
  const page = (
    <>
      {!wide && brand}
      <View style={[styles.column, { paddingHorizontal: compact ? 20 : 24 }, contentStyle]}>
        <View style={[styles.grown, wide && styles.middle]}>{children}</View>
        {footer ? <View style={styles.footer}>{footer}</View> : null}
      </View>
    </>
  );

  return (
    <View style={styles.root}>
      {toolbar ? (
        <View style={[styles.toolbar, { paddingTop, paddingHorizontal: compact ? 16 : 20 }]}>{toolbar}</View>
      ) : null}
      <View style={styles.panels}>
        {wide && (
          <AuthEnter fill style={styles.middle}>
            {brand}
          </AuthEnter>
        )}
        <View style={wide ? styles.formPanel : styles.fill}>
          {scroll ? (
            <FieldScroll
              bounces={false}
              overScrollMode="never"
              showsVerticalScrollIndicator={false}
              contentContainerStyle={[styles.grown, end]}
            >
              {page}
            </FieldScroll>
          ) : (
            <View style={[styles.fill, end]}>{page}</View>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: AUTH_XP.black },
  fill: { flex: 1 },
  grown: { flexGrow: 1 },
  middle: { justifyContent: 'center' },
  toolbar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingBottom: spacing.xs },
  panels: { flex: 1, flexDirection: 'row' },
  formPanel: {
    flex: AUTH_XP.formShare,
    minWidth: 360, // in the narrowest wide window, its share would be narrower than a phone
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: AUTH_XP.border,
  },
  column: { flexGrow: 1, alignSelf: 'center', width: '100%', maxWidth: 480 },
  footer: { paddingTop: 20 },
});
