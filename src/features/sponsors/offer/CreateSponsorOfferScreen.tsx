/*
 * Lays out the form with which a sponsor publishes an offer or corrects one. The screen keeps no
 * state of its own: texts, choices and the command come from `useOfferForm`, and the fields and
 * chips report straight back to it. The offer type is a single choice, while target categories are
 * toggled one by one. After a success the parent is told and the screen goes back; until then it
 * stays open.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { Page } from '@/design/page/Page';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenHeader } from '@/design/ScreenHeader';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';
import { SPONSOR_OFFER_TYPES, SPONSOR_TARGET_CATEGORIES } from '@/services/sponsors/sponsorVocabulary';
import { SponsorChip, SponsorChipGroup } from './SponsorChips';
import { SponsorField } from './SponsorField';
import { type OfferStart, useOfferForm } from './useOfferForm';

interface Props {
  /**
   * Stored as the owner of a new offer. A correction doesn't send it.
   */
  sponsorUid: string;
  onBack: () => void;
  /** Without it, the form is empty. */
  start?: OfferStart;
  /** After a publication or a correction, before `onBack`. */
  onCreated?: () => void;
}

export function CreateSponsorOfferScreen({ sponsorUid, start, onBack, onCreated }: Props) {
  const onPublished = () => {
    onCreated?.();
    onBack();
  };
  // The form takes its first values from `start` when the screen mounts. To load another offer,
  // mount the screen again, for example under another `key`.
  const form = useOfferForm(sponsorUid, onPublished, start);
  // True for a correction alone. Without `start` the comparison is `undefined === false`, and a
  // copy gives `true === false`, so both are titled as a new offer. `!start?.isCopy` would wrongly
  // count the empty form as a correction.
  const corrects = start?.isCopy === false;
  const header = (
    <View style={styles.header}>
      <ScreenHeader
        centered
        sponsorDark
        title={corrects ? 'Modifier l’offre' : 'Nouvelle offre'}
        subtitle="Espace sponsor Korvel"
        onBack={onBack}
      />
    </View>
  );
  return (
    <Page header={header} background={SPONSOR_THEME.background} contentStyle={styles.form}>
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
      <KorvelButton
        label={corrects ? 'Enregistrer' : "Publier l'offre"}
        loading={form.isPublishing}
        onPress={form.publish}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  header: { ...PAGE_COLUMN, paddingHorizontal: 0 },
  form: { paddingTop: spacing.xl },
  fields: { gap: spacing.lg },
});
