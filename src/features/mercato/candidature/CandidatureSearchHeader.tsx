/*
 * Lays out what stands above the posts: the search field, suggestions for it, a row of pills, the
 * filters or their summary, the alert switch and a hint about the profile. The search text belongs
 * to the parent and comes back through props, the filters and the alert belong to the hub, and
 * only the open state of the filter panel is kept here. The smaller parts take the same page props
 * and return nothing when they have nothing to show, so the header shrinks to what is useful.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChapterBadge } from '@/design/chapters/ChapterBadge';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ProgressBar } from '@/design/ProgressBar';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { SearchBar } from '@/design/SearchBar';
import { SwitchRow } from '@/design/SwitchRow';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { countActivePostFilters } from '@/services/recruitment/postFilters';
import { buildMercatoSearchSuggestions, type MercatoSearchSuggestion } from '../posts/searchSuggestions';
import { CandidatureFilters, summaryOfFilters } from './CandidatureFilters';
import type { CandidaturePageProps } from './candidatureProps';

/**
 * From this percentage on, the completion hint is hidden.
 */
const READY_PERCENT = 80;

/** Kept low, so that the first posts show below it. */
export function CandidatureSearchHeader(props: CandidaturePageProps) {
  const { hub, config, search, onSearchChange, onSearchPlayers, onQuickTile } = props;
  const { t } = useTranslation();
  const accent = useAccent();
  const isLow = useIsLowWindow();
  // The panel and the summary line exclude each other: open, the controls show their own values;
  // closed, the summary tells what still narrows the list.
  const [areFiltersOpen, setFiltersOpen] = useState(false);
  // Trimmed for the decisions below, while the field keeps the raw text so that a space can be
  // typed. A search of spaces alone counts as none: the players' pill shows its general title and
  // passes undefined, and the completion hint stays.
  const query = search.trim();
  // Undefined when the config has no such tile, and then its pill is left out.
  const stages = config.quickTiles.find(({ id }) => id === 'stages');
  // An empty string when no filter is set, which the render checks so as not to leave a blank
  // line.
  const summary = summaryOfFilters(hub.postFilters, t);
  return (
    <>
      <View style={styles.line}>
        <SearchBar embedded placeholder={config.searchPlaceholder} value={search} onChangeText={onSearchChange} />
      </View>
      <Suggestions {...props} />
      <View style={styles.pills}>
        <Pill
          icon="settings"
          label="Filtres"
          isOpen={areFiltersOpen}
          onPress={() => setFiltersOpen(!areFiltersOpen)}
          trailing={<ChapterBadge count={countActivePostFilters(hub.postFilters)} size="pill" fill={accent} />}
        />
        {stages && <Pill icon={stages.icon} label={stages.title} onPress={() => onQuickTile(stages.id)} />}
        <Pill
          icon="people"
          label={query ? `Chercher aussi « ${query} » parmi les joueurs` : t('mercato.playersDirectory.title')}
          onPress={() => onSearchPlayers(query || undefined)}
        />
      </View>
      {areFiltersOpen && <CandidatureFilters {...props} />}
      {!areFiltersOpen && summary !== '' && <KorvelText variant="caption">{summary}</KorvelText>}
      <AlertRow {...props} />
      {!isLow && query === '' && <CompletionHint {...props} />}
    </>
  );
}

interface PillProps {
  icon?: IconName;
  label: string;
  /** For a pill that opens a panel below. */
  isOpen?: boolean;
  /**
   * Placed after the label, as the count of active filters is.
   */
  trailing?: ReactNode;
  onPress: () => void;
}

/**
 * Left undefined, isOpen gives no aria-expanded, so screen readers don't announce a plain action
 * as something that expands. An open pill takes the accent ink for its border.
 */
function Pill({ icon, label, isOpen, trailing, onPress }: PillProps) {
  const { surface, border, text } = useThemeColors();
  const ink = useAccentInk();
  return (
    <PressableSpring
      accessibilityRole="button"
      aria-expanded={isOpen}
      haptic
      onPress={() => onPress()}
      style={[styles.pill, { backgroundColor: surface, borderColor: isOpen ? ink : border }]}
    >
      {icon && <Icon name={icon} size={16} color={ink} />}
      <KorvelText variant="caption" style={[styles.shrinking, { color: text }]}>
        {label}
      </KorvelText>
      {trailing}
    </PressableSpring>
  );
}

/** Clubs, cities and positions of the posts, and the parts of the mercato, that the search may mean. */
function Suggestions({ posts, search, config, onSearchChange, onQuickTile }: CandidaturePageProps) {
  // The title of the players' tile, so that the suggestion leading there reads like the tile; the
  // literal stands in when the config has none.
  const playersLabel = config.quickTiles.find(({ id }) => id === 'players')?.title ?? 'Joueurs';
  // A suggestion whose label is exactly the search text is dropped, since following it would bring
  // nothing new. Without this, a suggestion that fills the field with its own label would stay on
  // offer after being chosen.
  const suggestions = useMemo(
    () => buildMercatoSearchSuggestions(posts, search, playersLabel).filter(({ label }) => label !== search),
    [posts, search, playersLabel],
  );
  // The 'explorer' kind opens a part of the mercato and leaves the search as it is. The other
  // kinds replace the search text with their query, which runs the search again through the
  // parent.
  const follow = (suggestion: MercatoSearchSuggestion) =>
    suggestion.kind === 'explorer' ? onQuickTile(suggestion.tileId) : onSearchChange(suggestion.query);
  // Comes after the hooks, which have to run on every render, and avoids an empty row with its
  // gap.
  if (suggestions.length === 0) return null;
  return (
    <View style={styles.pills}>
      {suggestions.map(suggestion => (
        <Pill
          key={`${suggestion.kind} ${suggestion.label}`}
          label={suggestion.label}
          onPress={() => follow(suggestion)}
        />
      ))}
    </View>
  );
}

/**
 * The switch takes its state from the hub and not from the press: onChange ignores the new value
 * and asks the hub to toggle, so the switch moves once the alert's own state has changed.
 */
function AlertRow({ hub }: CandidaturePageProps) {
  const { t } = useTranslation();
  // No alert at all counts as off, the same as one that is disabled.
  const isOn = hub.alertCriteria?.enabled ?? false;
  return (
    <SwitchRow
      label={isOn ? t('mercato.alert.active') : t('mercato.alert.create')}
      hint={isOn ? t('mercato.alert.matches', { n: hub.alertMatches.length }) : t('mercato.alert.hint')}
      value={isOn}
      onChange={() => void hub.toggleAlert()}
    />
  );
}

/**
 * Asks for a fuller profile while the posts are being browsed; the header leaves it out on low
 * windows and during a search, where it would push the posts down.
 */
function CompletionHint({ hub: { profileCompletion } }: CandidaturePageProps) {
  const ink = useAccentInk();
  // At most two of the missing items are named, on one line, however many there are.
  const { percent, missingLabels } = profileCompletion;
  // At 80 the hint is gone; at 79 it shows "Profil à 79%" and a bar filled to 0.79, as the bar
  // takes a share and not a percentage.
  if (percent >= READY_PERCENT) return null;
  const title = `Profil à ${percent}%`;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <View style={styles.line}>
        <KorvelText variant="caption" accent>
          {title}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={1} style={styles.shrinking}>
          {missingLabels.slice(0, 2).join(' · ')}
        </KorvelText>
      </View>
      <ProgressBar share={percent / 100} label={title} colour={ink} height={4} />
    </KorvelSurface>
  );
}

/**
 * A pill's label may shrink, so a long search quoted in it wraps instead of pushing the icon or
 * the badge out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  shrinking: { flexShrink: 1 },
  card: { gap: spacing.xs, padding: spacing.md },
});
