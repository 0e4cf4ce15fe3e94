/** The checklist of an event, as changes of whatever is stored by then. */
import type { EventTask } from '@/core/records/teamEvent';
import { now } from '@/core/time';

type Change = (tasks: readonly EventTask[]) => readonly EventTask[];

/** Sets what the coach saw in the row, so that a write that is repeated changes nothing back. */
export const taskMarked =
  ({ id, done }: EventTask): Change =>
  tasks =>
    tasks.map(task => (task.id === id ? { ...task, done: !done } : task));

const task = (prefix: string, kind: EventTask['kind'], label: string): EventTask => ({
  id: `${prefix}_${now().getTime()}`,
  kind,
  label,
  assignee_uids: [],
  done: false,
});

/** Somebody else may have been faster, or a driver has brought the carpool's task. */
export function withUsualTasks(): Change {
  const usual = [
    task('t_carpool', 'carpool', 'Covoiturage'),
    task('t_eq', 'equipment', 'Matériel'),
    task('t_snack', 'snacks', 'Collation'),
  ];
  return tasks => (tasks.length > 0 ? tasks : usual);
}
