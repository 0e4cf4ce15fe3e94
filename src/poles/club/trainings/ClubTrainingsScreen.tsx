/*
 * Lists the club's trainings beside the attendance sheet of the selected one, and pushes the
 * detail of a training on top. The events are sorted, one of them becomes the hero in the header
 * and the others fill the list. Two ids drive the rest: selectedId opens the sheet and detailId
 * the pushed screen, independently of each other. Closing either one refreshes the list, since
 * answers may have changed behind it.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { TeamEventDetailScreen } from '@/features/events/eventScreens';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { isCalledOff } from '@/services/events/comingEvents';
import { ClubListHeading } from '../components/ClubListHeading';
import { othersThan } from '../schedule/eventCardRules';
import { useClubEvents } from '../schedule/useClubEvents';
import { AttendanceSheet } from './AttendanceSheet';
import { ClubTrainingDayHero, ClubTrainingListRow } from './ClubTrainingCards';
import {
  buildClubTrainingCardModel,
  type ClubTrainingCardModel,
  resolveClubTrainingHero,
  sortClubTrainings,
} from './clubTrainingRules';

/**
 * A running session is tested before today's, because it is usually both. Without a hero the
 * general line is shown.
 */
function subtitleOf(hero: ClubTrainingCardModel | undefined): string {
  if (hero?.isInProgress) return 'Séance en cours — présences & détail';
  return hero?.isToday ? 'Séance du jour — présences & retards' : 'Présences, retards et plan de séance';
}

const idOf = ({ id }: TeamEvent) => id;

const Hint = () => (
  <ClubText muted style={styles.hint}>
    Choisissez une séance pour ouvrir la feuille de présence.
  </ClubText>
);

/** The club's trainings, and the attendance sheet of the one that is selected. */
export function ClubTrainingsScreen() {
  const nav = useClubShellNav();
  const profile = useSessionProfile();
  const workspace = useClubWorkspace();
  const { teamRows } = workspace;
  const { events, source } = useClubEvents('training', workspace);
  // Only the id is kept, not the training, so that a refreshed list brings its new record to the
  // sheet.
  const [selectedId, select] = useState<string>();
  const [detailId, openDetail] = useState<string>();

  // The trainings are sorted before the hero is resolved, because resolveClubTrainingHero counts
  // on their order. The raw first event is kept until the end: othersThan needs it, while the
  // header needs its card model.
  const { hero, others } = useMemo(() => {
    const trainings = sortClubTrainings(events);
    const first = resolveClubTrainingHero(trainings);
    return {
      hero: first && buildClubTrainingCardModel(first, teamRows),
      others: othersThan(first, trainings),
    };
  }, [events, teamRows]);
  // Searched in all the events and not in others, because the hero can be selected too. If a
  // refresh drops the selected training, nothing is found and its sheet goes away.
  const selected = events.find(({ id }) => id === selectedId);

  // A training that was called off has no roll to call, so pressing its row opens the detail
  // instead of the sheet. selectedId is a dependency because the highlighted row depends on it;
  // the two state setters keep their identity and need no entry.
  const renderTraining = useCallback(
    (training: TeamEvent, index: number) => (
      <ClubTrainingListRow
        model={buildClubTrainingCardModel(training, teamRows)}
        index={index}
        selected={training.id === selectedId}
        onOpenPresence={() => (isCalledOff(training) ? openDetail(training.id) : select(training.id))}
        onOpenDetail={() => openDetail(training.id)}
      />
    ),
    [teamRows, selectedId],
  );

  // Serves the back button of the sheet and that of the pane around it, so both ways out refresh
  // the list.
  function closeSheet(): void {
    select(undefined);
    void source.refresh(); // the cards count the answers
  }
  // The selection is left as it is: a detail that was opened from the sheet goes back to that
  // sheet.
  function closeDetail(): void {
    openDetail(undefined);
    void source.refresh();
  }
  // The detail and the sheet are keyed by the training's id, so choosing another training mounts a
  // new one and no state carries over. The hint beside the list waits for a hero, since without
  // one the list itself says that nothing is planned. The hero is not among the rows, so when it
  // is the sole training the list is empty, and a bare View takes the place of that message.
  return (
    <ScreenStack
      pushed={detailId ? <TeamEventDetailScreen key={detailId} eventId={detailId} onBack={closeDetail} /> : undefined}
      onBack={closeDetail}
    >
      <ListBesideDetail
        onBack={closeSheet}
        empty={hero && <Hint />}
        detail={
          selected &&
          profile && (
            <AttendanceSheet
              key={selected.id}
              training={selected}
              club={workspace}
              profile={profile}
              onBack={closeSheet}
              onOpenDetail={() => openDetail(selected.id)}
            />
          )
        }
      >
        <ClubList
          refreshInCorner
          source={source}
          keyOf={idOf}
          renderRow={renderTraining}
          rows={others}
          empty={
            hero ? (
              <View />
            ) : (
              <ClubEmptyState
                icon="football"
                title="Aucune séance planifiée"
                body="Créez un entraînement pour suivre les présences (Présent / Absent / Retard / En attente)."
                actionLabel="Créer une séance"
                onAction={() => nav?.openCreate('training')}
              />
            )
          }
          header={
            <View style={styles.header}>
              <ClubBrandHeader isPaneTitle title="Entraînements" subtitle={subtitleOf(hero)} />
              {hero && (
                <ClubTrainingDayHero
                  model={hero}
                  onAction={id => (id === 'presence' ? select(hero.id) : openDetail(hero.id))}
                />
              )}
              {others.length > 0 && <ClubListHeading title="Autres séances" count={others.length} />}
            </View>
          }
        />
      </ListBesideDetail>
    </ScreenStack>
  );
}

const styles = StyleSheet.create({
  header: { gap: clubSpace.md },
  hint: { padding: clubSpace.xl, textAlign: 'center' },
});
