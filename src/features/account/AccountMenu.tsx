/*
 * Puts the language setting above the account section and opens legal texts over both. The shell's
 * links come first, then the legal ones, whose screen is loaded on demand. A press waits for that
 * load and only then sets `reading`, which mounts the full-screen layer; closing the layer clears
 * it.
 */
import { useState } from 'react';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { useThemeColors } from '@/design/useThemedScreen';
import { LanguageSettingControl } from '@/features/language/LanguageSettingControl';
import type { LegalDocumentId } from '@/features/legal/legalMeta';
import { useTranslation } from '@/i18n/LocaleProvider';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';
import { type ShellAccountLink, ShellAccountSection } from './ShellAccountSection';
import { useSignOut } from './useSignOut';

const legalScreen = lateComponent(
  async () => (await import('@/features/legal/LegalDocumentScreen')).LegalDocumentScreen,
);

/**
 * `as const` keeps the ids and icons as literal types, so an id can be passed on as a
 * `LegalDocumentId`.
 */
const LEGAL_LINKS = [
  { id: 'terms', icon: 'document', text: 'legal.terms' },
  { id: 'privacy', icon: 'lock', text: 'profile.privacy' },
] as const;

interface Props {
  links?: readonly ShellAccountLink[];
  /** For a shell that confirms before signing out. */
  onSignOut?: () => void;
}

/**
 * The account block in the colours of the active line: the language, the shell's links, the legal
 * texts, and sign-out.
 */
export function AccountMenu({ links = [], onSignOut }: Props) {
  const { t } = useTranslation();
  const { text, textMuted, surface, surfaceMuted, border, error } = useThemeColors();
  const signOut = useSignOut();
  // Undefined while no text is open. The label is stored with the id because it names the layer.
  const [reading, setReading] = useState<{ id: LegalDocumentId; label: string }>();
  const { Component: LegalScreen } = legalScreen.useArrival(false);
  const close = () => setReading(undefined);

  // Inside this callback `text` is the translation key and hides the theme colour of the same
  // name.
  const legalLinks = LEGAL_LINKS.map(({ id, icon, text }) => ({
    key: id,
    icon,
    label: t(text),
    async onPress() {
      // A falsy answer leaves `reading` as it was, so no layer opens without its screen.
      if (await fetchOrTell(legalScreen)) setReading({ id, label: t(text) });
    },
  }));

  return (
    <>
      <LanguageSettingControl variant="card" />
      <ShellAccountSection
        title={t('profile.chapters.account')}
        links={[...links, ...legalLinks]}
        signOutLabel={t('profile.logout')}
        onSignOut={onSignOut ?? signOut}
        safeBottom={false}
        tone={{ foreground: text, muted: textMuted, surface, border, iconBg: surfaceMuted, destructive: error }}
      />
      {reading && LegalScreen ? (
        <FullScreenLayer label={reading.label} onRequestClose={close}>
          <LegalScreen documentId={reading.id} onBack={close} />
        </FullScreenLayer>
      ) : null}
    </>
  );
}
