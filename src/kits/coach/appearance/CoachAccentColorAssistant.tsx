/*
 * Shows one family of accent colours at a time, with tabs to change family and a preview of the
 * current choice below. The chosen colour belongs to the parent: a tap on a swatch goes straight
 * to onSelect, and the mark and preview follow when the new selectedColor comes back. Only the
 * open family is kept here, so switching tabs never changes the colour.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChipStrip } from '@/design/Chip';
import { ColourSwatch } from '@/design/ColourSwatch';
import { COACH_COLOR_FAMILIES } from '@/design/coachColours';
import { Icon } from '@/design/Icon';
import { radius, spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachText } from '../components/CoachText';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachOption } from './CoachOptions';
import { ColourPreview } from './ColourPreview';

interface Props {
  /**
   * May be in either letter case, since it is put in upper case before it is compared; the colours
   * of the families must therefore be in upper case to be marked.
   */
  selectedColor: string;
  onSelect: (colour: string) => void;
}

/** A few colours at a time, by family. */
export function CoachAccentColorAssistant({ selectedColor, onSelect }: Props) {
  const { t } = useTranslation();
  const { soft, accentInk, foreground, elevated } = useCoachTokens();
  // Starts at the first family even when the selected colour belongs to another. No swatch is
  // marked then, and the preview is what still shows the choice. Tabs compare the family objects
  // themselves, so the state must hold an entry of the list, not a copy.
  const [family, setFamily] = useState(COACH_COLOR_FAMILIES[0]);
  return (
    <View style={styles.column}>
      <View style={styles.header}>
        <View style={[styles.plate, { backgroundColor: soft }]}>
          <Icon name="star-four-points" size={18} color={accentInk} />
        </View>
        <View style={styles.texts}>
          <CoachText style={styles.title}>{t('coach.portal.theme.colorAssistant')}</CoachText>
          <CoachText variant="caption" muted numberOfLines={1}>
            {t('coach.portal.theme.colorAssistantSubtitle')}
          </CoachText>
        </View>
      </View>
      <ChipStrip role="tablist">
        {COACH_COLOR_FAMILIES.map(one => (
          <CoachOption
            key={one.id}
            role="tab"
            label={t(`coach.portal.theme.colorFamily.${one.id}`)}
            selected={one === family}
            onPress={() => setFamily(one)}
          />
        ))}
      </ChipStrip>
      <View style={styles.swatches}>
        {family?.colors.map(colour => (
          <View key={colour} style={styles.cell}>
            <ColourSwatch
              colour={colour}
              size={38}
              ringSize={42}
              ringColour={foreground}
              marked={colour === selectedColor.toUpperCase()}
              onSelect={onSelect}
            />
          </View>
        ))}
      </View>
      <ColourPreview
        colour={selectedColor}
        size={52}
        caption={t('coach.portal.theme.selectedColor')}
        style={[styles.preview, { backgroundColor: elevated }]}
      />
    </View>
  );
}

/**
 * Six cells of 16.66% take 99.96% of the width; rounding up to 16.67% would make 100.02% and push
 * the sixth swatch onto the next row.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.sm },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  plate: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.pill },
  texts: { flex: 1 },
  title: { fontWeight: '800' },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.xs },
  // With six per row, every family fills its rows.
  cell: { alignItems: 'center', width: '16.66%' },
  preview: { gap: spacing.md, padding: spacing.md, borderRadius: radius.md },
});
