/*
 * Shows the languages of the catalogue in a modal, narrowed by a search, and reports the one
 * chosen. The current language comes in as a prop and the choice goes out through a callback, so
 * the modal stores nothing but the search text. Each keystroke renders again and filters the whole
 * catalogue afresh. A choice closes the modal at once, without waiting for the new texts.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentInk } from '@/design/colour';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { SearchBar } from '@/design/SearchBar';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { useTranslation } from '@/i18n/LocaleProvider';
import {
  findLocaleOption,
  getLocaleCatalog,
  isPartlyTranslated,
  type LocaleCode,
  type LocaleOption,
} from '@/i18n/locales';

/**
 * Matches the query anywhere in the code, the label or the native name, ignoring case and outer
 * spaces. A blank query becomes the empty string, which every name contains, so the whole
 * catalogue is listed in its own order. " EN " becomes "en" and finds English, but also Français,
 * through its label.
 */
function searchLanguages(text: string): LocaleOption[] {
  const query = text.trim().toLowerCase();
  return getLocaleCatalog().filter(({ code, label, nativeLabel }) =>
    [code, label, nativeLabel].some(name => name.toLowerCase().includes(query)),
  );
}

interface RowProps {
  option: LocaleOption;
  isCurrent: boolean;
  onPress: () => void;
}

/**
 * One radio of the group. `aria-label` gives the native name alone to screen readers in place of
 * the row's texts, so the note on a partial translation is passed again as the hint.
 */
function LanguageRow({ option: { code, label, nativeLabel }, isCurrent, onPress }: RowProps) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // Undefined for a full translation, which removes both the hint and the third line of text.
  const partial = isPartlyTranslated(code) ? t('language.partial') : undefined;
  const look = { backgroundColor: isCurrent ? colors.accentSoft : colors.surface, borderColor: colors.border };
  return (
    <Pressable
      role="radio"
      aria-label={nativeLabel}
      accessibilityHint={partial}
      aria-checked={isCurrent}
      onPress={onPress}
      style={[styles.row, look]}
    >
      <View style={styles.names}>
        <KorvelText style={[styles.nativeName, { color: colors.text }]}>{nativeLabel}</KorvelText>
        <KorvelText variant="caption" style={styles.englishName}>{`${label} · ${code}`}</KorvelText>
        {partial && (
          <KorvelText variant="caption" muted style={styles.englishName}>
            {partial}
          </KorvelText>
        )}
      </View>
      {isCurrent && (
        <Icon name="checkmark-circle" variant="filled" size={20} color={accentInk(colors.accent, colors)} />
      )}
    </Pressable>
  );
}

interface Props {
  visible: boolean;
  /** The code of the current language. */
  value: string;
  onClose: () => void;
  onSelect: (code: LocaleCode) => void;
}

/**
 * Controlled by its parent: neither closing nor selecting changes anything here until new props
 * arrive.
 */
export function LanguagePickerModal({ visible, value, onClose, onSelect }: Props) {
  // `catalogLoading` adds a status line above the list; the rows stay pressable meanwhile, so
  // another language can be picked before the first has arrived.
  const { t, catalogLoading } = useTranslation();
  const colors = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const [search, setSearch] = useState('');
  // `value` is a plain string and may fit no option. `current` is then undefined and no row is
  // checked.
  const current = findLocaleOption(value)?.code;
  const title = t('language.title');

  // The choice is reported before the close, and nothing it starts is awaited. A failure while
  // storing it is therefore the parent's to handle.
  function choose(code: LocaleCode): void {
    onSelect(code);
    onClose();
  }

  return (
    <AnimatedModalShell visible={visible} accessibilityLabel={title} onClose={onClose}>
      <PageScroll contentContainerStyle={[styles.column, { paddingBottom: bottom + spacing.lg }]}>
        <KorvelText variant="title" accessibilityRole="header">
          {title}
        </KorvelText>
        <KorvelText variant="caption">{t('language.hint')}</KorvelText>
        <View style={styles.line}>
          <SearchBar embedded placeholder={t('language.search')} value={search} onChangeText={setSearch} />
        </View>
        {catalogLoading && (
          <View role="status" style={styles.line}>
            <ActivityIndicator aria-hidden color={colors.accent} />
            <KorvelText variant="caption">{t('language.translating')}</KorvelText>
          </View>
        )}
        <View role="radiogroup" aria-label={title} style={styles.list}>
          {searchLanguages(search).map(option => (
            <LanguageRow
              key={option.code}
              option={option}
              isCurrent={option.code === current}
              onPress={() => choose(option.code)}
            />
          ))}
        </View>
      </PageScroll>
    </AnimatedModalShell>
  );
}

/**
 * The focus ring is spread last into `row`, so its properties win over any of the same name above
 * it.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.sm, paddingTop: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginVertical: spacing.xs },
  list: { gap: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
    ...FOCUS_RING_INSIDE,
  },
  names: { flex: 1 },
  nativeName: { fontSize: 16, fontWeight: '800' },
  englishName: { fontSize: 12 },
});
