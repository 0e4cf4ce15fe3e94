/** The theme of a universe's screens for one player. */
import { type JoueurPositionGroup, resolveJoueurPositionGroup } from '@/core/tactics/positionGroup';
import { now } from '@/core/time';
import type { JoueurAgeGroup, JoueurGenderVisual } from '@/design/joueurIdentity';
import { type JoueurThemeHints, resolveJoueurAgeGroup, resolveJoueurGenderVisual } from '../identity/themeHints';
import { experienceCopyOf, type JoueurExperienceCopy } from './experienceCopy';
import { type JoueurWeekBeat, WEEK_BEATS } from './weekBeats';

/** Paths on the product's web site. */
export interface JoueurImagery {
  hero: string;
  scene: string;
  training: string;
  accent: string;
}

/**
 * The part of a theme that depends on the age group alone. It is spread whole into the result, so
 * a field added here reaches the screens without another change.
 */
interface Style {
  visualStyle: 'warm_playful' | 'dynamic_competitive' | 'precise_performance';
  animationIntensity: 'soft' | 'high' | 'medium';
  ambiance: { glow: string; wash: string; sceneTint: string };
  scene: { kind: 'pitch_playful' | 'pitch_dynamic' | 'pitch_data'; motifs: readonly string[] };
}

export interface JoueurExperienceTheme extends Style {
  ageGroup: JoueurAgeGroup;
  gender: JoueurGenderVisual;
  position: JoueurPositionGroup;
  /**
   * Derived from the age group rather than from an age in years: youth and teen count as minors,
   * adult does not.
   */
  isMinor: boolean;
  copy: JoueurExperienceCopy;
  weekBeats: readonly JoueurWeekBeat[];
  imagery: JoueurImagery;
  positionMotif: string;
}

/**
 * Themes of one age group share these very ambiance and scene objects, as the spread copies only
 * the top level. Changing one through a theme would change it for the others.
 */
const STYLES: Record<JoueurAgeGroup, Style> = {
  youth: {
    visualStyle: 'warm_playful',
    animationIntensity: 'soft',
    ambiance: {
      glow: 'rgba(0, 140, 255, 0.38)',
      wash: 'rgba(34, 197, 94, 0.12)',
      sceneTint: 'rgba(250, 204, 21, 0.08)',
    },
    scene: { kind: 'pitch_playful', motifs: ['ballon', 'mini-terrain', 'progression', 'défis'] },
  },
  teen: {
    visualStyle: 'dynamic_competitive',
    animationIntensity: 'high',
    ambiance: {
      glow: 'rgba(0, 108, 252, 0.45)',
      wash: 'rgba(76, 139, 255, 0.16)',
      sceneTint: 'rgba(14, 165, 233, 0.1)',
    },
    scene: { kind: 'pitch_dynamic', motifs: ['terrain', 'stats', 'vitesse', 'objectifs'] },
  },
  adult: {
    visualStyle: 'precise_performance',
    animationIntensity: 'medium',
    ambiance: {
      glow: 'rgba(0, 84, 240, 0.32)',
      wash: 'rgba(15, 23, 42, 0.35)',
      sceneTint: 'rgba(148, 163, 184, 0.06)',
    },
    scene: { kind: 'pitch_data', motifs: ['heatmap', 'données', 'graphiques', 'analyse'] },
  },
};

/**
 * The entry for unknown keeps the lookup complete, so a position that matches no group still gets
 * a motif.
 */
const POSITION_MOTIFS: Record<JoueurPositionGroup, string> = {
  goalkeeper: 'Cage · réflexes · arrêts',
  defender: 'Duels · interception · placement',
  midfielder: 'Passes · vision · contrôle',
  forward: 'Finition · vitesse · but',
  unknown: 'Terrain · progression · match',
};

/** Without a second picture, everybody gets the first. */
type Pictures = [female: string, others?: string];

/**
 * Named because several places below use it; replacing the path here changes the teen pictures and
 * the forward's training picture at once.
 */
const WOMAN_MATCH = '/showcase/woman/woman-match.jpg';
const ACTION = '/images/football-action-01.jpg';
const PRO = '/images/football-pro-01.jpg';
const TEAM_PLAY: Pictures = ['/showcase/woman/woman-exp-team.jpg', '/images/football-boots-01.jpg'];

/**
 * The youth and teen accents hold one picture and so look the same for everybody; the adult accent
 * differs by gender.
 */
const AGE_PICTURES: Record<JoueurAgeGroup, Record<'hero' | 'scene' | 'accent', Pictures>> = {
  youth: {
    hero: ['/images/football-women-01.jpg', '/images/football-amateur-01.jpg'],
    scene: ['/images/football-family-01.jpg', '/images/football-pitch-01.jpg'],
    accent: ['/images/football-trophy-01.jpg'],
  },
  teen: {
    hero: [WOMAN_MATCH, ACTION],
    scene: [WOMAN_MATCH, '/images/football-match-01.jpg'],
    accent: ['/images/football-tactics-01.jpg'],
  },
  adult: {
    hero: ['/showcase/woman/woman-discover-hero.jpg', PRO],
    scene: ['/showcase/woman/woman-arena.jpg', '/images/football-stadium-night-01.jpg'],
    accent: ['/showcase/woman/woman-mercato.jpg', PRO],
  },
};

/**
 * Kept apart from the age pictures because training follows the position: a goalkeeper gets the
 * same picture at any age.
 */
const TRAINING_PICTURES: Record<JoueurPositionGroup, Pictures> = {
  goalkeeper: ['/images/football-training-01.jpg'],
  defender: ['/images/football-team-01.jpg'],
  midfielder: TEAM_PLAY,
  forward: [WOMAN_MATCH, ACTION],
  unknown: TEAM_PLAY,
};

/**
 * For a female teen goalkeeper, hero and scene are both WOMAN_MATCH, training is
 * '/images/football-training-01.jpg' and accent '/images/football-tactics-01.jpg'.
 */
function imageryOf(ageGroup: JoueurAgeGroup, position: JoueurPositionGroup, isFemale: boolean): JoueurImagery {
  // The default inside the pattern repeats the first picture when there is no second, so pick
  // always has a path to return.
  const pick = ([female, others = female]: Pictures) => (isFemale ? female : others);
  const { hero, scene, accent } = AGE_PICTURES[ageGroup];
  return { hero: pick(hero), scene: pick(scene), training: pick(TRAINING_PICTURES[position]), accent: pick(accent) };
}

/**
 * Reduces the hints to three groups first, then fills the rest of the theme by lookup, so two
 * players with the same groups get equal themes. The date matters only for the age group; pass a
 * fixed one for a repeatable result. Texts and pictures ask only whether the gender is female, so
 * neutral shares the male versions while the gender field still says 'neutral'.
 */
export function resolveJoueurExperienceTheme(hints: JoueurThemeHints = {}, asOf = now()): JoueurExperienceTheme {
  const ageGroup = resolveJoueurAgeGroup(hints, asOf);
  const gender = resolveJoueurGenderVisual(hints.gender);
  const position = resolveJoueurPositionGroup(hints.position);
  return {
    ageGroup,
    gender,
    position,
    isMinor: ageGroup !== 'adult',
    ...STYLES[ageGroup],
    copy: experienceCopyOf(ageGroup, gender === 'female'),
    weekBeats: WEEK_BEATS[ageGroup],
    imagery: imageryOf(ageGroup, position, gender === 'female'),
    positionMotif: POSITION_MOTIFS[position],
  };
}
