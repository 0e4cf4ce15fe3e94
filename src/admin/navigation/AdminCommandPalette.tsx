/*
 * Shows a search field over a list of rows and goes to the row that is pressed or confirmed with
 * Enter. Typed text takes two paths: `paletteRows` gets it at once, while the search gets it only
 * after a debounce, and its results join the rows once they belong to the text in the field. The
 * marked place is kept as a number and fitted to the current rows on every render. Choosing a row
 * navigates first and then closes the sheet.
 */
import { useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDebounced } from '@/core/useDebounced';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { between } from '@/motion/between';
import { korvelMotion } from '@/motion/tokens';
import { useActiveProgress } from '@/motion/useActiveProgress';
import { useReducedMotion } from '@/motion/useReducedMotion';
import type { AdminNavigate } from '../data/adminNav';
import { globalAdminSearch } from '../data/adminSearch';
import { AdminBrandMark } from '../kit/AdminBrandMark';
import { AdminModalSheet } from '../kit/AdminModalSheet';
import { AdminText } from '../kit/AdminText';
import { AdminPressable } from '../kit/adminMotion';
import { ADMIN_TOKENS, adminLayout, adminRadius, adminSpace } from '../kit/adminTokens';
import { type PaletteRow, paletteRows } from './paletteRows';

interface Props {
  /**
   * Owned by the parent. The palette never hides itself; it calls `onClose` and waits for this to
   * become false.
   */
  open: boolean;
  onClose: () => void;
  onNavigate: AdminNavigate;
}

/** Left in sight above the marked row. */
const ROWS_ABOVE = 3;

/**
 * Holds the text, the mark and the search, while the outer component handles only the sheet and
 * its entrance.
 */
function Palette({ onClose, onNavigate }: Omit<Props, 'open'>) {
  const [query, setQuery] = useState('');
  // The place last asked for, which can lie beyond the end once the list gets shorter. Read
  // `current` instead when a row is needed.
  const [marked, setMarked] = useState(0);
  const { height } = useWindowDimensions();

  // Lags behind `query` while somebody types, and the search depends on this value alone.
  const asked = useDebounced(query);
  const search = useLatest(globalAdminSearch, asked);
  // The first test covers the wait before the debounce settles, when the search may still report
  // success for the previous text. The second covers the read itself.
  const isSearching = asked !== query || search.status === 'loading';
  // Enter must not open what an earlier text has found.
  const rows = paletteRows(query, isSearching ? [] : (loadedValue(search) ?? []));
  // With the mark at 5 and three rows left, this gives 2. With no rows it is -1, so
  // `rows[current]` is undefined and `choose` does nothing.
  const current = Math.min(marked, rows.length - 1);

  const list = useRef<ScrollView>(null);
  // A ref and not state, because only `mark` reads it and a new height needs no render.
  const listHeight = useRef(0);
  /** Enter opens the marked row, so it must be in sight. All rows are equally high. */
  function mark(place: number): void {
    setMarked(place);
    // The average height of a row, from the content as last measured. The floor of 1 avoids
    // dividing by zero when there are no rows.
    const rowHeight = listHeight.current / Math.max(1, rows.length);
    // Ten rows in a height of 520 are 52 each, so marking place 5 scrolls to (5 - 3) * 52 = 104.
    // For places 0 to 3 the result is held at 0 and the list stays at its top.
    list.current?.scrollTo({ y: Math.max(0, (place - ROWS_ABOVE) * rowHeight), animated: false });
  }

  // Shared by a press and by Enter. Enter can arrive with nothing to open, hence the test for a
  // missing row.
  function choose(row: PaletteRow | undefined): void {
    if (!row) return;
    onNavigate(row.section, row.focusId);
    onClose();
  }

  return (
    <View style={styles.palette}>
      <AdminBrandMark compact />
      <View style={styles.search}>
        <View style={styles.fill}>
          <Field
            autoFocus
            kind="search"
            icon="search"
            hideLabel
            label="Rechercher un club, un utilisateur, une section…"
            placeholder="Club, utilisateur, section…"
            value={query}
            onChangeText={text => {
              setQuery(text);
              // New text brings other rows, so the mark and the scroll position both go back to
              // the start.
              mark(0);
            }}
            onKeyPress={({ nativeEvent: { key } }) => {
              // Steps from `current`, not from `marked`, so a stale mark beyond the end does not
              // swallow key presses. The mark stops at either end and does not wrap: on the last
              // of three rows, min(3, 2) stays at 2.
              if (key === 'ArrowDown') mark(Math.min(current + 1, rows.length - 1));
              if (key === 'ArrowUp') mark(Math.max(current - 1, 0));
            }}
            submitBehavior="submit"
            onSubmitEditing={() => choose(rows[current])}
          />
        </View>
        <AdminPressable
          accessibilityRole="button"
          accessibilityLabel="Fermer la recherche"
          onPress={() => onClose()}
          style={styles.close}
        >
          <Icon name="close" size={20} color={ADMIN_TOKENS.muted} />
        </AdminPressable>
      </View>
      <ScrollView
        ref={list}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={(_width, tall) => {
          // Runs whenever the height of the content changes, which keeps the row height in `mark`
          // in step with the list.
          listHeight.current = tall;
        }}
        style={{ maxHeight: Math.round(height * 0.55) }}
      >
        {rows.map((row, index) => (
          <AdminPressable
            key={row.key}
            accessibilityRole="button"
            onPress={() => choose(row)}
            style={[styles.row, index === current && styles.marked]}
          >
            <AdminText variant="h3" numberOfLines={1}>
              {row.label}
            </AdminText>
            <AdminText variant="caption" muted numberOfLines={1}>
              {row.subline}
            </AdminText>
          </AdminPressable>
        ))}
        {(isSearching ? query.trim() !== '' : rows.length === 0) && (
          <AdminText muted style={styles.none}>
            {isSearching ? 'Recherche…' : 'Aucun résultat'}
          </AdminText>
        )}
        <ReadFailedBanner error={loadError(search)} onRetry={search.reload} />
      </ScrollView>
    </View>
  );
}

/** Goes to a section, or straight to a record. Arrows and Enter choose a row. */
export function AdminCommandPalette({ open, onClose, onNavigate }: Props) {
  // One value drives both effects: as it goes from 0 to 1, the content fades in and rises from 24
  // below to its place. The reduced motion setting is handed to the hook.
  const progress = useActiveProgress(open, korvelMotion.spring.smooth, useReducedMotion());
  const entering = { opacity: progress, transform: [{ translateY: between(progress, 24, 0) }] };
  return (
    <AdminModalSheet visible={open} onClose={onClose} variant="sheet" accessibilityLabel="Commande">
      <Animated.View style={entering}>
        <Palette onClose={onClose} onNavigate={onNavigate} />
      </Animated.View>
    </AdminModalSheet>
  );
}

const styles = StyleSheet.create({
  palette: { alignSelf: 'center', gap: adminSpace.md, width: '100%', maxWidth: 680, padding: adminSpace.lg },
  search: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.sm },
  fill: { flex: 1 },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: adminLayout.hitTarget,
    height: adminLayout.hitTarget,
  },
  row: {
    justifyContent: 'center',
    minHeight: adminLayout.listRowMinHeight,
    paddingHorizontal: adminSpace.md,
    paddingVertical: adminSpace.sm,
    borderRadius: adminRadius.md,
  },
  marked: { backgroundColor: ADMIN_TOKENS.accentSoft },
  none: { padding: adminSpace.lg },
});
