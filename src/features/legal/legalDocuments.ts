/*
 * Assembles the two legal documents from their raw sections into the flat shape that the screen
 * renders. Both are built once, when the module loads, and every later lookup returns the same
 * shared objects, so callers must not modify them. Bullets become ordinary paragraphs on the way,
 * which spares the screen from knowing about lists.
 */
import { LEGAL_META, type LegalDocumentId, type LegalSection } from './legalMeta';
import { PRIVACY_INTRO, PRIVACY_SECTIONS } from './privacyPolicy';
import { TERMS_INTRO, TERMS_SECTIONS } from './termsOfUse';

export interface LegalDocument {
  id: LegalDocumentId;
  title: string;
  updatedAt: string;
  intro: string;
  /**
   * Holds exactly what a card takes, since the screen spreads each section into its props. A field
   * added here would be passed along as well, and one named like an earlier prop would replace it.
   */
  sections: { title: string; paragraphs: string[] }[];
}

/**
 * Bullets come after all the paragraphs, so a sentence that introduces the list has to be the last
 * paragraph. The section "finalites" has no paragraphs and eight bullets, and gives eight strings
 * that start with "• ". Missing bullets count as none.
 */
export const flattenSectionParagraphs = ({ paragraphs, bullets = [] }: LegalSection): string[] => [
  ...paragraphs,
  ...bullets.map(bullet => `• ${bullet}`),
];

/**
 * Drops the section ids and stamps both documents with the same date, so updating one text changes
 * the date shown on the other too.
 */
const documentOf = (
  id: LegalDocumentId,
  title: string,
  intro: string,
  sections: readonly LegalSection[],
): LegalDocument => ({
  id,
  title,
  updatedAt: LEGAL_META.updatedAt,
  intro,
  sections: sections.map(section => ({ title: section.title, paragraphs: flattenSectionParagraphs(section) })),
});

/**
 * The Record type makes the compiler demand an entry for each document id, which is why the lookup
 * below needs no fallback.
 */
export const LEGAL_DOCUMENTS: Record<LegalDocumentId, LegalDocument> = {
  privacy: documentOf('privacy', 'Politique de confidentialité', PRIVACY_INTRO, PRIVACY_SECTIONS),
  terms: documentOf('terms', 'Conditions générales d’utilisation', TERMS_INTRO, TERMS_SECTIONS),
};

export const getLegalDocument = (id: LegalDocumentId): LegalDocument => LEGAL_DOCUMENTS[id];
