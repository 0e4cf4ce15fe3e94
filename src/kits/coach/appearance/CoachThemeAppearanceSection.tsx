/*
 * Offers the coach's look settings on one card: the variant, whether the accent follows the team
 * or is the coach's own, and the accent colour itself. Everything chosen is read from and written
 * to the coach theme, so changes apply at once; only whether the picker is open is kept here. The
 * short palette and the full picker both end in setAccentOverride, while going back to automatic
 * uses resetAccentToTeam.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChipStrip } from '@/design/Chip';
import { ColourSwatch } from '@/design/ColourSwatch';
import { COACH_TEAM_ACCENT_PALETTE } from '@/design/colour';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { CoachSectionCard } from '../components/CoachSectionCard';
import { CoachText } from '../components/CoachText';
import { useCoachTheme } from '../look/useCoachTheme';
import { CoachAccentColorPickerModal } from './CoachAccentColorPickerModal';
import { CoachOption, CoachSegments } from './CoachOptions';
import { ColourPreview } from './ColourPreview';

/**
 * The const assertion keeps the ids as literal types, which setVariant and the translation keys
 * can then be checked against.
 */
const VARIANTS = ['solid', 'clear'] as const;

/** Where the coach chooses the look of the whole shell. */
export function CoachThemeAppearanceSection() {
  const { t } = useTranslation();
  const theme = useCoachTheme();
  const { tokens, accentMode, setAccentOverride } = theme;
  // The picker stays mounted and is only shown or hidden by this flag. It needs that to notice
  // each opening and start afresh.
  const [isPicking, setPicking] = useState(false);

  const title = t('coach.portal.theme.section');
  // The colour to ring in the palette, compared there letter for letter. A manual override of
  // #1a2b3c becomes #1A2B3C before the comparison; in automatic mode the team's accent is taken as
  // it stands. A colour that isn't in the palette leaves every swatch without a ring.
  const marked = accentMode === 'manual' ? theme.accentOverride.toUpperCase() : theme.teamAccent;
  // The look itself may show a lighter or darker shade of it.
  const chosen = marked || theme.teamAccent;
  // The preview and the picker use chosen, which falls back to the team's accent when manual mode
  // has an empty override, so the picker has a colour to start from. The swatches use marked
  // instead, so in that case none of them is ringed. Pressing the custom option only switches the
  // mode and picks no colour.
  return (
    <CoachSectionCard kicker={title} title={title} body={t('coach.portal.theme.variantHint')} style={styles.card}>
      <CoachSegments
        role="radio"
        label={title}
        options={VARIANTS.map(id => ({ id, label: t(`coach.portal.theme.${id}`) }))}
        value={theme.variant}
        onChange={theme.setVariant}
      />
      <View style={styles.previewLine}>
        <ColourPreview colour={chosen} size={28} />
        <View role="radiogroup" aria-label={t('coach.portal.theme.pickColor')} style={styles.modes}>
          <CoachOption
            role="radio"
            label={t('coach.portal.theme.accentAuto')}
            selected={accentMode === 'auto'}
            onPress={theme.resetAccentToTeam}
          />
          <CoachOption
            role="radio"
            label={t('coach.portal.theme.accentCustom')}
            selected={accentMode === 'manual'}
            onPress={() => theme.setAccentMode('manual')}
          />
        </View>
      </View>
      <ChipStrip contentContainerStyle={styles.palette}>
        {COACH_TEAM_ACCENT_PALETTE.map(colour => (
          <ColourSwatch
            key={colour}
            colour={colour}
            size={24}
            ringSize={32}
            ringColour={tokens.accent}
            marked={colour === marked}
            onSelect={setAccentOverride}
          />
        ))}
      </ChipStrip>
      <PressableSpring
        accessibilityRole="button"
        haptic
        onPress={() => setPicking(true)}
        style={[styles.opener, { backgroundColor: tokens.elevated }]}
      >
        <CoachText variant="caption" accent style={styles.openerLabel}>
          {t('coach.portal.theme.chooseColor')}
        </CoachText>
      </PressableSpring>
      <CoachAccentColorPickerModal
        visible={isPicking}
        selectedColor={chosen}
        onClose={() => setPicking(false)}
        onApply={setAccentOverride}
      />
    </CoachSectionCard>
  );
}

/**
 * The preview and the two mode options share a line when they fit and wrap when they don't, as
 * with long translations or a narrow screen. The opener takes its minimum height from the touch
 * target, because its 14-point label alone would be too low to tap.
 */
const styles = StyleSheet.create({
  card: { borderLeftWidth: 0 },
  previewLine: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.xs,
  },
  modes: { flexDirection: 'row', gap: spacing.xs },
  palette: { gap: 0 },
  opener: { alignItems: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET, borderRadius: radius.md },
  openerLabel: { fontSize: 14, fontWeight: '800' },
});
