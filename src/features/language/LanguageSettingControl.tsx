/*
 * A button that shows the current language and opens the picker, in one of three looks: a chip, a
 * row or a card. The looks only draw; press, state and picker belong to the exported control. The
 * picker's code is fetched apart from this module, so a press first waits for it and then opens.
 * Once it has arrived it stays mounted and is merely hidden on closing. The chosen code goes to
 * the locale provider, whose new label then comes back to the looks through the translation hook.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';

/**
 * Made at module level, so that all controls share one fetch handle. The dynamic import keeps the
 * modal and what only it needs out of the first load.
 */
const picker = lateComponent(async () => (await import('./LanguagePickerModal')).LanguagePickerModal);

/**
 * The subset of the theme that the looks may draw with, which spares a caller with its own palette
 * from supplying a whole theme.
 */
type ControlColors = Pick<AppColors, 'surface' | 'surfaceMuted' | 'border' | 'accent' | 'accentSoft' | 'textMuted'>;

/**
 * Names only the language, not the setting, which is why the control gives this form a spoken
 * label.
 */
function Chip({ colors }: { colors: ControlColors }) {
  const { languageLabel } = useTranslation();
  return (
    <View style={[styles.chip, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      <Icon name="globe" size={14} color={accentInk(colors.accent, colors)} />
      <KorvelText variant="caption" numberOfLines={1} style={styles.language}>
        {languageLabel}
      </KorvelText>
      <Icon name="chevron-down" size={14} color={colors.textMuted} />
    </View>
  );
}

/**
 * Returns a fragment, not a View, so that both parts become direct children of the wrapping line
 * in `Row` and `Card`. Inside a View of their own, the value could not move below the texts by
 * that line's wrapping.
 */
function Setting({ colors }: { colors: ControlColors }) {
  const { t, languageLabel } = useTranslation();
  return (
    <>
      <View style={styles.texts}>
        <KorvelText>{t('preferences.language')}</KorvelText>
        <KorvelText variant="caption">{t('preferences.languageHint')}</KorvelText>
      </View>
      <View style={styles.value}>
        <KorvelText
          variant="caption"
          numberOfLines={2}
          style={[styles.language, styles.endAligned, { color: accentInk(colors.accent, colors) }]}
        >
          {languageLabel}
        </KorvelText>
        <Icon name="chevron-forward" size={16} color={colors.textMuted} />
      </View>
    </>
  );
}

const Row = ({ colors }: { colors: ControlColors }) => (
  <View style={[styles.line, styles.row, { borderColor: colors.border }]}>
    <Setting colors={colors} />
  </View>
);

const Card = ({ colors }: { colors: ControlColors }) => (
  <KorvelSurface
    variant="module"
    style={[styles.line, styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
  >
    <View style={[styles.tile, { backgroundColor: colors.accentSoft }]}>
      <Icon name="globe" size={18} color={accentInk(colors.accent, colors)} />
    </View>
    <Setting colors={colors} />
  </KorvelSurface>
);

/**
 * The keys are also the accepted values of `variant`, so an entry added here extends the prop's
 * type by itself.
 */
const FORMS = { chip: Chip, row: Row, card: Card };

interface Props {
  variant?: keyof typeof FORMS;
  /** A pole's own colours in place of the line's. The picker keeps the line's. */
  colors?: ControlColors;
}

/** Shows the current language and opens the list of the others. */
export function LanguageSettingControl({ variant = 'row', colors: ownColors }: Props) {
  const { t, locale, setLocale } = useTranslation();
  const lineColors = useThemeColors();
  // Own colours replace the theme's as a whole; the two are not merged.
  const colors = ownColors ?? lineColors;
  const [isOpen, setOpen] = useState(false);
  // Undefined until the modal's code is there, and nothing is rendered for it before that.
  const { Component: Picker } = picker.useArrival(true);

  const isChip = variant === 'chip';
  // Needs the capital letter: JSX would take a lowercase name for a built-in element.
  const Form = FORMS[variant];
  // `isOpen` takes the result of `fetchOrTell`, so a fetch that does not give true leaves the
  // picker closed. The row and the card pass no label and are named by their own texts.
  // `setLocale` is not awaited by the picker, so its rejection is caught here and logged;
  // otherwise it would go unhandled.
  return (
    <>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={isChip ? t('preferences.language') : undefined}
        haptic
        scaleTo={isChip ? 0.96 : 0.99}
        onPress={async () => setOpen(await fetchOrTell(picker))}
        style={isChip ? styles.aroundChip : styles.aroundLine}
      >
        <Form colors={colors} />
      </PressableSpring>
      {Picker ? (
        <Picker
          visible={isOpen}
          value={locale}
          onClose={() => setOpen(false)}
          onSelect={code => setLocale(code).catch(failure => console.warn('[language] storing the choice:', failure))}
        />
      ) : null}
    </>
  );
}

/**
 * The wrapping of `line` follows from the base widths. A row needs 120 + 88 = 208 plus one column
 * gap to keep label and language side by side; a card adds the 40 wide tile and a second gap, so
 * 248 plus two gaps inside its padding. Any narrower, and the language wraps below.
 */
const styles = StyleSheet.create({
  // A full-height touch target around the smaller pill.
  aroundChip: { justifyContent: 'center', maxWidth: 168, minHeight: TOUCH_TARGET, borderRadius: radius.pill },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    padding: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.pill,
  },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: spacing.md,
    paddingVertical: spacing.md,
  },
  aroundLine: { borderRadius: radius.lg },
  row: { borderTopWidth: StyleSheet.hairlineWidth },
  card: { paddingHorizontal: spacing.md },
  tile: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.md },
  // In a narrow card the language breaks, not its label; in a very narrow one it moves below.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  value: {
    flexDirection: 'row',
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 88,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.xs,
  },
  language: { flexShrink: 1, fontWeight: '700' },
  endAligned: { textAlign: 'right' },
});
