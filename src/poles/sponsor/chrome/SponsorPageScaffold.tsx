/*
 * Frames a page of the sponsor shell in one of three ways: a centred spinner, a scroll view with
 * reload, or a plain root view around the children. The reload and its progress flag come from
 * `useSponsorData`, so the scaffold has to be rendered under `SponsorDataProvider`.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { spacing } from '@/design/tokens';
import { useSponsorData } from '../data/SponsorDataProvider';
import { SPONSOR_NAV_INSET } from '../shell/sponsorRoutes';
import { useSponsorStyles } from './sponsorLook';

interface Props {
  /** Shows a spinner in place of the page. */
  loading?: boolean;
  /**
   * When false, the children get neither the reload nor the padding, and must bring their own
   * scrolling and bottom inset.
   */
  scrollable?: boolean;
  children?: ReactNode;
}

/** The frame of a page that shows the shell's shared data, with its reload. */
export function SponsorPageScaffold({ loading = false, scrollable = true, children }: Props) {
  const { styles, colors } = useSponsorStyles();
  const { refreshing, refresh } = useSponsorData();
  // Both hooks run above this return, so their order is the same whether or not the page is
  // loading. The children aren't mounted during loading, so any state they hold is lost if
  // `loading` turns true again.
  if (loading)
    return (
      <View style={[styles.root, styles.loaderBox]}>
        <ActivityIndicator size="large" color={accentInk(colors.brand, colors)} />
      </View>
    );
  return (
    <View style={styles.root}>
      {scrollable ? (
        <RefreshableScroll
          refreshing={refreshing}
          onRefresh={refresh}
          tint={colors.brand}
          button="corner"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={own.content}
        >
          {children}
        </RefreshableScroll>
      ) : (
        children
      )}
    </View>
  );
}

/**
 * The bottom padding adds the navigation inset to the normal gap, so that the last item can be
 * scrolled clear of the shell's navigation.
 */
const own = StyleSheet.create({
  content: { paddingTop: spacing.lg, paddingBottom: SPONSOR_NAV_INSET + spacing.xl },
});
