/*
 * Lays out the network page: an intro panel, a heading with a count, one card per suggestion, and
 * a way to bring hidden suggestions back. Data arrives ready made through the props, apart from
 * the clubs, which are looked up here by the ids that the suggestions carry. List receives the
 * load state along with the loading, empty, header and footer parts. Presses travel back up
 * through the callbacks, so hiding, saving and opening are decided by the caller.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReferredClubs } from '@/core/clubs/useReferredClubs';
import type { LoadState } from '@/core/useReading';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { SkeletonList } from '@/design/SkeletonList';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import type { NetworkSuggestion } from '@/services/network/suggestionRules';
import { MessagesNetworkCard } from './MessagesNetworkCard';

export interface NetworkPageProps {
  source: LoadState;
  /** Best first. */
  suggestions: readonly NetworkSuggestion[];
  savedCount: number;
  /**
   * Takes an absent uid too, because a suggestion need not point at a person.
   */
  isSaved: (targetUid?: string) => boolean;
  /** How many the user has hidden. */
  hiddenCount: number;
  onRestoreHidden: () => void;
  onPressSuggestion: (suggestion: NetworkSuggestion) => void;
  onOpenMercato: () => void;
}

/**
 * Kept outside the component so that List gets the same function on each render.
 */
const idOf = ({ id }: NetworkSuggestion) => id;

/**
 * The saved line is left out at zero; the comparison matters, since a bare 0 before && would be
 * handed to React Native as a child outside a text element.
 */
function MessagesNetworkIntro({ savedCount }: { savedCount: number }) {
  const { t } = useTranslation();
  const { surfaceMuted, surface, border, text } = useThemeColors();
  const ink = useAccentInk();
  return (
    <View style={[styles.intro, { backgroundColor: surfaceMuted, borderColor: border }]}>
      <View style={[styles.plate, { backgroundColor: surface }]}>
        <Icon name="people" size={20} color={ink} />
      </View>
      <View style={styles.texts}>
        <KorvelText style={[styles.strong, { color: text }]}>{t('messages.network.intro.title')}</KorvelText>
        <KorvelText variant="caption" muted>
          {t('messages.network.intro.body')}
        </KorvelText>
        {savedCount > 0 && (
          <KorvelText variant="caption" accent style={styles.strong}>
            {t('messages.network.savedCount', { n: savedCount })}
          </KorvelText>
        )}
      </View>
    </View>
  );
}

export function MessagesNetworkPage(props: NetworkPageProps) {
  const { source, suggestions, savedCount, isSaved, hiddenCount, onRestoreHidden, onPressSuggestion } = props;
  const { t } = useTranslation();
  // One id per suggestion, in list order and with repeats left in. A suggestion without a club
  // gives an empty string, and renderRow looks clubs up with the same fallback.
  const clubs = useReferredClubs(suggestions.map(({ clubId = '' }) => clubId));
  // Gets a new identity when the clubs, the saved check or the press handler change. Leave one out
  // of the dependencies and the rows would go on using the old one, for example showing no
  // bookmark after a save.
  const renderRow = useCallback(
    (suggestion: NetworkSuggestion) => (
      <MessagesNetworkCard
        suggestion={suggestion}
        club={clubs.get(suggestion.clubId ?? '')}
        isSaved={isSaved(suggestion.targetUid)}
        onPress={() => onPressSuggestion(suggestion)}
      />
    ),
    [clubs, isSaved, onPressSuggestion],
  );
  // The count in the header covers the visible suggestions: with 8 found and 3 hidden it says 5,
  // and the footer offers to restore 3. While the source loads, a loading text stands in for the
  // count, so no early zero is announced. The footer depends on hiddenCount alone and is therefore
  // passed even when every suggestion is hidden.
  return (
    <List
      source={source}
      rows={suggestions}
      keyOf={idOf}
      renderRow={renderRow}
      gap={spacing.sm}
      loading={
        <View style={styles.loading}>
          <SkeletonList count={4} />
        </View>
      }
      header={
        <View style={styles.header}>
          <MessagesNetworkIntro savedCount={savedCount} />
          <View style={styles.section}>
            <KorvelText variant="section">{t('messages.network.suggestions')}</KorvelText>
            <KorvelText variant="caption" muted role="status">
              {source.loading ? t('common.loading') : t('messages.network.profileCount', { n: suggestions.length })}
            </KorvelText>
          </View>
        </View>
      }
      footer={
        hiddenCount > 0 && (
          <PressableSpring accessibilityRole="button" onPress={() => onRestoreHidden()} style={styles.restore}>
            <KorvelText variant="caption" muted style={styles.centred}>
              {t('messages.network.restoreHidden', { n: hiddenCount })}
            </KorvelText>
          </PressableSpring>
        )
      }
      empty={
        <ListEmptyPanel
          icon="people"
          title={t('messages.network.empty.title')}
          subtitle={t('messages.network.empty.subtitle')}
          primaryCta={{ label: t('messages.inbox.empty.cta'), onPress: props.onOpenMercato }}
        />
      }
    />
  );
}

/**
 * The negative margin on loading widens the skeleton by spacing.lg on either side. The restore row
 * has little text, so minHeight keeps it at the touch target size.
 */
const styles = StyleSheet.create({
  header: { gap: spacing.md },
  loading: { marginHorizontal: -spacing.lg },
  intro: { flexDirection: 'row', gap: spacing.md, padding: spacing.md, borderWidth: 1, borderRadius: radius.lg },
  plate: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: radius.md },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  strong: { fontWeight: '700' },
  section: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.sm },
  restore: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  centred: { textAlign: 'center' },
});
