/*
 * Gathers the publisher's details, the document types and the addresses that the legal texts and
 * their screen share. The values that depend on the build come from the settings and are read
 * once, at load. The texts insert WHOM_TO_WRITE at that same moment, so a later change of a
 * setting wouldn't reach them.
 */
import { settings } from '@/core/settings';

export type LegalDocumentId = 'privacy' | 'terms';

export interface LegalSection {
  /**
   * Not carried into the rendered document, where the title identifies a section.
   */
  id: string;
  title: string;
  paragraphs: readonly string[];
  bullets?: readonly string[];
}

/**
 * Trimming turns an address made of spaces into an empty one, so the contact card disappears and
 * the fallback wording applies. The paths start with a slash and are simply appended, so the site
 * address must not end with one.
 */
export const LEGAL_META = {
  contactEmail: settings.contactEmail.trim(),
  publisher: 'Korvel',
  siteUrl: settings.siteUrl,
  privacyPath: '/confidentialite',
  termsPath: '/cgu',
  updatedAt: '19 juin 2026',
  pdf: {
    privacy: '/legal/Korvel_Politique_confidentialite.pdf',
    terms: '/legal/Korvel_CGU.pdf',
    sponsor: '/legal/Korvel_Convention_sponsor.pdf',
  },
} as const;

export const LEGAL_CONTACT_EMAIL = LEGAL_META.contactEmail;

/** Follows "écrivez à", so that a sentence stays whole in a build without the address. */
export const WHOM_TO_WRITE = LEGAL_CONTACT_EMAIL || 'l’équipe Korvel';

/**
 * Every id other than "privacy" leads to the terms. A third document would compile here without a
 * warning, so this function and the PDF one below need a branch for it.
 */
export const legalWebUrl = (id: LegalDocumentId): string =>
  LEGAL_META.siteUrl + (id === 'privacy' ? LEGAL_META.privacyPath : LEGAL_META.termsPath);

export const legalPdfUrl = (id: LegalDocumentId): string =>
  LEGAL_META.siteUrl + (id === 'privacy' ? LEGAL_META.pdf.privacy : LEGAL_META.pdf.terms);
