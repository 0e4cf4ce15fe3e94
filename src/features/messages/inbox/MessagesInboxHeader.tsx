/*
 * Draws the top of the inbox: the search field, a strip of filter chips of which one is chosen,
 * and a line with the counts. The search and the filter belong to the caller, so typing or
 * pressing a chip only reports the new value, and the display follows when the props come back
 * changed.
 */
import { StyleSheet, View } from 'react-native';
import { Chip, ChipStrip } from '@/design/Chip';
import { getCoachMessagesThreadFilters, getMessagesThreadFilters } from '@/design/chapters/chapters';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { SearchBar } from '@/design/SearchBar';
import { spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessagesVariant } from '../messagesLook';
import type { ThreadFilter } from './threadFilters';

interface Props {
  search: string;
  onSearchChange: (text: string) => void;
  threadFilter: ThreadFilter;
  onThreadFilterChange: (id: ThreadFilter) => void;
  /**
   * Conversations left after the search and the filter, unlike the unread count below.
   */
  resultCount: number;
  /** Of all conversations, not only those shown. */
  unreadCount?: number;
  loading: boolean;
  variant: MessagesVariant;
}

export function MessagesInboxHeader(props: Props) {
  const { search, onSearchChange, threadFilter, onThreadFilterChange, resultCount, unreadCount = 0 } = props;
  const { t } = useTranslation();
  const colors = useThemeColors();
  const accent = useAccent();
  // Only the "default" look takes the general filters. Both "coach" and "joueur" take the coach's
  // set.
  const filters = (props.variant === 'default' ? getMessagesThreadFilters : getCoachMessagesThreadFilters)(t);
  // With 4 shown and 2 unread, the longer text is used with n = 4 and u = 2. As the two numbers
  // cover different sets, u can be larger than n, for instance when a search leaves one
  // conversation.
  const counted = unreadCount > 0 ? 'messages.inbox.threadCountWithUnread' : 'messages.inbox.threadCount';
  return (
    <View style={styles.header}>
      <View style={styles.search}>
        <SearchBar embedded placeholder={t('messages.inbox.search')} value={search} onChangeText={onSearchChange} />
      </View>
      <ChipStrip>
        {filters.map(({ id, label }) => {
          // The chosen chip is filled with the accent, whose shade varies, so its text colour is
          // derived from it by readableInk rather than fixed.
          const isChosen = id === threadFilter;
          return (
            <Chip
              key={id}
              role="radio"
              selected={isChosen}
              onPress={() => onThreadFilterChange(id)}
              pillStyle={
                isChosen
                  ? { backgroundColor: accent, borderColor: accent }
                  : { backgroundColor: colors.surface, borderColor: colors.border }
              }
            >
              <KorvelText variant="caption" style={{ color: isChosen ? readableInk(accent) : colors.textSecondary }}>
                {label}
              </KorvelText>
            </Chip>
          );
        })}
      </ChipStrip>
      <View style={styles.section}>
        <KorvelText variant="section">{t('messages.inbox.section')}</KorvelText>
        <KorvelText variant="caption" muted role="status">
          {props.loading ? t('common.loading') : t(counted, { n: resultCount, u: unreadCount })}
        </KorvelText>
      </View>
    </View>
  );
}

/**
 * The title and the count differ in size, so they are lined up on their baseline.
 */
const styles = StyleSheet.create({
  header: { gap: spacing.sm },
  search: { flexDirection: 'row' },
  section: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.sm },
});
