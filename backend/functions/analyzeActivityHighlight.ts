/*
 * Marks a player's own activity as analyzed and stores a summary built from its logged minutes,
 * goals and assists. It requires a signed-in player and an activity with a video address.
 */
import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { missing, refusal, signedIn } from './shared/rights.ts';
import { number, text } from './shared/stored.ts';

/** Nothing looks at videos here: the summary repeats what the player logged and says so. */
export const analyzeActivityHighlight: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { records, now } = context.backend;
  const input = new Input(data);
  const path = `player_activities/${input.id('activityId')}`;
  const activity = records.get(path);
  // Someone else's activity gets the same answer as one that doesn't exist, so the reply doesn't
  // reveal that it is there.
  if (!activity || activity.player_uid !== uid) throw missing('Activité introuvable');
  if (!text(activity.video_url)) throw refusal('Ajoutez une vidéo à cette activité pour la faire analyser.');
  // A repeated request keeps the first summary and date; force rebuilds it, for instance after the
  // logged figures have changed.
  if (activity.analysis_status === 'analyzed' && !input.flag('force')) return {};
  records.update(path, {
    analysis_status: 'analyzed',
    analysis_summary_fr: `Réponse locale : la vidéo n’a pas été visionnée. D’après ta saisie : ${number(activity.duration_min)} min, buts : ${number(activity.goals)}, passes décisives : ${number(activity.assists)}.`,
    analyzed_at: now(),
  });
  return {};
};
