import { doc, onSnapshot } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

export type ConnectionState = 'waiting' | 'connected' | 'lost';

/** Follows whether the server answers; the platform's own document is the one that everybody may read. */
export const watchConnection = (tell: (state: ConnectionState) => void): (() => void) =>
  onSnapshot(
    doc(requireDb(), 'platform_config/main'),
    { includeMetadataChanges: true },
    snapshot => tell(snapshot.metadata.fromCache ? 'lost' : 'connected'),
    () => tell('lost'),
  );
