/*
 * Shows the comments of one reel in a sheet, with a field below them to add another. The reel and
 * its author are taken from the last opening rather than straight from the props, and that frozen
 * key together with the opening number decides what is loaded. The loaded list feeds both the rows
 * and the count in the subtitle. Sending stores the comment first, then empties the field, tells
 * the parent the new count and reloads the list, so a failure to store leaves all of these as they
 * were.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCommand } from '@/core/useCommand';
import { type Latest, loadedValue, useLatest } from '@/core/useLatest';
import { Composer } from '@/design/field/Composer';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { InlineList } from '@/design/list/InlineList';
import { ListSpinner } from '@/design/list/listParts';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { addReelComment, loadReelComments, type ReelComment } from '@/services/reels/reelComments';
import { reelsTheme } from '../reelsTheme';
import { ReelSheet } from './ReelSheet';
import { relativeTime } from './relativeTime';

const { color, space, type } = reelsTheme;
/**
 * Passed to the composer as its limit. The send step hands the text on as typed and does no length
 * check of its own.
 */
const MAX_LENGTH = 280;

interface Props {
  visible: boolean;
  /**
   * Without a key the sheet shows an empty list and sending does nothing.
   */
  bookmarkKey?: string;
  /** The reel's. */
  authorName?: string;
  /**
   * When missing or empty, the comment is signed with the translated word for "you", and the badge
   * beside the field shows T.
   */
  currentUserName?: string;
  currentUserUid?: string;
  onClose: () => void;
  /**
   * Gets the full number of comments after a successful send, not an increment, so the parent can
   * replace its own figure with it.
   */
  onCountChange?: (bookmarkKey: string, count: number) => void;
}

/** Each opening reads them again. */
const load = async (bookmarkKey: string, _opening: number): Promise<ReelComment[]> =>
  bookmarkKey ? loadReelComments(bookmarkKey) : [];

/** The reel of the last opening, which stays in sight while the sheet closes. */
function useShownReel({ visible, bookmarkKey = '', authorName }: Props) {
  // Starts closed with an empty key, for which load returns an empty list without asking the
  // service.
  const [shown, show] = useState({ visible: false, opening: 0, bookmarkKey: '', authorName });
  // State is set during rendering, so React renders again with it before anything is painted. Only
  // the visibility changes here: the key and the author stay, even if the parent clears its props
  // at the moment it closes the sheet. The second half of the condition stops the loop once the
  // state has caught up.
  if (!visible && shown.visible) show({ ...shown, visible });
  // A new opening begins when a closed sheet becomes visible, or when the key changes while it is
  // open. Opening r1, closing it and opening r1 again gives openings 1 and 2 under the same key,
  // and that difference is what tells the two readings apart. The author is captured at the same
  // moment, so a change of authorName alone is not picked up until the next opening.
  if (visible && !(shown.visible && shown.bookmarkKey === bookmarkKey))
    show({ visible, opening: shown.opening + 1, bookmarkKey, authorName });
  return shown;
}

/** The comments on one reel, which stay on this device. */
export function ReelCommentsSheet(props: Props) {
  // The key and the author are left out of this list on purpose of the closing phase: below, both
  // names refer to the values held by useShownReel.
  const { visible, currentUserName, currentUserUid, onClose, onCountChange } = props;
  const { bookmarkKey, authorName, opening } = useShownReel(props);
  const { t } = useTranslation();
  const { run, isBusy } = useCommand();
  const comments = useLatest(load, bookmarkKey, opening);
  const [text, setText] = useState('');
  // Counts as 0 until a list is loaded, which makes the subtitle name the author instead of a
  // number.
  const count = loadedValue(comments)?.length ?? 0;

  // A rejected store call ends the command at that point, so the text stays in the field for
  // another try and the parent's count is untouched.
  const send = () =>
    run('Le commentaire n’a pas été enregistré.', async () => {
      if (!bookmarkKey) return;
      // Resolves to the comments after the addition, whose length is the new count.
      const stored = await addReelComment(bookmarkKey, {
        text,
        authorName: currentUserName || t('reels.comments.you'),
        authorUid: currentUserUid,
      });
      // The field is emptied only if it still holds what was sent. If "Bravo" is being stored and
      // the user has already typed "Bravo encore", the longer text stays. This comes before the
      // reload, so a slow reload does not leave a stored comment in the field, ready to be sent
      // twice.
      setText(current => (current === text ? '' : current));
      // The key is the one in force when send was pressed, so the count goes to the reel that was
      // commented on even if another is shown by now.
      onCountChange?.(bookmarkKey, stored.length);
      korvelHaptics.confirm();
      await comments.reload();
    });

  // For a count of 0 this text goes unused: the subtitle falls back to the author, and to nothing
  // if there is no author either.
  const howMany = count === 1 ? t('reels.comments.countOne') : t('reels.comments.count', { n: count });
  return (
    <ReelSheet
      visible={visible}
      onClose={onClose}
      title={t('reels.comments.title')}
      subtitle={count > 0 ? howMany : authorName && t('reels.comments.forAuthor', { author: authorName })}
      height="74%"
    >
      <Comments source={comments} />
      <View style={styles.footer}>
        <KorvelText variant="caption" muted style={styles.note}>
          {t('reels.comments.private')}
        </KorvelText>
        <View style={styles.composer}>
          <Badge name={currentUserName || 'T'} size={34} />
          <View style={styles.field}>
            <Composer
              isKept
              label={t('reels.comments.placeholder')}
              sendLabel={t('reels.comments.send')}
              sendIcon="chevron-up"
              maxLength={MAX_LENGTH}
              text={text}
              onChangeText={setText}
              onSend={send}
              isLocked={false}
              isSending={isBusy}
              accent={color.amber}
            />
          </View>
        </View>
      </View>
    </ReelSheet>
  );
}

/**
 * Kept outside the component, as is the row renderer below, so that the list gets the same
 * functions at each render.
 */
const keyOf = ({ id }: ReelComment) => id;
const renderComment = (comment: ReelComment) => <CommentRow comment={comment} />;

/**
 * The list gets the source, for the state of the reading, and the rows, which can be undefined
 * while nothing is loaded. That keeps "not read yet" distinct from an empty array, which means the
 * reel has no comments.
 */
function Comments({ source }: { source: Latest<ReelComment[]> }) {
  const { t } = useTranslation();
  return (
    <FieldScroll style={styles.scroll} contentContainerStyle={styles.list}>
      <InlineList
        source={source}
        rows={loadedValue(source)}
        keyOf={keyOf}
        renderRow={renderComment}
        loading={<ListSpinner color={color.amber} />}
        empty={
          <View style={styles.empty}>
            <View style={[styles.badge, styles.emptyBadge]}>
              <Icon name="chat" size={26} color={color.amber} />
            </View>
            <KorvelText variant="section">{t('reels.comments.emptyTitle')}</KorvelText>
            <KorvelText muted style={styles.emptyBody}>
              {t('reels.comments.emptyBody')}
            </KorvelText>
          </View>
        }
      />
    </FieldScroll>
  );
}

/**
 * The age is worked out when the row renders, so it does not advance by itself while the sheet
 * stays open. A long name is cut to one line and shrinks, leaving room for the age beside it.
 */
function CommentRow({ comment: { authorName, at, text } }: { comment: ReelComment }) {
  const { t } = useTranslation();
  return (
    <View style={styles.comment}>
      <Badge name={authorName} size={38} />
      <View style={styles.texts}>
        <View style={styles.heading}>
          <KorvelText numberOfLines={1} style={styles.author}>
            {authorName}
          </KorvelText>
          <KorvelText variant="caption" muted style={styles.time}>
            {relativeTime(at, t)}
          </KorvelText>
        </View>
        <KorvelText style={styles.text}>{text}</KorvelText>
      </View>
    </View>
  );
}

/**
 * Takes the first character after trimming, so " ana" gives A, and a blank name gives an empty
 * badge. It is hidden from screen readers, as a lone initial adds nothing to the name.
 */
const Badge = ({ name, size }: { name: string; size: number }) => (
  <View aria-hidden style={[styles.badge, { width: size, height: size }]}>
    <KorvelText style={styles.initial}>{name.trim().charAt(0).toUpperCase()}</KorvelText>
  </View>
);

/**
 * The sheet has a fixed height and the scroll area takes what the footer leaves, which holds the
 * field at the bottom however few comments there are. Where flex goes with a minWidth of 0, long
 * text wraps or is cut inside its row instead of pushing it wider.
 */
const styles = StyleSheet.create({
  scroll: { flex: 1 },
  list: { ...PAGE_COLUMN, flexGrow: 1, paddingVertical: space.xs },
  empty: { alignItems: 'center', gap: space.xs, paddingVertical: space.lg },
  emptyBadge: { width: 58, height: 58, marginBottom: space.xxs },
  emptyBody: { maxWidth: 280, textAlign: 'center' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.amberLine,
    borderRadius: reelsTheme.radius.sm,
    backgroundColor: color.amberSoft,
  },
  initial: { color: color.amber, fontSize: 15, fontWeight: '800' },
  comment: { flexDirection: 'row', gap: space.sm },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  author: { flexShrink: 1, color: color.text, fontSize: 14, fontWeight: '800' },
  time: { fontSize: type.kicker.fontSize },
  text: { fontSize: type.caption.fontSize, lineHeight: 21 },
  footer: { ...PAGE_COLUMN, gap: space.xs, paddingTop: space.xs },
  note: { textAlign: 'center' },
  composer: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  field: { flex: 1, minWidth: 0 },
});
