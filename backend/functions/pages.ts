/*
 * Maps URL names to page handlers, so that /paiement/… reaches paymentPage and /recordTrafficVisit
 * the visit counter.
 */
import type { Pages } from '../server/pages.ts';
import { paymentPage } from './paymentPage.ts';
import { betaPage } from './shared/betaAccess.ts';
import { siteApi } from './sponsorLead.ts';
import { recordTrafficVisit } from './trafficVisit.ts';

export const functionPages: Pages = { api: siteApi, beta: betaPage, paiement: paymentPage, recordTrafficVisit };
