/** One player's week, by the skills of their position. */
import type { IndividualSkill, IndividualTrainingPlan } from '@/core/records/tactics';
import type { User } from '@/core/records/user';
import { INDIVIDUAL_SKILL_LABELS } from '@/core/tactics/smartTacticsConstants';
import { now } from '@/core/time';
import { tacticsId } from './tacticsId';

/**
 * Besides serving the 'Milieu' entry below, this is the fallback for a player whose position is
 * unset or not in the map, so a plan's focus is never empty.
 */
const MIDFIELDER: IndividualSkill[] = ['passing', 'vision', 'decision_making', 'ball_control'];

const POSITION_SKILLS = new Map<string | undefined, IndividualSkill[]>([
  ['Gardien', ['decision_making', 'vision', 'agility']],
  ['Défenseur', ['defensive_positioning', 'heading', 'strength', 'acceleration']],
  ['Milieu', MIDFIELDER],
  ['Attaquant', ['shooting', 'dribbling', 'acceleration', 'weak_foot']],
]);

/**
 * Typed as a full Record, so a skill added to IndividualSkill won't compile until it has drills
 * here. Plans take these arrays by reference: changing a session's drills in place would change
 * them for later plans too.
 */
const DRILLS: Record<IndividualSkill, string[]> = {
  weak_foot: ['Finitions pied faible', 'Passes courtes pied faible'],
  shooting: ['Frappe en mouvement', '1v1 gardien'],
  passing: ['Triangles sous pression', 'Passes longues ciblées'],
  dribbling: ['1v1 couloirs', 'Changements de rythme'],
  ball_control: ['Contrôle orientation', 'Ballon sous pression'],
  speed: ['Sprints 20 m', 'Relais'],
  acceleration: ['Départs arrêtés', 'Premiers appuis'],
  strength: ['Gainage + contacts', 'Duels protégés'],
  agility: ['Slalom + appui', 'Changements de direction'],
  heading: ['Centres + reprise', 'Duels aériens'],
  crossing: ['Centres 1er ballon', 'Centres 2e poteau'],
  defensive_positioning: ['Couverture / marquage', 'Bloc bas'],
  decision_making: ['Scénarios vidéo', 'Choix sous timer'],
  vision: ['Scan avant réception', 'Passes 3e homme'],
  explosiveness: ['Pliométrie courte', 'Démarrages'],
};

/**
 * One session is planned for each day listed, so the length of this list sets the length of the
 * week.
 */
const DAYS = ['Lun', 'Mer', 'Ven', 'Sam'];
const MOST_SKILLS = 5;
const SESSION_MINUTES = 45;

interface PlanInput {
  player: Pick<User, 'uid' | 'profile'>;
  weak_areas?: readonly IndividualSkill[];
}

export function generateIndividualTrainingPlan({ player, weak_areas = [] }: PlanInput): IndividualTrainingPlan {
  const ofPosition = POSITION_SKILLS.get(player.profile.position) ?? MIDFIELDER;
  // Weak areas are spread first, so they lead the focus and the cut at MOST_SKILLS falls on the
  // skills of the position. The Set drops a repeated skill and keeps its first place: a 'Gardien'
  // with weak areas speed and vision gets speed, vision, decision_making, agility.
  const focus = [...new Set([...weak_areas, ...ofPosition])].slice(0, MOST_SKILLS);
  const today = now();
  return {
    id: tacticsId('st'),
    player_uid: player.uid,
    focus,
    weekly_sessions: DAYS.flatMap((day, index) => {
      // The modulo starts the focus again when it is shorter than the week. With the three skills
      // of a 'Gardien', Lun, Mer and Ven take one each and Sam returns to decision_making.
      const skill = focus[index % focus.length];
      return skill
        ? [
            {
              day,
              title: `Séance : ${INDIVIDUAL_SKILL_LABELS[skill]}`,
              drills: DRILLS[skill],
              duration_min: SESSION_MINUTES,
            },
          ]
        : [];
    }),
    created_at: today,
    updated_at: today,
  };
}
