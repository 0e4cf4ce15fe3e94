/*
 * Lays out the entry page of the staff mercato: an optional space banner, the hero text, the
 * configured quick tiles, then shortcuts to staff and favorites. Counts come from the home's stats
 * and may be absent at first, so the tiles must read well without them. Navigation is left to the
 * callbacks in the props.
 */
import { StyleSheet } from 'react-native';
import type { RecruitmentStats } from '@/core/records/recruitment';
import { type ActionTile, KorvelActionTiles } from '@/design/KorvelActionTiles';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { AppSpaceBanner } from '@/features/spaces/AppSpaceBanner';
import { formatCount } from '@/i18n/format';
import type { MercatoQuickTile } from '../mercatoExperience';
import type { MercatoStaffHomeProps } from './staffHomeProps';

/** What to find in the mercato, and how much there is of it. */
export function ExplorePage(props: MercatoStaffHomeProps) {
  const { config, stats, loading, showSpaceBanner, onQuickTile, onFavorites, onStaff } = props;
  // Built anew on each render, so the unshift below cannot pile up entries. Without stats the
  // subtitle stays undefined; 12 coaches and 3 agents give a count of 15.
  const shortcuts: ActionTile[] = [
    {
      id: 'staff',
      icon: 'people',
      label: config.staffRowLabel,
      subtitle: stats && formatCount(stats.coaches + stats.agents, 'profil'),
    },
  ];
  // Placed ahead of staff. The press handler sends any id but 'staff' to the favorites, so a
  // further shortcut needs its own branch there.
  if (config.showFavoritesRow) shortcuts.unshift({ id: 'favorites', icon: 'bookmark', label: 'Mes favoris' });
  return (
    <PageScroll nestedScrollEnabled contentContainerStyle={styles.page}>
      {showSpaceBanner && (
        <AppSpaceBanner
          showHubLinks
          onOpenMenHub={props.onOpenMenHub}
          onOpenWomenHub={props.onOpenWomenHub}
          onOpenUnderU13Hub={props.onOpenUnderU13Hub}
        />
      )}
      <KorvelSurface variant="accent" style={styles.hero}>
        <KorvelText variant="eyebrow" accent>
          {config.heroTitle}
        </KorvelText>
        <KorvelText muted>{config.heroSubtitle}</KorvelText>
      </KorvelSurface>
      <KorvelActionTiles
        inset={false}
        items={config.quickTiles.map(tile => actionTileOf(tile, stats, loading))}
        onPress={id => {
          // The pressed id is looked up again to get the tile's typed id; an id without a tile
          // does nothing.
          const tile = config.quickTiles.find(each => each.id === id);
          if (tile) onQuickTile(tile.id);
        }}
      />
      <KorvelActionTiles inset={false} items={shortcuts} onPress={id => (id === 'staff' ? onStaff() : onFavorites())} />
    </PageScroll>
  );
}

/** Players and clubs are counted; the other tiles say what they hold. */
function actionTileOf(
  { id, icon, title, hint }: MercatoQuickTile,
  stats: RecruitmentStats | undefined,
  loading: boolean,
) {
  const tile: ActionTile = { id, icon, label: title, subtitle: hint };
  if (id !== 'players' && id !== 'clubs') return tile;
  const count = stats && (id === 'players' ? formatCount(stats.players, 'profil') : formatCount(stats.clubs, 'club'));
  // The hint stands in while there is no count. Loading shows only as long as stats are absent, so
  // a refresh keeps the known numbers visible.
  return { ...tile, subtitle: count ?? hint, loading: loading && !stats };
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg },
  hero: { gap: spacing.xs, padding: spacing.lg },
});
