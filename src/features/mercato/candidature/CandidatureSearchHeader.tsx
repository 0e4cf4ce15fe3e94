import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChipStrip } from '@/design/Chip';
import { Icon } from '@/design/Icon';
import { KorvelActionTiles } from '@/design/KorvelActionTiles';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ProgressBar } from '@/design/ProgressBar';
import { SearchBar } from '@/design/SearchBar';
import { SwitchRow } from '@/design/SwitchRow';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { buildMercatoSearchSuggestions, type MercatoSearchSuggestion } from '../posts/searchSuggestions';
import { CandidatureFilters } from './CandidatureFilters';
import type { CandidaturePageProps } from './candidatureProps';

const READY_PERCENT = 80;

export function CandidatureSearchHeader(props: CandidaturePageProps) {
  const { config, search, onSearchChange, onSearchPlayers, onQuickTile } = props;
  const { t } = useTranslation();
  const ink = useAccentInk();
  const query = search.trim();
  const stages = config.quickTiles.find(({ id }) => id === 'stages');
  return (
    <>
      <View style={styles.search}>
        <SearchBar embedded placeholder={config.searchPlaceholder} value={search} onChangeText={onSearchChange} />
      </View>
      <Suggestions {...props} />
      {query !== '' && (
        <PressableSpring accessibilityRole="button" onPress={() => onSearchPlayers(query)} style={styles.link}>
          <Icon name="search" size={16} color={ink} />
          <KorvelText accent style={styles.fill}>{`Chercher aussi « ${query} » parmi les joueurs`}</KorvelText>
        </PressableSpring>
      )}
      <KorvelActionTiles
        compact
        inset={false}
        items={[
          {
            id: 'players',
            icon: 'people',
            label: t('mercato.playersDirectory.title'),
            subtitle: t('mercato.playersDirectory.subtitle'),
          },
          ...(stages ? [{ id: stages.id, icon: stages.icon, label: stages.title, subtitle: stages.hint }] : []),
        ]}
        onPress={id => (id === 'stages' ? onQuickTile('stages') : onSearchPlayers(query || undefined))}
      />
      <CandidatureFilters {...props} />
      <AlertRow {...props} />
      <CompletionHint {...props} />
    </>
  );
}

/** Clubs, cities and positions of the posts, and the parts of the mercato, that the search may mean. */
function Suggestions({ posts, search, config, onSearchChange, onQuickTile }: CandidaturePageProps) {
  const { surfaceMuted } = useThemeColors();
  const playersLabel = config.quickTiles.find(({ id }) => id === 'players')?.title ?? 'Joueurs';
  const suggestions = useMemo(
    () => buildMercatoSearchSuggestions(posts, search, playersLabel),
    [posts, search, playersLabel],
  );
  const follow = (suggestion: MercatoSearchSuggestion) =>
    suggestion.kind === 'explorer' ? onQuickTile(suggestion.tileId) : onSearchChange(suggestion.query);
  const shown = suggestions.filter(({ label }) => label !== search);
  if (shown.length === 0) return null;
  return (
    <ChipStrip>
      {shown.map(suggestion => (
        <PressableSpring
          key={`${suggestion.kind} ${suggestion.label}`}
          accessibilityRole="button"
          onPress={() => follow(suggestion)}
          style={[styles.suggestion, { backgroundColor: surfaceMuted }]}
        >
          <KorvelText variant="caption" accent>
            {suggestion.label}
          </KorvelText>
        </PressableSpring>
      ))}
    </ChipStrip>
  );
}

function AlertRow({ hub }: CandidaturePageProps) {
  const { t } = useTranslation();
  const isOn = hub.alert?.enabled ?? false;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <SwitchRow
        label={isOn ? t('mercato.alert.active') : t('mercato.alert.create')}
        hint={isOn ? t('mercato.alert.matches', { n: hub.alertMatches.length }) : t('mercato.alert.hint')}
        value={isOn}
        onChange={() => void hub.toggleAlert()}
      />
    </KorvelSurface>
  );
}

function CompletionHint({ hub: { profileCompletion } }: CandidaturePageProps) {
  const ink = useAccentInk();
  const { percent, missingLabels } = profileCompletion;
  if (percent >= READY_PERCENT) return null;
  const title = `Profil à ${percent}%`;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="section">{title}</KorvelText>
      <KorvelText variant="caption">{missingLabels.slice(0, 2).join(' · ')}</KorvelText>
      <ProgressBar share={percent / 100} label={title} colour={ink} />
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row' },
  fill: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: TOUCH_TARGET },
  suggestion: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
  },
  card: { gap: spacing.xs, padding: spacing.md },
});
