/*
 * Shows the tasks of an event as checkboxes and lets those who manage it tick them. It hands the
 * service a function from tasks to tasks instead of a finished list, so a tick doesn't carry along
 * the other rows as they were on screen. An event without tasks gives managers a button that adds
 * the usual ones, and gives others nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { choiceTraits } from '@/design/choiceTraits';
import { TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachText } from '@/kits/coach/components/CoachText';
import { PressableSpring } from '@/motion/PressableSpring';
import { teamEventsService } from '@/services/events/teamEventsService';
import { taskMarked, withUsualTasks } from './eventTasks';

interface Props {
  event: TeamEvent;
  profile: User;
  canManage: boolean;
}

/** What is left to prepare. Those who manage the event tick it off. */
export function EventChecklist({ event, profile, canManage }: Props) {
  const { t } = useTranslation();
  const { run, isBusy, isRowBusy } = useCommand();
  const tasks = event.event_tasks ?? [];
  // `row` names what is busy: the id of a task, or 'all' for the button that adds the usual tasks.
  // A tick being written therefore disables its own row and leaves the others usable.
  const change = (row: string, changed: Parameters<typeof teamEventsService.updateEventTasks>[1]) =>
    run({ row, fallback: t('common.error') }, () =>
      teamEventsService.updateEventTasks(event.id, changed, { user: profile }),
    );

  if (tasks.length === 0)
    return canManage ? (
      <CoachButton
        secondary
        label={t('coach.portal.planning.addTasks')}
        busy={isBusy}
        onPress={() => change('all', withUsualTasks())}
      />
    ) : null;
  return (
    <View>
      {tasks.map(task => {
        // The target is fixed by what this row shows. A task shown as open sets `done` to true, so
        // a second tap before the list is refreshed asks for the same result instead of undoing
        // the first.
        const toggle = () => void change(task.id, taskMarked(task));
        return (
          <PressableSpring
            key={task.id}
            {...choiceTraits('checkbox', task.done, toggle)}
            accessibilityLabel={task.label}
            disabled={!canManage || isRowBusy(task.id)}
            haptic
            style={[styles.task, isRowBusy(task.id) && styles.busy]}
          >
            <CoachText muted={!task.done} accent={task.done}>
              {`${task.done ? '✓' : '○'} ${task.label}`}
            </CoachText>
          </PressableSpring>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  task: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  busy: { opacity: 0.5 },
});
