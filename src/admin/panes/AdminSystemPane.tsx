import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { settings } from '@/core/settings';
import { loadError, loadedValue } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SwitchRow } from '@/design/SwitchRow';
import { openLink } from '@/platform/links';
import { canAdminUi, resolveAdminUiRole } from '../data/adminRoles';
import { useDraft } from '../data/useDraft';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminButton } from '../kit/AdminButton';
import { AdminCard, AdminPaneHeader } from '../kit/AdminCard';
import { AdminLoading } from '../kit/AdminLoading';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { adminSpace } from '../kit/adminTokens';
import { usePlatformConfigEditor } from './usePlatformConfigEditor';

const Title = ({ children }: { children: string }) => (
  <AdminText variant="h2" style={styles.bold}>
    {children}
  </AdminText>
);

export function AdminSystemPane({ onPreviewUserApp }: { onPreviewUserApp: () => void }) {
  const { firebaseUser, profile, signOut } = useAuth();
  const { source, change, isBusy } = usePlatformConfigEditor();
  const config = loadedValue(source);
  const { fields, change: type, forget } = useDraft('maintenance', { message: config?.maintenance_message ?? '' });
  const email = profile?.email || firebaseUser?.email || undefined;
  const mayMaintain = canAdminUi(email, 'maintenance');
  if (source.status === 'loading') return <AdminLoading />;

  const flip = (isOn: boolean) =>
    change({
      title: isOn ? 'Activer la maintenance ?' : 'Désactiver la maintenance ?',
      body: 'Visible par tous les utilisateurs non-admin.',
      patch: { maintenance_mode: isOn },
      destructive: isOn,
    });
  const saveMessage = () =>
    change({
      title: 'Enregistrer le message maintenance ?',
      body: fields.message.slice(0, 80),
      patch: { maintenance_message: fields.message.trim() },
      onSaved: () => forget(fields),
    });

  return (
    <AdminPaneScroll>
      <AdminPaneHeader title="Système" subtitle="Config globale · RBAC UI · impersonation · site fondateurs" />
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />

      <AdminCard>
        <Title>Mode maintenance</Title>
        <SwitchRow
          label="Bloquer l’app (hors admins)"
          value={config?.maintenance_mode ?? false}
          disabled={isBusy || !config || !mayMaintain}
          onChange={flip}
        />
        <Field
          label="Message affiché"
          multiline
          editable={mayMaintain}
          value={fields.message}
          onChangeText={type('message')}
        />
        {mayMaintain && (
          <AdminButton
            variant="soft"
            label={isBusy ? '…' : 'Enregistrer message'}
            disabled={isBusy || !config}
            onPress={saveMessage}
          />
        )}
      </AdminCard>

      <AdminCard>
        <Title>Session</Title>
        <AdminText>{email ?? '—'}</AdminText>
        <View style={styles.row}>
          <AdminBadge label="claim admin" tone="accent" />
          <AdminBadge label={`UI ${resolveAdminUiRole(email)}`} />
        </View>
        <View style={styles.row}>
          {canAdminUi(email, 'impersonate') && (
            <AdminButton variant="soft" label="Voir comme utilisateur" onPress={onPreviewUserApp} />
          )}
          <AdminButton variant="ghost" label="Déconnexion" onPress={() => void signOut()} />
        </View>
      </AdminCard>

      <AdminCard>
        <Title>RBAC multi-admins (UI)</Title>
        <AdminText muted>
          Le claim Firebase `admin` reste le garde-fou serveur. Les rôles UI (super / finance / support / ops) limitent
          seulement l’affichage des actions. Pour donner un rôle à un autre administrateur, ajoutez son adresse au
          réglage des rôles admin ; le claim ne change pas.
        </AdminText>
      </AdminCard>

      {settings.siteUrl !== '' && (
        <AdminCard>
          <Title>Website fondateurs</Title>
          <AdminText muted>
            {`Bêta, trafic, e-mails et PIN fondateurs restent sur ${settings.siteUrl.replace(/^https?:\/\//, '')}/admin.`}
          </AdminText>
          <AdminButton label="Ouvrir /admin" onPress={() => void openLink(`${settings.siteUrl}/admin`)} />
        </AdminCard>
      )}
    </AdminPaneScroll>
  );
}

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});
