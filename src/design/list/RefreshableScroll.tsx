import { ActivityIndicator, Platform, RefreshControl, StyleSheet, View } from 'react-native';
import { markStale } from '@/core/backend/staleReads';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableScale } from '@/motion/PressableScale';
import { Icon } from '../Icon';
import { PageScroll, type PageScrollProps } from '../page/PageScroll';
import { useIsLowWindow } from '../page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '../tokens';
import { useThemeColors } from '../useThemedScreen';

export interface PullToRefresh {
  refreshing: boolean;
  onRefresh: () => void;
}

/** A list that the device follows is a moment behind, and somebody who asks may have been told to look. */
function askServer(onRefresh: () => void): void {
  markStale();
  onRefresh();
}

/** Browsers can't pull to refresh, so they get this button. Renders nothing on phones. */
export function RefreshButton({ refreshing, onRefresh, inCorner }: PullToRefresh & { inCorner?: boolean }) {
  const { t } = useTranslation();
  const { textMuted } = useThemeColors();
  if (Platform.OS !== 'web') return null;
  return (
    <View style={inCorner ? styles.corner : styles.line}>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={t('common.refresh')}
        aria-busy={refreshing}
        onPress={() => refreshing || askServer(onRefresh)}
        style={styles.button}
      >
        {refreshing ? (
          <ActivityIndicator aria-hidden color={textMuted} />
        ) : (
          <Icon name="refresh" size={20} color={textMuted} />
        )}
      </PressableScale>
    </View>
  );
}

export interface RefreshableScrollProps extends PageScrollProps, Partial<PullToRefresh> {
  /** The colour of the phones' spinner; the theme's accent by default. */
  tint?: string;
  /** Where the browser's button goes: after the content by default, or over its top right corner if that is free. */
  button?: 'below' | 'corner' | 'none';
}

/** A `PageScroll` that reloads when it is pulled down, if it has `onRefresh`. For rows, use `List`. */
export function RefreshableScroll(props: RefreshableScrollProps) {
  const { accent } = useThemeColors();
  const { refreshing = false, onRefresh, tint = accent, button = 'below', children, ...scroll } = props;
  const pull = onRefresh && { refreshing, onRefresh: () => onRefresh() };
  // A low window drops the intro whose corner was free, so the button goes after the content.
  const place = useIsLowWindow() && button === 'corner' ? 'below' : button;
  return (
    <PageScroll
      nestedScrollEnabled
      {...scroll}
      refreshControl={
        pull && Platform.OS !== 'web' ? (
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => askServer(pull.onRefresh)}
            tintColor={tint}
            colors={[tint]}
          />
        ) : undefined
      }
    >
      {pull && place === 'corner' && <RefreshButton {...pull} inCorner />}
      {children}
      {pull && place === 'below' && <RefreshButton {...pull} />}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, right: spacing.xs, zIndex: 1 },
  line: { alignSelf: 'center' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
});
