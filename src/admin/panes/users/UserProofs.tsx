import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { loadStorageService } from '@/core/files/loadStorageService';
import { type Latest, loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { formatDate } from '@/i18n/format';
import { showMessage } from '@/platform/dialog';
import { openLink } from '@/platform/links';
import { AdminButton } from '../../kit/AdminButton';
import { AdminText } from '../../kit/AdminText';
import { ADMIN_TOKENS, adminRadius, adminSpace } from '../../kit/adminTokens';
import type { AdminUserDocument } from '../../service/adminRecords';

const TYPE_LABELS = new Map([
  ['id', 'Pièce d’identité'],
  ['club_license', 'Licence de club'],
  ['license', 'Licence'],
  ['authorization', 'Autorisation'],
  ['diploma', 'Diplôme'],
]);
const CHECK_LABELS = new Map([['parental_consent', 'Accord parental']]);

const isWebAddress = (url: string) => /^https?:\/\//i.test(url);
const isPicture = (url: string) => /\.(jpe?g|png|webp|gif|heic|avif)($|[?#])/i.test(url);

/** Some proofs are stored with their address, and some with their path alone. */
const addressOf = async (url: string): Promise<string> =>
  isWebAddress(url) ? url : (await loadStorageService()).addressOfPrivateFile(url);

function Proof({ proof }: { proof: AdminUserDocument }) {
  const { url = '', type, verification_check = '', uploaded_at, ai_summary } = proof;
  const source = useLatest(addressOf, url);
  const address = loadedValue(source);
  const [isBroken, setBroken] = useState(false);
  const name = CHECK_LABELS.get(verification_check) ?? TYPE_LABELS.get(type) ?? proof.name;

  async function open(): Promise<void> {
    if (!address || !isWebAddress(address) || !(await openLink(address)))
      await showMessage('Document', 'Ce document ne s’ouvre pas.');
  }

  return (
    <View style={styles.proof}>
      <View style={styles.line}>
        <View style={styles.texts}>
          <AdminText variant="h3" style={styles.bold}>
            {name}
          </AdminText>
          {uploaded_at ? (
            <AdminText variant="caption" muted>
              {`Envoyé le ${formatDate(uploaded_at, 'dayTime')}`}
            </AdminText>
          ) : null}
          {ai_summary ? (
            <AdminText variant="caption" muted>
              {ai_summary}
            </AdminText>
          ) : null}
        </View>
        <AdminButton
          variant="soft"
          label="Ouvrir"
          accessibilityLabel={`Ouvrir : ${name}`}
          disabled={source.status === 'loading'}
          onPress={() => void open()}
        />
      </View>
      {address && isPicture(url) && !isBroken && (
        <Image
          accessibilityLabel={name}
          source={{ uri: address }}
          resizeMode="contain"
          onError={() => setBroken(true)}
          style={styles.picture}
        />
      )}
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
    </View>
  );
}

/** The papers on which an account is judged, the latest first. */
export function UserProofs({ source }: { source: Latest<AdminUserDocument[]> }) {
  const proofs = loadedValue(source);
  const latestFirst = [...(proofs ?? [])].sort((a, b) => Number(b.uploaded_at ?? 0) - Number(a.uploaded_at ?? 0));
  return (
    <>
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {source.status === 'loading' && <ActivityIndicator aria-label="Chargement" color={ADMIN_TOKENS.muted} />}
      {proofs?.length === 0 && <AdminText muted>Aucun document envoyé.</AdminText>}
      {latestFirst.map(proof => (
        <Proof key={proof.id} proof={proof} />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  proof: {
    gap: adminSpace.sm,
    padding: adminSpace.md,
    borderWidth: 1,
    borderColor: ADMIN_TOKENS.border,
    borderRadius: adminRadius.md,
    backgroundColor: ADMIN_TOKENS.surfaceMuted,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.md },
  texts: { flex: 1, gap: 2, minWidth: 0 },
  bold: { fontWeight: '700' },
  picture: { width: '100%', height: 240, borderRadius: adminRadius.sm, backgroundColor: ADMIN_TOKENS.ink },
});
