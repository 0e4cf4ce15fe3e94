/** The sessions that the composer picks from. A material of "—" means none. */

export type CoachPlanDifficulty = 'facile' | 'moyen' | 'difficile';

/**
 * One step of a session. The order of the steps in the array is the order in which the notes list
 * them, one bullet each: "• Finition (20 min) : Dernier tiers — 1 touche et reprise [Mini-buts,
 * chasubles]".
 */
export interface CoachPlanBlock {
  /**
   * Opens the bullet in the notes exactly as written. It is no key: 'Échauffement' and
   * 'Activation' each recur in several sessions, so a block can be told apart only together with
   * its session.
   */
  label: string;
  /** 0 for a step that is no exercise. */
  minutes: number;
  /**
   * In the notes, dashes and spaces at the start are stripped, and if nothing is left the colon
   * goes too. Dashes further in stay as they are, unlike those in the focus and the reason of a
   * plan, which are turned into middle dots.
   */
  objective: string;
  /**
   * Shown in square brackets at the end of the bullet. Left out, blank, "-" and "—" all give no
   * bracket, and a session whose minutes add up to 0 shows none at all. The steps of the empty
   * plan leave it out.
   */
  material?: string;
}

/**
 * Both tables below are checked against this shape with `satisfies`, which keeps their exact keys.
 * The composer derives its archetype types from those keys, so a new row widens the type by
 * itself, and renaming a key makes the code that picks it fail to compile. A plan receives the
 * very blocks array of its row, not a copy, so changing it in place would alter later plans as
 * well; the readonly types guard against that.
 */
export interface CoachArchetype {
  /**
   * Used by coachArchetypeLabel, and in the title of a training plan, as in "Entraînement ·
   * Technique · 76 min". The title of a match plan names the opponent instead, so there the label
   * shows only through coachArchetypeLabel.
   */
  label: string;
  /**
   * Longer than the label and copied into the plan, where the notes print it after "Focus : ". Any
   * "—" in it would appear there as a middle dot.
   */
  focus: string;
  /**
   * Copied into the plan. With three form alerts or more, the composer sets 'facile' on a training
   * whatever stands here, but leaves a match preparation at its own value. The recovery session is
   * 'facile' already.
   */
  difficulty: CoachPlanDifficulty;
  /**
   * No total is stored beside the blocks; the composer adds up their minutes, so changing one
   * duration also corrects the title and the total. The technical session gives 10 + 18 + 20 + 18
   * + 10 = 76 minutes, the pre-match activation 12 + 10 + 10 + 8 + 10 = 50. At least one block
   * needs minutes above 0, or the notes drop durations and material for the whole session.
   */
  blocks: readonly CoachPlanBlock[];
}

/** A training by what it works on. */
// biome-ignore format: a table reads best with one row a line
export const COACH_TRAINING_ARCHETYPES = {
  technical: {
    label: 'Technique', focus: 'Technique individuelle et finition', difficulty: 'moyen',
    blocks: [
      { label: 'Échauffement', minutes: 10, objective: 'Mobilité + touches de balle', material: 'Cônes' },
      { label: 'Atelier technique', minutes: 18, objective: 'Contrôle orienté, passes courtes sous pression', material: 'Ballons, mini-buts' },
      { label: 'Finition', minutes: 20, objective: 'Dernier tiers — 1 touche et reprise', material: 'Mini-buts, chasubles' },
      { label: 'Jeu réduit', minutes: 18, objective: '4v4+2 — finition sous pression', material: 'Chasubles' },
      { label: 'Retour au calme', minutes: 10, objective: 'Étirements + débrief', material: '—' },
    ],
  },
  tactical: {
    label: 'Tactique', focus: 'Bloc tactique et organisation', difficulty: 'difficile',
    blocks: [
      { label: 'Échauffement', minutes: 10, objective: 'Activation + consignes du jour', material: 'Cônes' },
      { label: 'Situations tactiques', minutes: 22, objective: 'Compacité, déplacements et couvertures', material: 'Chasubles, cônes' },
      { label: 'Opposé réduit', minutes: 22, objective: '8v8 — respect du plan collectif', material: 'Chasubles, buts' },
      { label: 'Consignes match', minutes: 12, objective: 'Reprise des principes pour le prochain match', material: 'Tableau (optionnel)' },
      { label: 'Retour au calme', minutes: 10, objective: 'Retour au calme', material: '—' },
    ],
  },
  physical: {
    label: 'Physique', focus: 'Charge physique contrôlée', difficulty: 'moyen',
    blocks: [
      { label: 'Échauffement', minutes: 12, objective: 'Course progressive + mobilité', material: 'Cônes' },
      { label: 'Circuit athlétique', minutes: 20, objective: 'Intermittent court, changements de direction', material: 'Cônes, plots' },
      { label: 'Duels et transitions', minutes: 18, objective: 'Efforts répétés avec récupération active', material: 'Chasubles' },
      { label: 'Jeu réduit intensif', minutes: 15, objective: '5v5 — rythme élevé', material: 'Mini-buts' },
      { label: 'Retour au calme', minutes: 10, objective: 'Étirements dynamiques', material: '—' },
    ],
  },
  recovery: {
    label: 'Récupération', focus: 'Récupération active', difficulty: 'facile',
    blocks: [
      { label: 'Échauffement', minutes: 10, objective: 'Marche + mobilité articulaire', material: '—' },
      { label: 'Circuit léger', minutes: 15, objective: 'Technique à faible intensité', material: 'Ballons' },
      { label: 'Jeu réduit', minutes: 20, objective: '4v4 sans contact — plaisir et touches', material: 'Mini-buts' },
      { label: 'Récupération', minutes: 15, objective: 'Étirements + respiration', material: 'Tapis (optionnel)' },
      { label: 'Retour au calme', minutes: 10, objective: 'Hydratation + débrief', material: '—' },
    ],
  },
  collective: {
    label: 'Collectif', focus: 'Remise en route collective', difficulty: 'moyen',
    blocks: [
      { label: 'Échauffement', minutes: 12, objective: 'Rondo + mobilité', material: 'Ballons' },
      { label: 'Conservation', minutes: 15, objective: 'Passes en triangle et third man', material: 'Cônes' },
      { label: 'Bloc collectif', minutes: 18, objective: 'Compacité et déplacements synchronisés', material: 'Chasubles, cônes' },
      { label: 'Opposé', minutes: 20, objective: '7v7 — respect du bloc', material: 'Chasubles, buts' },
      { label: 'Retour au calme', minutes: 10, objective: 'Retour au calme', material: '—' },
    ],
  },
} as const satisfies Record<string, CoachArchetype>;

/** The last session before a match. */
// biome-ignore format: a table reads best with one row a line
export const COACH_MATCH_PREP_ARCHETYPES = {
  activation: {
    label: 'Activation', focus: 'Activation pré-match', difficulty: 'facile',
    blocks: [
      { label: 'Activation légère', minutes: 12, objective: 'Mobilité, passes courtes, montée progressive', material: 'Ballons' },
      { label: 'Rondo dynamique', minutes: 10, objective: 'Prise de confiance collective', material: 'Cônes' },
      { label: 'Finitions courtes', minutes: 10, objective: '2–3 séries rapides vers le but', material: 'Mini-buts' },
      { label: 'Échauffement gardien', minutes: 8, objective: 'Réflexes et relances si GB présent', material: 'Gants (optionnel)' },
      { label: 'Brief collectif', minutes: 10, objective: 'Consignes finales avant le vestiaire', material: '—' },
    ],
  },
  tactical_brief: {
    label: 'Causerie tactique', focus: 'Causerie et consignes collectives', difficulty: 'moyen',
    blocks: [
      { label: 'Activation', minutes: 10, objective: 'Échauffement court sans fatigue', material: 'Ballons' },
      { label: 'Causerie tactique', minutes: 15, objective: 'Schéma, rôles et déclencheurs du plan', material: 'Tableau / tablette' },
      { label: 'Situations clés', minutes: 15, objective: 'Pressing, relance, couvertures — sans jeu réduit long', material: 'Chasubles, cônes' },
      { label: 'Consignes individuelles', minutes: 10, objective: 'Marquage, couloirs, consignes par poste', material: '—' },
      { label: 'Mental & focus', minutes: 8, objective: 'Objectifs du match et rituels', material: '—' },
    ],
  },
  set_pieces: {
    label: 'Coups de pied arrêtés', focus: 'Coups de pied arrêtés', difficulty: 'moyen',
    blocks: [
      { label: 'Activation', minutes: 10, objective: 'Passes et centres à faible intensité', material: 'Ballons' },
      { label: 'Corners offensifs', minutes: 12, objective: 'Trajectoires, écrans, 2e ballon', material: 'Cônes' },
      { label: 'Coups francs', minutes: 12, objective: 'Frappes directes et combinaisons', material: 'Mur factice (plots)' },
      { label: 'CPA défensifs', minutes: 12, objective: 'Marquage zone / individuel, sorties', material: 'Chasubles' },
      { label: 'Revue consignes', minutes: 8, objective: 'Responsables et déclencheurs CPA', material: '—' },
    ],
  },
  opponent_focus: {
    label: 'Focus adversaire', focus: 'Adaptation adversaire', difficulty: 'moyen',
    blocks: [
      { label: 'Activation', minutes: 10, objective: 'Montée en intensité progressive', material: 'Ballons' },
      { label: 'Analyse adverse', minutes: 12, objective: 'Forces, faiblesses et déclencheurs à exploiter', material: 'Tableau' },
      { label: 'Situations ciblées', minutes: 18, objective: 'Scénarios liés au profil adverse (transitions, CPA…)', material: 'Chasubles, cônes' },
      { label: 'Consignes pressing', minutes: 10, objective: 'Où presser, quand reculer', material: '—' },
      { label: 'Brief final', minutes: 8, objective: 'Plan A / plan B et rôles clés', material: '—' },
    ],
  },
} as const satisfies Record<string, CoachArchetype>;
