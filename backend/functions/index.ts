import type { Functions } from '../server/index.ts';
import { adminApproveBetaAccess } from './adminApproveBetaAccess.ts';
import { adminCreateUser } from './adminCreateUser.ts';
import { adminDeleteBetaWaitlistEntry } from './adminDeleteBetaWaitlistEntry.ts';
import { adminDeleteUser } from './adminDeleteUser.ts';
import { adminRejectBetaAccess } from './adminRejectBetaAccess.ts';
import { adminResendBetaWelcomeEmail } from './adminResendBetaWelcomeEmail.ts';
import { analyzeActivityHighlight } from './analyzeActivityHighlight.ts';
import { claimReferralCode } from './claimReferralCode.ts';
import { clubAssistantChat } from './clubAssistantChat.ts';
import { createCoachSessionCheckoutSession } from './createCoachSessionCheckoutSession.ts';
import { createShopCheckoutSession } from './createShopCheckoutSession.ts';
import { createTournamentCheckoutSession } from './createTournamentCheckoutSession.ts';
import { ensureReferralCode } from './ensureReferralCode.ts';
import { generateHomeTraining } from './generateHomeTraining.ts';
import { generateTrainingSession } from './generateTrainingSession.ts';
import { korvelAiChat } from './korvelAiChat.ts';
import { notifySponsorOfferInCityCallable } from './notifySponsorOfferInCityCallable.ts';
import { playerCoachAiChat } from './playerCoachAiChat.ts';
import { presidentAssistantChat } from './presidentAssistantChat.ts';
import { provisionParentAccount } from './provisionParentAccount.ts';
import { sendAuthPasswordResetEmail } from './sendAuthPasswordResetEmail.ts';
import { sendAuthVerificationEmail } from './sendAuthVerificationEmail.ts';
import { sendEventRemindersCallable } from './sendEventRemindersCallable.ts';
import { sendSponsorClubMessage } from './sendSponsorClubMessage.ts';
import { smartTacticsMatchPrep } from './smartTacticsMatchPrep.ts';
import { syncTeamEventActivities } from './syncTeamEventActivities.ts';
import { trackSponsorEvent } from './trackSponsorEvent.ts';
import { updateApplicationStatus } from './updateApplicationStatus.ts';
import { validateProfile } from './validateProfile.ts';

/** The hosted functions all live in one region, which is also the client's default. */
export const functions: Functions = {
  'europe-west1': {
    adminApproveBetaAccess,
    adminCreateUser,
    adminDeleteBetaWaitlistEntry,
    adminDeleteUser,
    adminRejectBetaAccess,
    adminResendBetaWelcomeEmail,
    analyzeActivityHighlight,
    claimReferralCode,
    clubAssistantChat,
    createCoachSessionCheckoutSession,
    createShopCheckoutSession,
    createTournamentCheckoutSession,
    ensureReferralCode,
    generateHomeTraining,
    generateTrainingSession,
    korvelAiChat,
    notifySponsorOfferInCityCallable,
    playerCoachAiChat,
    presidentAssistantChat,
    provisionParentAccount,
    sendAuthPasswordResetEmail,
    sendAuthVerificationEmail,
    sendEventRemindersCallable,
    sendSponsorClubMessage,
    smartTacticsMatchPrep,
    syncTeamEventActivities,
    trackSponsorEvent,
    updateApplicationStatus,
    validateProfile,
  },
};
