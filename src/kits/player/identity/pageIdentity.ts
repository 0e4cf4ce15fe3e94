/** The mood and the header texts of a player's pages. */
import type { JoueurAgeGroup, JoueurGenderVisual, JoueurPageIdentity } from '@/design/joueurIdentity';
import { PLAYER_DARK } from '@/design/playerThemeColors';

/**
 * The colours that the resolver spreads into an identity as one block.
 */
export type JoueurAccentSet = Pick<JoueurPageIdentity, 'accent' | 'accentBright' | 'soft' | 'glow'>;

const ACCENTS: JoueurAccentSet = {
  accent: PLAYER_DARK.accent,
  accentBright: PLAYER_DARK.accentAlt,
  soft: PLAYER_DARK.accentSoft,
  glow: PLAYER_DARK.accentGlow,
};

// Age and gender change words and shapes, never the colours: those are the player's own choice.
export const JOUEUR_GENDER_ACCENTS = { male: ACCENTS, female: ACCENTS, neutral: ACCENTS } as const;
/**
 * Looked up by age, then by gender. All the paths end at the same ACCENTS object, so an edit there
 * changes every combination.
 */
export const JOUEUR_AGE_GENDER_ACCENTS = {
  youth: JOUEUR_GENDER_ACCENTS,
  teen: JOUEUR_GENDER_ACCENTS,
  adult: JOUEUR_GENDER_ACCENTS,
} as const;

/**
 * Spread into each mood below. Its keys also shape JoueurAgeMood, so a key added here must exist
 * in JoueurPageIdentity or the Pick won't compile.
 */
const GROUNDS = {
  wash: [PLAYER_DARK.bgElevated, PLAYER_DARK.bg, PLAYER_DARK.bg],
  band: PLAYER_DARK.bgElevated,
  shellBg: PLAYER_DARK.bg,
  ink: PLAYER_DARK.text,
  inkMuted: PLAYER_DARK.textMuted,
  surface: PLAYER_DARK.surface,
  elevated: PLAYER_DARK.surfaceRaised,
  border: PLAYER_DARK.border,
} as const;

export interface JoueurAgeMood
  extends Pick<JoueurPageIdentity, keyof typeof GROUNDS | 'motif' | 'density' | 'radius' | 'hudLabel'> {
  /**
   * Like `label` and `motion`, this describes the mood alone: the resolver takes the three out
   * before it builds the identity.
   */
  id: JoueurAgeGroup;
  label: string;
  motion: 'bouncy' | 'snappy';
}

/**
 * Each hudLabel is a default that a text with its own replaces: a teen keeps "MODE CALME", while a
 * girl in the youth group gets "JEUX FILLE".
 */
export const JOUEUR_AGE_MOODS: Readonly<Record<JoueurAgeGroup, JoueurAgeMood>> = {
  youth: {
    id: 'youth',
    label: 'AVENTURE',
    motif: 'dots',
    density: 'playful',
    radius: 28,
    motion: 'bouncy',
    hudLabel: 'PETIT JEU',
    ...GROUNDS,
  },
  teen: {
    id: 'teen',
    label: 'CARRIÈRE',
    motif: 'grid',
    density: 'hud',
    radius: 18,
    motion: 'snappy',
    hudLabel: 'MODE CALME',
    ...GROUNDS,
  },
  adult: {
    id: 'adult',
    label: 'PRO',
    motif: 'stripes',
    density: 'pro',
    radius: 14,
    motion: 'snappy',
    hudLabel: 'MON ÉQUIPE',
    ...GROUNDS,
  },
};

/**
 * A text without its own hudLabel must leave the key out. Spread after the mood, a key set to
 * undefined would erase the mood's label.
 */
type Texts = Pick<JoueurPageIdentity, 'eyebrow' | 'title' | 'support' | 'worldTag'> & { hudLabel?: string };

/**
 * The texts are functions because some titles contain the first name. "other" serves both male and
 * neutral.
 */
const TEXTS: Record<JoueurAgeGroup, Record<'female' | 'other', (firstName: string | undefined) => Texts>> = {
  youth: {
    female: name => ({
      eyebrow: 'ÎLE FILLE',
      hudLabel: 'JEUX FILLE',
      title: name ? `Salut ${name} !` : 'Ton île magique',
      support: 'Collecte des étoiles, gagne des défis doux, joue à ton rythme.',
      worldTag: 'FILLE · -13',
    }),
    other: name => ({
      eyebrow: 'ÎLE GARÇON',
      hudLabel: 'JEUX GARÇON',
      title: name ? `Go ${name} !` : 'Ton terrain secret',
      support: 'Collecte des étoiles, relève des défis fun, explore ton terrain.',
      worldTag: 'GARÇON · -13',
    }),
  },
  teen: {
    female: name => ({
      eyebrow: 'CARRIÈRE FILLE',
      title: name ? `${name} · QG` : 'Ton QG calme',
      support: 'Division, missions, stats — progression douce, ambiance jeu sérieux.',
      worldTag: 'FILLE · 13-17',
    }),
    other: name => ({
      eyebrow: 'CARRIÈRE GARÇON',
      title: name ? `${name} · QG` : 'Ton QG classé',
      support: 'Division, missions, stats — construis ta carrière sans bruit inutile.',
      worldTag: 'GARÇON · 13-17',
    }),
  },
  adult: {
    // The adult texts take no name, so "Inès Caron" still gives "PRO · JOUEUSE".
    female: () => ({
      eyebrow: JOUEUR_AGE_MOODS.adult.label,
      title: 'PRO · JOUEUSE',
      support: 'Forme · carte · coach — cockpit performance féminine.',
      worldTag: 'FEMME · 18+',
    }),
    other: () => ({
      eyebrow: JOUEUR_AGE_MOODS.adult.label,
      title: 'MODE PRO.',
      support: 'Forme · carte · coach session — ton cockpit de jeu.',
      worldTag: 'HOMME · 18+',
    }),
  },
};

interface Player {
  ageGroup: JoueurAgeGroup;
  gender: JoueurGenderVisual;
  displayName?: string;
}

/**
 * The order of the spreads matters: the texts come after the mood so that their hudLabel wins.
 */
export function resolveJoueurPageIdentity({ ageGroup, gender, displayName = '' }: Player): JoueurPageIdentity {
  const { id: _id, label: _label, motion: _motion, ...mood } = JOUEUR_AGE_MOODS[ageGroup];
  // Only the first word is kept: "  Léa \t Martin " gives "Léa". A blank name splits into one
  // empty string, which is falsy and so selects the title without a name.
  const [firstName] = displayName.trim().split(/\s+/);
  const isFemale = gender === 'female';
  return {
    ageGroup,
    gender,
    ...JOUEUR_AGE_GENDER_ACCENTS[ageGroup][gender],
    ...mood,
    ...TEXTS[ageGroup][isFemale ? 'female' : 'other'](firstName),
    genderLabel: isFemale ? 'JOUEUSE' : 'JOUEUR',
  };
}
