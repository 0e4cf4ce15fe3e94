/*
 * Gathers the maintenance switch and its message, the operator's session, and a link to the
 * founders' site. Maintenance changes go through the shared config editor, while the message is
 * typed into a local draft until it is saved. The signed-in email decides which role is described
 * and which controls are offered. Previewing the application is left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { settings } from '@/core/settings';
import { loadError, loadedValue } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SwitchRow } from '@/design/SwitchRow';
import { openLink } from '@/platform/links';
import { type AdminUiRole, canAdminUi, resolveAdminUiRole } from '../data/adminRoles';
import { useDraft } from '../data/useDraft';
import { AdminBadge } from '../kit/AdminBadge';
import { AdminButton } from '../kit/AdminButton';
import { AdminCard, AdminPaneHeader } from '../kit/AdminCard';
import { AdminLoading } from '../kit/AdminLoading';
import { AdminPaneScroll } from '../kit/AdminPaneScroll';
import { AdminText } from '../kit/AdminText';
import { adminSpace } from '../kit/adminTokens';
import { usePlatformConfigEditor } from './usePlatformConfigEditor';

/**
 * The Record type demands an entry for each AdminUiRole, so a new role does not compile until it
 * is described. These are display texts; what the pane offers is decided by canAdminUi.
 */
const UI_ROLES: Record<AdminUiRole, { name: string; tools: string }> = {
  super: { name: 'Tous les outils', tools: 'Vous voyez tous les outils de la console.' },
  finance: { name: 'Finances', tools: 'Vous exportez les listes et modifiez les clubs.' },
  support: { name: 'Support', tools: 'Vous modifiez comptes et clubs, aussi par groupes, et exportez les listes.' },
  ops: {
    name: 'Exploitation',
    tools: 'Vous ouvrez et fermez les fonctionnalités, exportez les listes et voyez Korvel comme un utilisateur.',
  },
};

export function AdminSystemPane({ onPreviewUserApp }: { onPreviewUserApp: () => void }) {
  const { firebaseUser, profile, signOut } = useAuth();
  const { source, change, isBusy } = usePlatformConfigEditor();
  const config = loadedValue(source);
  // The draft starts from the stored message, or from an empty text while there is no config. Its
  // change function is renamed to type because the editor's own change is already in scope.
  const { fields, change: type, forget } = useDraft('maintenance', { message: config?.maintenance_message ?? '' });
  // Uses || so that an empty profile email also falls through to the Firebase one. If both are
  // empty the result is undefined, which the session card needs in order to show its dash through
  // ??.
  const email = profile?.email || firebaseUser?.email || undefined;
  const role = UI_ROLES[resolveAdminUiRole(email)];
  const mayMaintain = canAdminUi(email, 'maintenance');
  // Comes after the hooks, so their order is the same whether or not the config is loading.
  if (source.status === 'loading') return <AdminLoading />;

  // Marked destructive only when switching maintenance on. The switch shows the loaded config, so
  // it does not move by itself.
  const flip = (isOn: boolean) =>
    change({
      title: isOn ? 'Activer la maintenance ?' : 'Désactiver la maintenance ?',
      body: 'Visible par tous les utilisateurs non-admin.',
      patch: { maintenance_mode: isOn },
      destructive: isOn,
    });
  // The question shows at most the first 80 characters, but the patch carries the whole text
  // without outer spaces: a message of 200 characters is previewed at 80 and sent in full.
  const saveMessage = () =>
    change({
      title: 'Enregistrer le message maintenance ?',
      body: fields.message.slice(0, 80),
      patch: { maintenance_message: fields.message.trim() },
      // These are the fields as they stood when the button was pressed, not text typed since.
      onSaved: () => forget(fields),
    });

  // Without a config the switch reads as off and is disabled, as is the save button, so no change
  // can start from an unknown state. An operator without the maintenance right still sees the
  // message, but cannot edit it and gets no save button. In the site card, the printed address
  // loses its http or https prefix while the opened link keeps it.
  return (
    <AdminPaneScroll>
      <AdminPaneHeader title="Système" subtitle="Maintenance, aperçu et votre session" />
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />

      <AdminCard title="Mode maintenance">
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

      <AdminCard title="Session">
        <AdminText>{email ?? '—'}</AdminText>
        <AdminText muted>{role.tools}</AdminText>
        <View style={styles.row}>
          <AdminBadge label="Opérateur" tone="accent" />
          <AdminBadge label={role.name} />
        </View>
        <View style={styles.row}>
          {canAdminUi(email, 'impersonate') && (
            <AdminButton variant="soft" label="Voir comme utilisateur" onPress={onPreviewUserApp} />
          )}
          <AdminButton variant="ghost" label="Déconnexion" onPress={() => void signOut()} />
        </View>
      </AdminCard>

      {settings.siteUrl !== '' && (
        <AdminCard title="Site des fondateurs">
          <AdminText muted>
            {`Les accès à la bêta, les visites et les e-mails se règlent sur ${settings.siteUrl.replace(/^https?:\/\//, '')}/admin.`}
          </AdminText>
          <AdminButton label="Ouvrir le site" onPress={() => void openLink(`${settings.siteUrl}/admin`)} />
        </AdminCard>
      )}
    </AdminPaneScroll>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: adminSpace.sm },
});
