/*
 * Gathers the staff tools this viewer can use into one list of tiles, below a notice of
 * applications awaiting an answer. What appears depends on the config's flags and quick tiles, and
 * on whether a publish callback was given. Presses go back to the shell's callbacks, which still
 * apply their own checks before opening a page.
 */
import { StyleSheet } from 'react-native';
import { type ActionTile, KorvelActionTiles } from '@/design/KorvelActionTiles';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MercatoStaffHomeProps } from './staffHomeProps';

interface Props extends MercatoStaffHomeProps {
  /** To the user's own posts. */
  pendingApplications: number;
}

/**
 * Carrying the action with the tile keeps the two together, so the press handler needs no branch
 * per tool.
 */
type Tool = ActionTile & { open: () => void };

export function ToolsPage(props: Props) {
  const { config, onQuickTile, onFavorites, onCreatePost, pendingApplications } = props;
  const { t } = useTranslation();
  const has = (id: string) => config.quickTiles.some(tile => tile.id === id);
  // Gives an array of one or none, so that spreading it below adds the tool or leaves no gap.
  const tool = (isShown: boolean, id: string, label: string, icon: Tool['icon'], open: () => void): Tool[] =>
    isShown ? [{ id, label, icon, open }] : [];
  // The order here is the order handed to the tiles. The create tool tests the callback itself,
  // because `tool` requires a function and onCreatePost may be undefined.
  const tools = [
    ...tool(config.showFavoritesRow, 'favorites', t('mercato.tools.favorites'), 'bookmark', onFavorites),
    ...tool(config.showDetectionsHeader, 'detections', t('mercato.tools.detections'), 'football', () =>
      onQuickTile('detections'),
    ),
    ...tool(has('stages'), 'stages', t('mercato.tools.stages'), 'calendar', () => onQuickTile('stages')),
    ...tool(has('talent_radar'), 'talent_radar', 'Radar talents', 'star-four-points', () =>
      onQuickTile('talent_radar'),
    ),
    ...tool(has('compare'), 'compare', 'Comparer', 'tune', () => onQuickTile('compare')),
    ...(onCreatePost ? tool(true, 'create', config.fabLabel, 'add', onCreatePost) : []),
  ];
  // No notice appears at 0, which is also the value before the count is known. A press runs the
  // first tool with that id, so ids must stay unique.
  return (
    <PageScroll nestedScrollEnabled contentContainerStyle={styles.page}>
      {pendingApplications > 0 && (
        <KorvelSurface variant="accent" style={styles.pending}>
          <KorvelText variant="section">
            {`${formatCount(pendingApplications, 'candidature')} en attente sur vos annonces`}
          </KorvelText>
        </KorvelSurface>
      )}
      <KorvelText variant="eyebrow" accent>
        {t('mercato.tools.title')}
      </KorvelText>
      <KorvelText muted>{t('mercato.tools.subtitle')}</KorvelText>
      <KorvelActionTiles inset={false} items={tools} onPress={id => tools.find(each => each.id === id)?.open()} />
    </PageScroll>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.md }, pending: { padding: spacing.lg } });
