/** Writes the account's document and the verification documents below it. */

import type { PickedFile } from '@/platform/pickers.shared';
import { getDb } from '../backend/documents';
import { loadStorageService } from '../files/loadStorageService';
import type { ParentalSettings } from '../records/user';
import type { VerificationDocumentType } from '../records/verificationDocument';
import { changeAccount, changesOf } from './accountDocument';
import { createProfile } from './createProfile';
import { gallery, highlights } from './profileMedia';
import { updateProfile } from './updateProfile';
import { canPerformSensitiveAction, documentTypeForPlayerCheck, type PlayerVerificationCheckId } from './verification';
import {
  listVerificationDocuments,
  uploadVerificationDocumentWithMeta,
  validateProfile,
} from './verificationDocuments';

/**
 * Entries without a body of their own are the imported functions themselves, so their rules on
 * limits, permissions and failures are kept in those modules. The wrappers below only shape
 * arguments or put steps in order.
 */
export const profileService = {
  createProfile,
  updateProfile,
  updateParentalSettings: (uid: string, settings: ParentalSettings) =>
    updateProfile(uid, { parental_settings: settings }),

  // The upload has to finish first, since the address to store is its result. When it rejects,
  // updateProfile is not reached and the account keeps its former avatar.
  async uploadAvatar(uid: string, file: PickedFile): Promise<string> {
    const avatar_url = await (await loadStorageService()).uploadProfileImage(uid, file, 'avatars');
    await updateProfile(uid, { avatar_url });
    return avatar_url;
  },
  addGalleryPhoto: gallery.add,
  removeGalleryPhoto: gallery.remove,
  addHighlightVideo: highlights.add,
  removeHighlightVideo: highlights.remove,

  // Without a database this resolves quietly and writes nothing.
  async updateFcmToken(uid: string, token: string): Promise<void> {
    if (getDb()) await changeAccount(uid, ({ write }) => write(changesOf({ fcm_token: token })));
  },
  /** Another phone may have taken over in the meantime; its token stays. */
  async clearFcmToken(uid: string, token: string): Promise<void> {
    if (!getDb()) return;
    // The comparison uses the account handed to the callback, not an earlier read by the caller.
    // If this phone clears "a" while the account holds "b", write is not called.
    await changeAccount(uid, ({ user, write }) => {
      if (user.fcm_token === token) write(changesOf({ fcm_token: undefined }));
    });
  },

  listVerificationDocuments,
  uploadVerificationDocumentWithMeta,
  uploadVerificationDocument: (uid: string, file: PickedFile, type: VerificationDocumentType) =>
    uploadVerificationDocumentWithMeta(uid, file, type, {}),
  // The check goes along in the metadata because the type alone can't identify it: an identity and
  // a parental consent are both filed as "id".
  uploadPlayerVerificationCheck: (uid: string, file: PickedFile, check: PlayerVerificationCheckId) =>
    uploadVerificationDocumentWithMeta(uid, file, documentTypeForPlayerCheck(check), { verification_check: check }),
  validateProfile,
  canPerformSensitiveAction,
};
