/*
 * Builds the translated legal sentence, with its closing full stop, and reports the document that
 * was pressed through onOpen.
 */
import type { LegalDocumentId } from '@/features/legal/legalMeta';
import { useTranslation } from '@/i18n/LocaleProvider';
import { LegalSentence } from '@/kits/auth/LegalSentence';

export function LegalFooter({ onOpen }: { onOpen: (document: LegalDocumentId) => void }) {
  const { t } = useTranslation();
  return <LegalSentence centred lead={t('auth.legalPrefix')} and={t('auth.and')} end="." onOpen={onOpen} />;
}
