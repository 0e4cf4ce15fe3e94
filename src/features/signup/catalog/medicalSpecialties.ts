/** The seven specialties of health practitioners, with the texts of their two pages. */
import type { Translate } from '@/i18n/translate';
import { copyText } from './copyText';

/**
 * The order here is the order in which `getMedicalSpecialtyConfigs` returns the specialties. `as
 * const` turns the ids into a union type, and the two records below are keyed by it, so a new id
 * doesn't compile until it has a canonical label and its texts.
 */
export const MEDICAL_SPECIALTY_IDS = ['kine', 'osteo', 'medecin', 'prepa', 'mental', 'nutrition', 'podologue'] as const;
export type MedicalSpecialtyId = (typeof MEDICAL_SPECIALTY_IDS)[number];

/** What a practitioner's profile stores. */
export const MEDICAL_CANONICAL_LABELS: Record<MedicalSpecialtyId, string> = {
  kine: 'Kinésithérapeute du sport',
  osteo: 'Ostéopathe',
  medecin: 'Médecin du sport',
  prepa: 'Préparateur physique',
  mental: 'Coach mental / préparateur mental',
  nutrition: 'Nutritionniste sportif',
  podologue: 'Podologue du sport',
};

/**
 * Holds the texts of a specialty except its label, which comes from `MEDICAL_CANONICAL_LABELS`, so
 * that the stored name and the French name on screen can't drift apart.
 */
interface SpecialtyTexts {
  /** The tag above the name on its card. */
  shortLabel: string;
  tagline: string;
  practiceTitle: string;
  practiceSubtitle: string;
  practiceFocusLabel: string;
  /**
   * Translated by position: 'Domicile sportif', at index 2 for `kine`, is looked up as
   * `signup.medical.kine.focus.2`. Moving an option or putting one in between would pair the
   * French texts with other translations.
   */
  practiceFocusOptions: readonly string[];
  practiceHint: string;
}
/**
 * Here `label` is the text for the screen and may be translated, so it isn't the one to store;
 * `medicalIdToCanonicalLabel` gives that.
 */
export interface MedicalSpecialtyConfig extends SpecialtyTexts {
  id: MedicalSpecialtyId;
  label: string;
}

/**
 * The French texts, used where `copyText` finds no translation. The asterisk in
 * `practiceFocusLabel` is part of the text, so a translation has to bring its own.
 */
const TEXTS: Record<MedicalSpecialtyId, SpecialtyTexts> = {
  kine: {
    shortLabel: 'Kiné sport',
    tagline: 'Rééducation, prévention et retour au jeu.',
    practiceTitle: 'Votre zone d’intervention',
    practiceSubtitle: 'Où accompagnez-vous les sportifs ?',
    practiceFocusLabel: 'Type d’activité principal *',
    practiceFocusOptions: ['Cabinet', 'Club / centre', 'Domicile sportif', 'Mixte'],
    practiceHint: 'Les joueurs et clubs verront votre spécialité kiné sur le fil Korvel.',
  },
  osteo: {
    shortLabel: 'Ostéo',
    tagline: 'Mobilité, posture et récupération des athlètes.',
    practiceTitle: 'Votre cabinet',
    practiceSubtitle: 'Présentez votre approche ostéo sport.',
    practiceFocusLabel: 'Public principal *',
    practiceFocusOptions: ['Amateurs', 'Semi-pro / Régional', 'Élite jeunes', 'Tous niveaux'],
    practiceHint: 'Profil visible auprès des staffs et joueurs de votre secteur.',
  },
  medecin: {
    shortLabel: 'Médecin',
    tagline: 'Suivi médical, aptitudes et prévention des blessures.',
    practiceTitle: 'Secteur médical',
    practiceSubtitle: 'Clubs et catégories que vous suivez.',
    practiceFocusLabel: 'Spécialisation *',
    practiceFocusOptions: ['Médecine du sport club', 'Urgentiste sport', 'Bilan & aptitudes', 'Recherche'],
    practiceHint: 'Vérification du diplôme après confirmation email.',
  },
  prepa: {
    shortLabel: 'Prépa',
    tagline: 'Charge, perf et prévention. Du terrain au labo.',
    practiceTitle: 'Vos équipes',
    practiceSubtitle: 'Qui formez-vous au quotidien ?',
    practiceFocusLabel: 'Profil accompagné *',
    practiceFocusOptions: ['Individuel', 'Groupe / équipe', 'Centre de formation', 'Réathlétisation'],
    practiceHint: 'Votre vitrine prépa sera mise en avant sur les profils clubs.',
  },
  mental: {
    shortLabel: 'Mental',
    tagline: 'Confiance, concentration et gestion de la pression match.',
    practiceTitle: 'Votre accompagnement',
    practiceSubtitle: 'Publics et formats de suivi mental.',
    practiceFocusLabel: 'Format principal *',
    practiceFocusOptions: ['Individuel', 'Groupe / équipe', 'Avant match', 'Retour de blessure'],
    practiceHint: 'Les joueurs pourront vous trouver dans l’annuaire Coach mental.',
  },
  nutrition: {
    shortLabel: 'Nutrition',
    tagline: 'Plans alimentaires et hydratation compétition.',
    practiceTitle: 'Votre pratique',
    practiceSubtitle: 'Accompagnement nutritionnel ciblé.',
    practiceFocusLabel: 'Cible principale *',
    practiceFocusOptions: ['Performance match', 'Prise de masse', 'Récupération', 'Jeunes athlètes'],
    practiceHint: 'Conseils et visibilité auprès des joueurs Korvel de votre zone.',
  },
  podologue: {
    shortLabel: 'Podologue',
    tagline: 'Appuis, semelles et prévention des pathologies du pied.',
    practiceTitle: 'Cabinet podo',
    practiceSubtitle: 'Sports et publics que vous suivez.',
    practiceFocusLabel: 'Spécialité terrain *',
    practiceFocusOptions: ['Foot à 11', 'Futsal', 'Running', 'Multi-sports'],
    practiceHint: 'Les clubs pourront vous identifier comme référent podo local.',
  },
};

/**
 * Builds a new object and a new list of options on each call, so a caller should compare
 * specialties by `id` and not by reference.
 */
function configOf(id: MedicalSpecialtyId, t?: Translate): MedicalSpecialtyConfig {
  // With the label merged in, one helper can read every single text by its field name.
  const french = { label: MEDICAL_CANONICAL_LABELS[id], ...TEXTS[id] };
  // The field's name is also the end of its key: `tagline` of `osteo` becomes
  // `signup.medical.osteo.tagline`. Renaming a field would therefore lose its translations. The
  // options are excluded because they are a list, and are translated one by one below.
  const text = (field: Exclude<keyof typeof french, 'practiceFocusOptions'>) =>
    copyText(t, `signup.medical.${id}.${field}`, french[field]);
  return {
    id,
    label: text('label'),
    shortLabel: text('shortLabel'),
    tagline: text('tagline'),
    practiceTitle: text('practiceTitle'),
    practiceSubtitle: text('practiceSubtitle'),
    practiceFocusLabel: text('practiceFocusLabel'),
    practiceFocusOptions: french.practiceFocusOptions.map((option, index) =>
      copyText(t, `signup.medical.${id}.focus.${index}`, option),
    ),
    practiceHint: text('practiceHint'),
  };
}

/**
 * Narrows a plain string to a known id, which the records need as their key. The match is exact,
 * so 'Kine' is not an id.
 */
export const isMedicalSpecialtyId = (id: string): id is MedicalSpecialtyId =>
  MEDICAL_SPECIALTY_IDS.some(known => known === id);

export const getMedicalSpecialtyConfigs = (t?: Translate): MedicalSpecialtyConfig[] =>
  MEDICAL_SPECIALTY_IDS.map(id => configOf(id, t));

/**
 * An unknown id, the empty string included, gives the `kine` texts instead of failing. The result
 * then carries the id `kine`, so comparing it with the id passed in shows that the fallback was
 * used.
 */
export const getMedicalConfigById = (id: string, t?: Translate): MedicalSpecialtyConfig =>
  configOf(isMedicalSpecialtyId(id) ? id : 'kine', t);

/**
 * An unknown id gets the `kine` titles here too. The step's name has the same key and French text
 * as `medical_practice` in `SIGNUP_PAGE_LABELS`, so the two have to be changed together.
 */
export function getMedicalPracticeMetaById(id: string, t?: Translate) {
  const { practiceTitle, practiceSubtitle } = getMedicalConfigById(id, t);
  const stepName = copyText(t, 'signup.page.medical_practice', 'Cabinet');
  return { title: practiceTitle, subtitle: practiceSubtitle, stepName };
}

/**
 * Takes no `t`, because the stored label is French whatever the language on screen. Unlike
 * `getMedicalConfigById` it has no fallback: 'osteo' gives 'Ostéopathe', an unknown id undefined,
 * so that no wrong specialty gets stored.
 */
export const medicalIdToCanonicalLabel = (id: string): string | undefined =>
  isMedicalSpecialtyId(id) ? MEDICAL_CANONICAL_LABELS[id] : undefined;
