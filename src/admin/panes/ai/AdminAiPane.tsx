import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { adminAiLocalFootnote } from '@/features/assistants/honestyCopy';
import { showMessage } from '@/platform/dialog';
import type { AdminNavigate } from '../../data/adminNav';
import { canAdminUi } from '../../data/adminRoles';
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
import { adminService } from '../../service/adminService';
import {
  ADMIN_AI_AGENTS,
  type AdminAiAgent,
  type AdminPreparedAction,
  answerQuery,
  buildAdminInsights,
  buildPrepared,
} from './adminAiRules';

export function AdminAiPane({ onNavigate }: { onNavigate: AdminNavigate }) {
  const { stats, users, clubs, payments, workQueue, refresh } = useAdminData();
  const { firebaseUser, profile } = useAuth();
  const { run, isRowBusy } = useCommand();
  const [agent, setAgent] = useState<AdminAiAgent>('admin');
  const [question, setQuestion] = useState('');
  const [answer, setAnswer] = useState('');
  const [prepared, setPrepared] = useState<AdminPreparedAction[]>([]);

  const records = useMemo(
    () => ({
      pendingVerifications: stats?.pendingVerifications ?? 0,
      users,
      clubs,
      payments,
      workCount: workQueue.length,
    }),
    [stats, users, clubs, payments, workQueue],
  );
  const insights = useMemo(() => buildAdminInsights(records), [records]);

  async function approve(uid: string): Promise<void> {
    await adminService.validateProfile(uid, 'approve');
    await refresh();
  }
  async function reload(): Promise<void> {
    if (!(await refresh())) throw new Error('Les données n’ont pas pu être rechargées.');
  }
  const prepare = (query: string) =>
    setPrepared(
      buildPrepared(query, agent, records, {
        approve: canAdminUi(profile?.email, 'edit_users') ? approve : undefined,
        refresh: reload,
      }),
    );
  function runQuery(): void {
    const query = question.trim().toLowerCase();
    prepare(query);
    setAnswer(answerQuery(query, records));
  }
  function prepareAll(): void {
    prepare('');
    setAnswer('Actions préparées — confirmez chacune.');
  }

  function executePrepared({ id, title, detail, section, run: work }: AdminPreparedAction): void {
    if (!work) {
      if (section) onNavigate(section);
      return;
    }
    confirmAdminAction(title, detail, () =>
      run({ row: id, fallback: 'Échec' }, async () => {
        await work();
        setPrepared(before => before.filter(action => action.id !== id));
        void showMessage('OK', 'Action exécutée.');
      }),
    );
  }

  return (
    <AdminPaneScroll>
      <AdminPaneHeader title="Korvel Admin AI" subtitle={adminAiLocalFootnote()} />
      <ChipRow label="Agent">
        {ADMIN_AI_AGENTS.map(({ id, label }) => (
          <Chip key={id} label={label} active={agent === id} onPress={() => setAgent(id)} />
        ))}
      </ChipRow>

      <AdminCard>
        <AdminText variant="h2" style={styles.bold}>
          Admin Insights
        </AdminText>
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
                {`Impact : ${impact}`}
              </AdminText>
            </View>
            <AdminBadge label={action} tone="accent" />
          </AdminPressable>
        ))}
      </AdminCard>

      <AdminCard>
        <AdminText variant="h2" style={styles.bold}>
          Poser une question
        </AdminText>
        <Field
          hideLabel
          label="Question"
          placeholder="Combien de clubs à valider ?"
          value={question}
          onChangeText={setQuestion}
          onSubmitEditing={runQuery}
        />
        <View style={styles.buttons}>
          <AdminButton label="Analyser + préparer" onPress={runQuery} />
          <AdminButton variant="soft" label="Préparer actions" onPress={prepareAll} />
        </View>
        {answer ? <AdminText role="status">{answer}</AdminText> : null}
      </AdminCard>

      {prepared.length > 0 && (
        <AdminCard>
          <AdminText variant="h2" style={styles.bold}>
            Actions préparées
          </AdminText>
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
          {!firebaseUser && (
            <AdminText variant="caption" muted>
              Session requise pour muter.
            </AdminText>
          )}
        </AdminCard>
      )}
    </AdminPaneScroll>
  );
}

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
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
