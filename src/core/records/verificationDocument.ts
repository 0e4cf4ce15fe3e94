/** A document of `users/{uid}/documents`: one proof, as it was filed. */
import { anyOf, optionalDate, type Stored, toText } from './read';
import type { PlayerVerificationState } from './user';

export type VerificationDocumentType = 'id' | 'club_license' | 'license' | 'authorization' | 'diploma';

export interface FiledProof {
  id: string;
  type: VerificationDocumentType;
  /** The download address, which opens the file to whoever has it. */
  storage_url: string;
  uploaded_at?: Date;
  /** For a player's check only. */
  verification_check?: keyof PlayerVerificationState;
}

export const filedProofFromFirestore = (id: string, data: Stored): FiledProof => ({
  id,
  type: anyOf<VerificationDocumentType>(data.type) ?? 'id',
  storage_url: toText(data.storage_url),
  uploaded_at: optionalDate(data.uploaded_at),
  verification_check: anyOf<keyof PlayerVerificationState>(data.verification_check),
});
