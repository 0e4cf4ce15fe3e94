/*
 * Answers an operator's questions and proposes actions, working from the figures that useAdminData
 * has loaded. One memoized object, known, feeds the rule functions: the insights follow it on each
 * change, while the answer and the prepared list are computed on request and kept in state, so
 * they reflect the figures of that moment until asked for again. A prepared action either opens a
 * section or, when it carries work, passes through a confirmation and useCommand before leaving
 * the list.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { adminAiLocalFootnote } from '@/features/assistants/honestyCopy';
import type { AdminNavigate } from '../../data/adminNav';
import { confirmAdminAction } from '../../data/confirmAdminAction';
import { useAdminData } from '../../data/useAdminData';
import { AdminBadge } from '../../kit/AdminBadge';
import { AdminButton } from '../../kit/AdminButton';
import { AdminCard, AdminPaneHeader } from '../../kit/AdminCard';
import { Chip, ChipRow } from '../../kit/AdminChip';
import { AdminPaneScroll } from '../../kit/AdminPaneScroll';
import { AdminText } from '../../kit/AdminText';
import { AdminPressable } from '../../kit/adminMotion';
import { ADMIN_TOKENS, adminLayout, adminRadius, adminSpace } from '../../kit/adminTokens';
import {
  ADMIN_AI_AGENTS,
  type AdminAiAgent,
  type AdminPreparedAction,
  answerQuery,
  buildAdminInsights,
  buildPrepared,
} from './adminAiRules';

export function AdminAiPane({ onNavigate }: { onNavigate: AdminNavigate }) {
  const { figures, counts, workCount, workQueue, refresh } = useAdminData();
  const { run, isRowBusy } = useCommand();
  const [agent, setAgent] = useState<AdminAiAgent>('admin');
  const [question, setQuestion] = useState('');
  const [answer, setAnswer] = useState('');
  const [prepared, setPrepared] = useState<AdminPreparedAction[]>([]);

  // Figures that haven't arrived count as 0, so an answer given before then states zero accounts
  // and zero clubs. The memo keeps the same object between renders, which spares the insights a
  // rebuild on each keystroke in the question field.
  const known = useMemo(
    () => ({
      users: figures?.stats.users ?? 0,
      clubs: figures?.stats.clubs ?? 0,
      verifiedClubs: figures?.verifiedClubs ?? 0,
      suspendedClubs: figures?.suspendedClubs ?? 0,
      counts,
      workCount,
      workQueue,
    }),
    [figures, counts, workCount, workQueue],
  );
  const insights = useMemo(() => buildAdminInsights(known), [known]);

  // refresh signals failure through a falsy result, not an exception. It has to be turned into a
  // throw here, because executePrepared takes any work that resolves as done, and would drop the
  // action and announce success.
  async function reload(): Promise<void> {
    if (!(await refresh())) throw new Error('Les données n’ont pas pu être rechargées.');
  }
  // The domain is read at the moment of preparing. Choosing another chip afterwards doesn't
  // rebuild a list that is already shown.
  const prepare = (query: string) => setPrepared(buildPrepared(query, agent, known, reload));
  // Trimming and lowering the case is what buildPrepared expects: "  Clubs " is matched as
  // "clubs". A blank question becomes the empty query and so selects every kind, as prepareAll
  // does.
  function runQuery(): void {
    const query = question.trim().toLowerCase();
    prepare(query);
    setAnswer(answerQuery(query, known));
  }
  function prepareAll(): void {
    prepare('');
    setAnswer('Voici ce que vous pouvez faire.');
  }

  // The action's own run is renamed to work, since run already names the function from useCommand.
  function executePrepared({ id, title, detail, section, focusId, run: work }: AdminPreparedAction): void {
    if (!work) {
      // An action with neither work nor a section does nothing when pressed.
      if (section) onNavigate(section, focusId);
      return;
    }
    // The action's id serves as the row, the same key that isRowBusy is asked about below, so the
    // busy state belongs to one action and not to the whole list.
    confirmAdminAction({ title, body: detail }, () =>
      run({ row: id, fallback: 'Échec' }, async () => {
        // Order matters: if the work throws, the two lines after it are skipped, so the action
        // stays in the list and can be tried again.
        await work();
        // Filters the list as it stands when the work ends, not as it was at the press, because
        // another question may have replaced it meanwhile.
        setPrepared(before => before.filter(action => action.id !== id));
        showDone('C’est fait', title);
      }),
    );
  }

  return (
    <AdminPaneScroll>
      <AdminPaneHeader title="Assistant" subtitle={adminAiLocalFootnote()} />
      <ChipRow label="Domaine">
        {ADMIN_AI_AGENTS.map(({ id, label }) => (
          <Chip key={id} label={label} active={agent === id} onPress={() => setAgent(id)} />
        ))}
      </ChipRow>

      <AdminCard title="À surveiller">
        {insights.map(({ problem, impact, action, section }) => (
          <AdminPressable
            key={problem}
            accessibilityRole="button"
            onPress={() => onNavigate(section)}
            style={styles.item}
          >
            <View style={styles.texts}>
              <AdminText variant="h3">{problem}</AdminText>
              <AdminText variant="caption" muted>
                {impact}
              </AdminText>
            </View>
            <AdminBadge label={action} tone="accent" />
          </AdminPressable>
        ))}
      </AdminCard>

      <AdminCard title="Poser une question">
        <Field
          hideLabel
          label="Question"
          placeholder="Combien de clubs à valider ?"
          value={question}
          onChangeText={setQuestion}
          onSubmitEditing={runQuery}
        />
        <View style={styles.buttons}>
          <AdminButton label="Répondre" onPress={runQuery} />
          <AdminButton variant="soft" label="Que faire ?" onPress={prepareAll} />
        </View>
        {answer ? <AdminText role="status">{answer}</AdminText> : null}
      </AdminCard>

      {prepared.length > 0 && (
        <AdminCard title="À faire">
          {prepared.map(action => (
            <View key={action.id} style={styles.item}>
              <View style={styles.texts}>
                <AdminText variant="h3">{action.title}</AdminText>
                <AdminText variant="caption" muted>
                  {action.detail}
                </AdminText>
              </View>
              <AdminButton
                variant={action.run ? 'primary' : 'soft'}
                label={action.run ? 'Exécuter' : 'Ouvrir'}
                accessibilityLabel={`${action.run ? 'Exécuter' : 'Ouvrir'} : ${action.title}`}
                disabled={isRowBusy(action.id)}
                onPress={() => executePrepared(action)}
              />
            </View>
          ))}
        </AdminCard>
      )}
    </AdminPaneScroll>
  );
}

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: adminSpace.md,
    minHeight: adminLayout.listRowMinHeight,
    padding: adminSpace.md,
    borderRadius: adminRadius.md,
    backgroundColor: ADMIN_TOKENS.surfaceMuted,
  },
  texts: { flex: 1, gap: 2, minWidth: 0 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});
