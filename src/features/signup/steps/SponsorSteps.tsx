/** The three pages on which a brand describes itself, its campaign and its targets. French in every language. */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import {
  SPONSOR_BUDGET_RANGES,
  SPONSOR_CAMPAIGN_GOALS,
  SPONSOR_REGIONS,
  SPONSOR_SECTORS,
  SPONSOR_SPORTS,
  SPONSOR_TARGET_AUDIENCES,
} from '../catalog/sponsorOptions';
import { SignupChipMultiPicker, SignupOptionPicker } from '../controls/SignupOptionPicker';
import { getStepMetaForRole } from '../copy/roleCopy';
import { CityField } from './PlaceFields';
import { StepPage, type StepProps } from './StepPage';

/**
 * Stores the brand in structureName, the field the sponsor_pro page also uses, and the contact
 * person in displayName. The sector has a field of its own, whose value, setter and error are
 * passed one by one, where the text inputs get theirs from form.field.
 */
export function SignupSponsorCompanyStep({ form, onBack }: StepProps) {
  // Used for the heading alone; the labels, placeholders and hint of this page are literals.
  const { t } = useTranslation();
  return (
    <StepPage
      form={form}
      onBack={onBack}
      meta={getStepMetaForRole('sponsor_company', t)}
      hint="Ces informations servent à personnaliser votre espace sponsor Korvel."
    >
      <AuthTextField
        label="Raison sociale / marque"
        icon="business"
        placeholder="Ex. Boulangerie Tilleul"
        {...form.field('structureName')}
      />
      <SignupOptionPicker
        label="Secteur d'activité"
        options={SPONSOR_SECTORS}
        value={form.sponsorSector}
        onChange={form.setSponsorSector}
        error={form.fieldErrors.sponsorSector}
      />
      <AuthTextField
        label="Contact principal"
        icon="person"
        placeholder="Prénom Nom. Responsable marketing"
        autoCapitalize="words"
        {...form.field('displayName')}
      />
    </StepPage>
  );
}

/**
 * Takes one budget but several goals and audiences. The budget has a plain setter, while each chip
 * press goes through toggleSponsorListValue, which is told the list by a short name: 'goals' for
 * sponsorGoals, 'audience' for sponsorAudience. The errors stay under the long names.
 */
export function SignupSponsorCampaignStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  return (
    <StepPage
      form={form}
      onBack={onBack}
      meta={getStepMetaForRole('sponsor_campaign', t)}
      hint="Définissez vos objectifs pour calibrer la formule adaptée à votre ambition."
    >
      <SignupOptionPicker
        label="Budget mensuel estimé"
        options={SPONSOR_BUDGET_RANGES}
        value={form.sponsorBudget}
        onChange={form.setSponsorBudget}
        error={form.fieldErrors.sponsorBudget}
      />
      <SignupChipMultiPicker
        label="Objectifs de campagne"
        options={SPONSOR_CAMPAIGN_GOALS}
        selected={form.sponsorGoals}
        onToggle={goal => form.toggleSponsorListValue('goals', goal)}
        error={form.fieldErrors.sponsorGoals}
      />
      <SignupChipMultiPicker
        label="Public cible"
        options={SPONSOR_TARGET_AUDIENCES}
        selected={form.sponsorAudience}
        onToggle={audience => form.toggleSponsorListValue('audience', audience)}
        error={form.fieldErrors.sponsorAudience}
      />
    </StepPage>
  );
}

/**
 * Keeps regions and sports as lists, through the same toggle as the campaign page, and the rest as
 * text. The closing message is stored in professionalHeadline, the field the coach, agent and
 * recruiter pages use for their own question, so a change to how that field is handled reaches
 * this page too.
 */
export function SignupSponsorTargetingStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  // Phone and message are called optional in their labels alone. No prop passed here says so;
  // whether an empty value is accepted is up to the form.
  return (
    <StepPage
      form={form}
      onBack={onBack}
      meta={getStepMetaForRole('sponsor_targeting', t)}
      hint="Précisez vos zones géographiques et disciplines pour un ciblage optimal."
    >
      <SignupChipMultiPicker
        label="Régions ciblées"
        options={SPONSOR_REGIONS}
        selected={form.sponsorRegions}
        onToggle={region => form.toggleSponsorListValue('regions', region)}
        error={form.fieldErrors.sponsorRegions}
      />
      <SignupChipMultiPicker
        label="Catégories sportives"
        options={SPONSOR_SPORTS}
        selected={form.sponsorSports}
        onToggle={sport => form.toggleSponsorListValue('sports', sport)}
        error={form.fieldErrors.sponsorSports}
      />
      <View>
        <CityField form={form} label="Ville principale" placeholder="Ex. Lyon, Marseille…" />
        <AuthTextField
          label="Téléphone (optionnel)"
          icon="call"
          kind="phone"
          placeholder="+33 6 12 34 56 78"
          {...form.field('sponsorPhone')}
        />
        <AuthTextField
          label="Message complémentaire (optionnel)"
          icon="chat"
          multiline
          placeholder="Calendrier souhaité, précisions sur le projet…"
          {...form.field('professionalHeadline')}
        />
      </View>
    </StepPage>
  );
}
