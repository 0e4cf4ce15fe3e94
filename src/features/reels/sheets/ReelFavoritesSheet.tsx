/*
 * Lists the saved reels in a sheet, each with one press area to resume it and another to remove
 * it. The entries come from the parent and no copy is kept here, so a removed row disappears once
 * the parent passes a list without it. Resuming also asks for the sheet to close, while removing
 * leaves it open.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { InlineList } from '@/design/list/InlineList';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ReelBookmarkEntry } from '@/services/reels/savedReels';
import { reelsTheme } from '../reelsTheme';
import { ReelSheet } from './ReelSheet';

const { color, space, radius } = reelsTheme;

interface Props {
  visible: boolean;
  /**
   * Shown in the order given.
   */
  entries: readonly ReelBookmarkEntry[];
  onClose: () => void;
  /**
   * Gets the whole entry, whereas onRemove gets just its key.
   */
  onResume: (favourite: ReelBookmarkEntry) => void;
  onRemove: (bookmarkKey: string) => void;
}

/**
 * Identifies a row, so two entries must not share a bookmark key.
 */
const keyOf = ({ bookmarkKey }: ReelBookmarkEntry) => bookmarkKey;
/**
 * The list expects a source it could wait for or refresh. These entries are already in memory, so
 * this one is never loading and its refresh does nothing.
 */
const AT_HAND = { loading: false, refresh: () => {} };

/** The saved reels, to go on watching from one of them. */
export function ReelFavoritesSheet({ visible, entries, onClose, onResume, onRemove }: Props) {
  const { t } = useTranslation();
  // Defined inside the component because it needs the handlers and the translation. The two press
  // areas are siblings, not nested, so a press on the cross does not also resume the reel.
  const renderRow = (favourite: ReelBookmarkEntry) => {
    // The caption may be empty. The visible line then shows the bookmark key, while the spoken
    // label of the delete button falls back to the author's name.
    const { bookmarkKey, authorName, caption } = favourite;
    return (
      <View style={styles.row}>
        <PressableSpring
          accessibilityRole="button"
          haptic
          onPress={() => {
            // The parent receives the entry before it is asked to close the sheet, so it can act
            // on the choice while the sheet is still open.
            onResume(favourite);
            onClose();
          }}
          style={styles.reel}
        >
          <KorvelText style={styles.author}>{`@${authorName}`}</KorvelText>
          <KorvelText variant="caption" muted numberOfLines={2}>
            {caption || bookmarkKey}
          </KorvelText>
          <KorvelText variant="caption" style={styles.resume}>
            {t('reels.favorites.resume').toUpperCase()}
          </KorvelText>
        </PressableSpring>
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={`${t('common.delete')} : ${caption || authorName}`}
          onPress={() => onRemove(bookmarkKey)}
          style={styles.remove}
        >
          <Icon name="close" size={18} color={color.textDim} />
        </PressableSpring>
      </View>
    );
  };
  // With a maximum instead of a fixed height, the sheet is only as tall as its rows need, and
  // scrolls beyond 70%.
  return (
    <ReelSheet visible={visible} onClose={onClose} title={t('reels.favorites.title')} maxHeight="70%">
      <FieldScroll contentContainerStyle={styles.content}>
        <InlineList
          source={AT_HAND}
          rows={entries}
          keyOf={keyOf}
          renderRow={renderRow}
          empty={
            <KorvelText muted style={styles.empty}>
              {t('reels.favorites.empty')}
            </KorvelText>
          }
        />
      </FieldScroll>
    </ReelSheet>
  );
}

/**
 * The cross has a minimum height but no fixed one: the row stretches its children, so the press
 * area grows with the caption beside it.
 */
const styles = StyleSheet.create({
  content: { ...PAGE_COLUMN, paddingBottom: space.xs },
  empty: { paddingVertical: space.lg, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: color.hairline,
    borderRadius: radius.md,
    backgroundColor: color.surfaceRaised,
  },
  reel: { flex: 1, minWidth: 0, gap: space.xxs, padding: space.sm },
  author: { color: color.text, fontWeight: '700' },
  resume: { color: color.amber, letterSpacing: 1.2 },
  remove: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, minHeight: TOUCH_TARGET },
});
