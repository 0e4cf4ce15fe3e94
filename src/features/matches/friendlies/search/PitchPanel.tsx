/*
 * Lists the suggested pitches with their surroundings and next free slot. Without suggestions,
 * another heading and a sentence explain that pitches can't be booked yet, so the panel is not
 * left blank.
 */
import { View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { formatNumber } from '@/i18n/format';
import { PageCard, pageStyles } from '../page/PageCard';
import type { FieldSlotSuggestion } from './fieldSlots';

/**
 * An unknown distance leaves out its separator too. Only undefined counts as unknown, so a pitch
 * at 0 km still shows its distance.
 */
const whereIs = ({ city, surface, distanceKm }: FieldSlotSuggestion) =>
  [city, surface, ...(distanceKm === undefined ? [] : [`${formatNumber(distanceKm, 1, 1)} km`])].join(' · ');

export const PitchPanel = ({ slots }: { slots: readonly FieldSlotSuggestion[] }) => (
  <View style={pageStyles.block}>
    <KorvelText variant="eyebrow" accessibilityRole="header">
      {slots.length > 0 ? 'Terrains à proximité' : 'Réservation de terrains'}
    </KorvelText>
    {slots.length === 0 && (
      <KorvelText variant="caption">La réservation de terrains n’est pas encore possible dans Korvel.</KorvelText>
    )}
    {slots.map(slot => (
      <PageCard key={slot.id} name={slot.name}>
        <KorvelText variant="section">{slot.name}</KorvelText>
        <KorvelText variant="caption">{whereIs(slot)}</KorvelText>
        <KorvelText variant="caption">{`Créneau : ${slot.nextSlotLabel}`}</KorvelText>
      </PageCard>
    ))}
  </View>
);
