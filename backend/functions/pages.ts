import type { Pages } from '../server/pages.ts';
import { paymentPage } from './paymentPage.ts';
import { betaPage } from './shared/betaAccess.ts';
import { recordTrafficVisit } from './trafficVisit.ts';

export const functionPages: Pages = { beta: betaPage, paiement: paymentPage, recordTrafficVisit };
