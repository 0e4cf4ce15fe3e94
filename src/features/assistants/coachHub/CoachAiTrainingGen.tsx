import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { addDays, now } from '@/core/time';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { PressableSpring } from '@/motion/PressableSpring';
import { showMessage } from '@/platform/dialog';
import { teamEventsService } from '@/services/events/teamEventsService';
import { aiTrainingService } from '@/services/training/aiTrainingService';
import { TRAINING_OBJECTIVE_LABELS } from '@/services/training/trainingTables';

const WISHES = ['Pressing', 'Conservation', 'Finition', 'Bloc bas'];
const USUAL_PLAYERS = 18;

interface Result {
  title: string;
  summary: string;
}

/** Tomorrow at 18:30, whatever the day. */
export function nextSessionStart(at = now()): Date {
  const start = addDays(at, 1);
  start.setHours(18, 30, 0, 0);
  return start;
}

const titleOf = (objective: string): string =>
  Object.entries(TRAINING_OBJECTIVE_LABELS).find(([id]) => id === objective)?.[1] ?? (objective || 'Séance générée');

/** Has a session written from the coach's own words, and puts it into the club's calendar. */
export function CoachAiTrainingGen({ profile, onBack }: { profile: User; onBack: () => void }) {
  const clubId = profile.profile.club_id?.trim() || undefined;
  const squad = useCoachSquad(clubId);
  const players = squad.isRead ? squad.teamMembers : undefined;
  const { run, isRowBusy, isBusy } = useCommand();
  const [request, setRequest] = useState('');
  const [result, setResult] = useState<Result>();
  const { soft, accentInk } = useCoachTokens();

  function clubOrRefuse(): string {
    if (!clubId) throw new Error('Rejoignez d’abord un club : la séance est faite pour ses joueurs.');
    return clubId;
  }
  const generate = () =>
    run({ row: 'generate', fallback: 'Génération échouée.' }, async () => {
      const { objective, duration_min, phases } = await aiTrainingService.generateCollective({
        club_id: clubOrRefuse(),
        objective: 'technique',
        duration_min: 90,
        level: 'intermediate',
        player_count: players?.length || USUAL_PLAYERS,
        coach_notes: request,
      });
      setResult({ title: titleOf(objective), summary: `${duration_min} min - ${phases.length} phases` });
    });
  const apply = ({ title, summary }: Result) =>
    run({ row: 'apply', fallback: 'Ajout impossible.' }, async () => {
      const club_id = clubOrRefuse();
      if (!players) throw new Error('Les joueurs du club n’ont pas pu être lus. Réessayez.');
      await teamEventsService.create({
        title,
        description: summary,
        event_type: 'training',
        organizer_uid: profile.uid,
        organizer_name: profile.display_name,
        club_id,
        starts_at: nextSessionStart(),
        city: profile.city || 'Terrain',
        invitee_uids: players.map(({ uid }) => uid),
      });
      void showMessage('Succès', 'La séance a été ajoutée au calendrier.');
      onBack();
    });

  return (
    <CoachPane title="Générateur de Séance" onBack={onBack}>
      <CoachChapterScroll>
        <ReadFailedBanner error={squad.error} onRetry={squad.refresh} />
        <CoachSectionCard
          title="Que souhaitez-vous travailler ?"
          body="Décrivez vos objectifs physiques, techniques ou tactiques."
        >
          <View style={styles.form}>
            <CoachFormField
              hideLabel
              label="Que souhaitez-vous travailler ?"
              placeholder="Ex: Bloc bas 90min, pressing haut, dorer urid..."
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
              busy={isRowBusy('generate')}
              disabled={isBusy || !request.trim()}
              onPress={generate}
            />
          </View>
        </CoachSectionCard>
        {result && (
          <CoachSectionCard title={result.title} body={result.summary}>
            <View style={styles.form}>
              <View style={styles.when}>
                <Icon name="calendar" size={16} color={accentInk} />
                <CoachText variant="caption" muted>
                  Demain à 18:30, avec tous les joueurs du club
                </CoachText>
              </View>
              <CoachButton
                label="Appliquer au calendrier"
                busy={isRowBusy('apply')}
                disabled={isBusy}
                onPress={() => apply(result)}
              />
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
  when: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
