/*
 * Lets a sponsor fill in and publish an offer. The form hook holds the values, the chosen type and
 * categories, and the publishing state; this screen lays them out and sends each change back to
 * it. Publishing goes through the hook, which receives a callback that tells the caller and then
 * leaves the screen.
 */
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { ScreenHeader } from '@/design/ScreenHeader';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';
import { SPONSOR_OFFER_TYPES, SPONSOR_TARGET_CATEGORIES } from '@/services/sponsors/sponsorVocabulary';
import { SponsorChip, SponsorChipGroup } from './components/SponsorChips';
import { SponsorField } from './components/SponsorField';
import { useOfferForm } from './useOfferForm';

interface Props {
  sponsorUid: string;
  onBack: () => void;
  /** After a publication, before `onBack`. */
  onCreated?: () => void;
}

export function CreateSponsorOfferScreen({ sponsorUid, onBack, onCreated }: Props) {
  // `onCreated` runs before `onBack`, so the caller can react to the new offer while this screen
  // is still open. The header's back button calls `onBack` alone, so leaving without publishing
  // never reports a creation.
  const form = useOfferForm(sponsorUid, () => {
    onCreated?.();
    onBack();
  });
  // The type is a single value, so its chips are radios and pressing one replaces the choice.
  // Categories form a list, so theirs are checkboxes and a press adds or removes one.
  // `keyboardShouldPersistTaps="handled"` lets a chip or the publish button react to the first tap
  // while the keyboard is open; by default that tap would just close the keyboard.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <View style={styles.column}>
        <ScreenHeader centered sponsorDark title="Nouvelle offre" subtitle="Espace sponsor Korvel" onBack={onBack} />
      </View>
      <ScrollView contentContainerStyle={[styles.column, styles.form]} keyboardShouldPersistTaps="handled">
        <SponsorChipGroup title="Type d’offre">
          {SPONSOR_OFFER_TYPES.map(({ id, label }) => (
            <SponsorChip
              key={id}
              kind="radio"
              label={label}
              chosen={id === form.offerType}
              onPress={() => form.setOfferType(id)}
            />
          ))}
        </SponsorChipGroup>
        <View style={styles.fields}>
          <SponsorField label="Entreprise / marque *" {...form.field('company_name')} />
          <SponsorField label="Description *" multiline {...form.field('description')} />
          <SponsorField label="Valeur (ex. -20 %, 500 €)" {...form.field('value')} />
          <SponsorField label="Ville ou zone" {...form.field('city')} />
        </View>
        <SponsorChipGroup title="Catégories ciblées">
          {SPONSOR_TARGET_CATEGORIES.map(category => (
            <SponsorChip
              key={category}
              kind="checkbox"
              label={category}
              chosen={form.categories.includes(category)}
              onPress={() => form.toggleCategory(category)}
            />
          ))}
        </SponsorChipGroup>
        <KorvelButton label="Publier l'offre" loading={form.isPublishing} onPress={form.publish} />
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

/**
 * The header and the form share `column`, so they stay aligned and centred on a wide screen, at
 * most 640 across.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: SPONSOR_THEME.background },
  column: { alignSelf: 'center', width: '100%', maxWidth: 640 },
  form: { gap: spacing.xl, paddingHorizontal: spacing.lg, paddingVertical: spacing.xl },
  fields: { gap: spacing.lg },
});
