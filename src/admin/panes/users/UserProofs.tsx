/*
 * Lists an account's documents with their name, date and summary, shows pictures in place, and
 * reports which ones the operator has looked at. The list and the `open` and `markSeen` callbacks
 * come from the caller, so nothing seen is remembered here. A picture counts as seen once it has
 * loaded; for other files, the button hands the document to `open`.
 */
import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { type Latest, loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { AdminButton } from '../../kit/AdminButton';
import { AdminText } from '../../kit/AdminText';
import { ADMIN_TOKENS, adminRadius, adminSpace } from '../../kit/adminTokens';
import type { AdminUserDocument } from '../../service/adminRecords';
import { nameOfProof, whenSent } from './proofRules';
import { addressOfProof, type Review } from './useReview';

/**
 * The extension must end the address or be followed by a query or fragment: `a.JPG?x=1` matches,
 * `a.jpg.pdf` doesn't. Without an address the answer is false.
 */
const isPicture = ({ url = '' }: AdminUserDocument) => /\.(jpe?g|png|webp|gif|heic|avif)($|[?#])/i.test(url);

type Seen = Pick<Review, 'open' | 'markSeen'>;

function Picture({ proof, onSeen }: { proof: AdminUserDocument; onSeen: () => void }) {
  // The address may have to be fetched from storage, hence an asynchronous read. The id serves as
  // its key, and the proof itself comes from the closure.
  const source = useLatest((_id: string) => addressOfProof(proof), proof.id);
  const address = loadedValue(source);
  // Set when the address was found but the image can't be displayed. The image is then removed
  // without being marked as seen, and the button remains as the way to open it.
  const [isBroken, setBroken] = useState(false);
  return (
    <>
      {address && !isBroken ? (
        <Image
          accessibilityLabel={nameOfProof(proof)}
          source={{ uri: address }}
          resizeMode="contain"
          onLoad={onSeen}
          onError={() => setBroken(true)}
          style={styles.picture}
        />
      ) : null}
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
    </>
  );
}

function Proof({ proof, open, markSeen }: { proof: AdminUserDocument } & Seen) {
  const name = nameOfProof(proof);
  return (
    <View style={styles.proof}>
      <View style={styles.line}>
        <View style={styles.texts}>
          <AdminText variant="h3" style={styles.bold}>
            {name}
          </AdminText>
          {[whenSent(proof), proof.ai_summary].map(line =>
            line ? (
              <AdminText key={line} variant="caption" muted>
                {line}
              </AdminText>
            ) : null,
          )}
        </View>
        <AdminButton
          variant="soft"
          label="Ouvrir"
          accessibilityLabel={`Ouvrir : ${name}`}
          onPress={() => void open(proof)}
        />
      </View>
      {isPicture(proof) && <Picture proof={proof} onSeen={() => markSeen(proof.id)} />}
    </View>
  );
}

/** The papers on which an account is judged, the latest first. */
export function UserProofs({ source, ...seen }: { source: Latest<AdminUserDocument[]> } & Seen) {
  // Undefined until a list is loaded, which keeps "no document" from being shown during loading or
  // after a failed first read.
  const proofs = loadedValue(source);
  // Sorts a copy, because `sort` would reorder the loaded list in place. Papers without a date
  // count as 0 and go last.
  const latestFirst = [...(proofs ?? [])].sort((a, b) => Number(b.uploaded_at ?? 0) - Number(a.uploaded_at ?? 0));
  return (
    <>
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {source.status === 'loading' && <ActivityIndicator aria-label="Chargement" color={ADMIN_TOKENS.muted} />}
      {proofs?.length === 0 && <AdminText muted>Aucun document envoyé.</AdminText>}
      {latestFirst.map(proof => (
        <Proof key={proof.id} proof={proof} {...seen} />
      ))}
    </>
  );
}

/**
 * The picture needs a set height, as React Native doesn't size remote images by their content.
 * `minWidth: 0` lets long texts shrink beside the button.
 */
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
