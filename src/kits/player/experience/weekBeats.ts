/** A typical week in each universe. */
import type { JoueurAgeGroup } from '@/design/joueurIdentity';

/**
 * One day's card. Its id is unique only within one age group's list: 'lun' occurs in the youth,
 * teen and adult weeks alike, so a view that mixes groups must add the group to its keys.
 */
export interface JoueurWeekBeat {
  id: string;
  /**
   * A French three-letter abbreviation, from 'Lun' to 'Dim', shown as it stands and also the
   * source of the id.
   */
  day: string;
  /**
   * The theme of the day in one word. It can differ between groups for the same day: Wednesday is
   * 'Covoit' for youth and teen but 'Logistique' for adults.
   */
  chip: string;
  title: string;
  body: string;
}

/**
 * Derives the id from the day, so 'Lun' becomes 'lun'. Two beats for the same day in one list
 * would therefore share an id, and rewording a day changes its id too.
 */
const beat = (day: string, chip: string, title: string, body: string): JoueurWeekBeat => ({
  id: day.toLowerCase(),
  day,
  chip,
  title,
  body,
});

/**
 * The Record type makes the compiler demand a week for every age group. Each list holds seven
 * beats from Monday to Sunday, and the array order is the only thing that carries the sequence, so
 * a new beat must be inserted at its place. In all three weeks Saturday is the match and Sunday
 * looks back.
 */
export const WEEK_BEATS: Readonly<Record<JoueurAgeGroup, readonly JoueurWeekBeat[]>> = {
  youth: [
    beat('Lun', 'Défi', 'Ton prochain défi', 'Un petit exercice pied faible. Amuse-toi et progresse.'),
    beat(
      'Mar',
      'Séance',
      'Prêt pour ton prochain entraînement ?',
      'Avec ton équipe ou à la maison. Tu confirmes en un tap.',
    ),
    beat(
      'Mer',
      'Covoit',
      'Qui te dépose ?',
      'Places restantes, message au conducteur. Simple pour toi et tes parents.',
    ),
    beat(
      'Jeu',
      'Étoiles',
      'Continue comme ça !',
      'Tu vois ta progression : défis validés, présence, petits objectifs.',
    ),
    beat('Ven', 'Prépa', 'Avant le week-end', 'Léger échauffement, chaussures prêtes, et go.'),
    beat('Sam', 'Match', 'Ton prochain match', 'Le score, tes potes, le terrain. Tu joues, Korvel suit.'),
    beat('Dim', 'Bravo', 'Bien joué cette semaine', 'Message d’équipe, photos, et demain on recommence.'),
  ],
  teen: [
    beat('Lun', 'Objectif', 'Ton prochain objectif', 'Travaille tes points faibles. Passe au niveau supérieur.'),
    beat('Mar', 'Séance', 'Entraînement ciblé', 'Présence, exercices, consignes coach. Construis ta progression.'),
    beat('Mer', 'Covoit', 'Trajet + équipe', 'Places, chat conducteur, et tu restes focus sur le match.'),
    beat('Jeu', 'Stats', 'Ton niveau cette semaine', 'Minutes, buts, passes. Défie-toi sur un indicateur clair.'),
    beat('Ven', 'Prépa', 'Améliore ta finition', 'Dernière séance légère, consignes, check matériel.'),
    beat('Sam', 'Match', 'Analyse ta performance', 'Le match, le fil, tes stats. Tu construis ton parcours.'),
    beat('Dim', 'Bilan', 'Ta progression', 'Retour coach, highlights, et objectifs pour la semaine suivante.'),
  ],
  adult: [
    beat('Lun', 'Objectif', 'Objectifs de la semaine', 'Développe ton potentiel avec des cibles mesurables.'),
    beat('Mar', 'Séance', 'Préparation', 'Charge, consignes, présence. Optimise ta performance.'),
    beat('Mer', 'Logistique', 'Covoiturage & planning', 'Trajets liés aux séances. Moins de friction, plus de focus.'),
    beat('Jeu', 'Data', 'Statistiques', 'Minutes, heatmaps, tendances. Analyse tes données.'),
    beat('Ven', 'Prépa', 'Préparation match', 'Activation, matériel, briefing. Environnement de performance.'),
    beat(
      'Sam',
      'Match',
      'Performance du dernier match',
      'Score, actions clés, historique. Les données suivent le terrain.',
    ),
    beat('Dim', 'Revue', 'Analyse & progression', 'Bilan, objectifs, et préparation du cycle suivant.'),
  ],
};
