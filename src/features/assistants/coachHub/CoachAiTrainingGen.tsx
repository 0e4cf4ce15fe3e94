/*
 * Turns a coach's typed request into a training session and gets it into the calendar. The request
 * goes to the server, and an empty answer is replaced by a session composed on the device; a
 * recommended plan can fill the same `session` state without any request. The preview reads that
 * state, and applying it takes one of two paths: a session with a `trainingId` is merged into that
 * training's stored plan, while one without it opens the event form, whose new event then receives
 * the plan.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { showFailure, useCommand } from '@/core/useCommand';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CreateTeamEventScreen } from '@/features/events/create/CreateTeamEventScreen';
import { formatCount } from '@/i18n/format';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTheme, useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { PressableSpring } from '@/motion/PressableSpring';
import { teamEventsService } from '@/services/events/teamEventsService';
import { aiTrainingService } from '@/services/training/aiTrainingService';
import { SessionPhases } from '../coachSession/SessionPhases';
import {
  FIRST_WISH,
  type GeneratedSession,
  localSession,
  minutesOf,
  notesOf,
  notesWith,
  recommendedSession,
  requestOf,
  sessionFrom,
} from '../coachSession/sessionRequest';
import { RecommendedSession } from './RecommendedSession';

/**
 * Each press appends one of these to the request, so "Pressing" then "Bloc bas" gives "Pressing,
 * Bloc bas". That text is parsed for a single theme, and `bloc_bas` wins there because it is tried
 * before `pressing`. The texts are React keys too, so they must differ.
 */
const WISHES = ['Pressing', 'Conservation', 'Finition', 'Bloc bas'];

/** Has a session written from the coach's own words, and puts it into the calendar by the usual form of an event. */
export function CoachAiTrainingGen({ profile, onBack }: { profile: User; onBack: () => void }) {
  // A blank id counts as no club: the recommendation is then left out and `generate` refuses.
  const clubId = profile.profile.club_id?.trim() || undefined;
  const { teamId } = useCoachTheme();
  const squad = useCoachSquad(clubId);
  // Goes into the wish as text. An empty squad gives "0", for which `requestOf` puts 18.
  const players = squad.teamMembers.length;
  // One command serves both `generate` and `addTo`, so while either runs the two buttons are
  // disabled.
  const { run, isBusy } = useCommand();
  const [request, setRequest] = useState('');
  // Set only once an answer is there, so a failed generation leaves the former session on show.
  const [session, setSession] = useState<GeneratedSession>();
  // Swaps the whole pane for the event form. Request and session live in this component, so they
  // are still there when the coach comes back from the form.
  const [isPlanning, setPlanning] = useState(false);
  const { soft, accentInk } = useCoachTokens();

  const generate = () =>
    run('Génération échouée.', async () => {
      if (!clubId) throw new Error('Rejoignez d’abord un club : la séance est faite pour ses joueurs.');
      // Everything but the prompt and the head count is a default: "pressing 60min" gives 60
      // minutes and a tactical objective, while a text that names neither keeps 90 minutes and
      // `technique`.
      const wish = { ...FIRST_WISH, prompt: request, players: String(players) };
      const asked = requestOf(wish);
      const { phases } = await aiTrainingService.generateCollective({ club_id: clubId, team_id: teamId, ...asked });
      // Only an empty list of phases leads to the local session; a rejected call never gets this
      // far. `sessionFrom` takes the same `asked` that was sent, so the labels agree with the
      // request.
      setSession(phases.length > 0 ? sessionFrom(phases, asked) : localSession(wish));
    });

  // Runs when the event exists already. A failure to store the plan is therefore caught and
  // reported on its own, and the pane is left either way.
  async function keepPlan(eventId: string, planned: GeneratedSession): Promise<void> {
    // Phases without a length add up to 0, which is stored as no duration at all.
    const plan = { focus: planned.focus, notes: notesOf(planned), duration_min: minutesOf(planned) || undefined };
    try {
      await teamEventsService.updateSessionPlan(eventId, plan, { user: profile });
      showDone('Succès', 'La séance a été ajoutée au calendrier.');
    } catch (failure) {
      showFailure(failure, { title: 'L’entraînement est créé, sans ses exercices' });
    }
    onBack();
  }

  /** Into the training that is planned already, below what the coach has noted there. */
  const addTo = (trainingId: string, planned: GeneratedSession) =>
    run('Ajout impossible.', async () => {
      // Read at the moment of adding, so the merge starts from the notes as they are stored now.
      // Without an event or a plan, `stored` is undefined and the new session stands alone;
      // otherwise its other fields stay and a focus that the coach has set wins.
      const { session_plan: stored } = (await teamEventsService.getById(trainingId)) ?? {};
      const plan = {
        ...stored,
        focus: stored?.focus || planned.focus,
        notes: notesWith(planned, stored?.notes ?? ''),
        duration_min: minutesOf(planned),
      };
      await teamEventsService.updateSessionPlan(trainingId, plan, { user: profile }, stored);
      showDone('Succès', 'Les exercices sont dans le prochain entraînement.');
      // Reached only after the update succeeded, so a failure keeps the session on screen for
      // another try.
      onBack();
    });

  // Only `recommendedSession` sets a `trainingId`, so a session from `generate` takes the way
  // through the form.
  function apply(planned: GeneratedSession): void {
    if (planned.trainingId) void addTo(planned.trainingId, planned);
    else setPlanning(true);
  }

  // Has to stay below the hooks, which must run in the same order on every render.
  if (session && isPlanning)
    return (
      <CreateTeamEventScreen
        variant="coach"
        chosen={{ type: 'training', title: session.focus, texts: { title: session.focus } }}
        onBack={() => setPlanning(false)}
        onCreated={eventId => void keepPlan(eventId, session)}
      />
    );
  return (
    <CoachPane title="Générateur de Séance" onBack={onBack}>
      <CoachChapterScroll>
        <ReadFailedBanner error={squad.error} onRetry={squad.refresh} />
        {clubId && !session && (
          <RecommendedSession
            profile={profile}
            clubId={clubId}
            onChoose={plan => setSession(recommendedSession(plan))}
          />
        )}
        <CoachSectionCard
          title="Que souhaitez-vous travailler ?"
          body="Décrivez vos objectifs physiques, techniques ou tactiques."
        >
          <View style={styles.form}>
            <CoachFormField
              hideLabel
              label="Que souhaitez-vous travailler ?"
              placeholder="Ex: Bloc bas 90min, pressing haut, haute intensité…"
              multiline
              value={request}
              onChangeText={setRequest}
            />
            <View style={styles.wishes}>
              {WISHES.map(wish => (
                <PressableSpring
                  key={wish}
                  accessibilityRole="button"
                  haptic
                  onPress={() => setRequest(typed => (typed ? `${typed}, ${wish}` : wish))}
                  style={[styles.wish, { backgroundColor: soft }]}
                >
                  <CoachText variant="caption" style={{ color: accentInk }}>
                    {wish}
                  </CoachText>
                </PressableSpring>
              ))}
            </View>
            <CoachButton
              label="Générer la séance"
              busy={isBusy}
              disabled={isBusy || !request.trim()}
              onPress={generate}
            />
          </View>
        </CoachSectionCard>
        {session && (
          <CoachSectionCard
            title={session.focus}
            body={`${minutesOf(session)} min · ${formatCount(session.phases.length, 'phase')}`}
          >
            <View style={styles.form}>
              <SessionPhases session={session} prompt={request} />
              <CoachButton label="Appliquer au calendrier" disabled={isBusy} onPress={() => apply(session)} />
            </View>
          </CoachSectionCard>
        )}
      </CoachChapterScroll>
    </CoachPane>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.md, marginTop: spacing.md },
  wishes: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  wish: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
  },
});
