/*
 * Shows a sheet that asks for a Korvel password and uses it to attach a Google-type credential to
 * the existing account. The parent owns the request: its presence mounts the sheet and its removal
 * unmounts it. The submit key and the button run the same handler, which checks the password,
 * loads the auth service, links, and then tells the parent. Refusals go both to the field and to
 * the parent.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { oauthProviderLabel } from '@/core/auth/accountState';
import { type AuthLinkPasswordRequiredError, getAuthErrorMessage } from '@/core/auth/authErrors';
import { loadAuthService } from '@/core/auth/loadAuthService';
import { useOnce } from '@/core/useOnce';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { AuthPrimaryButton } from '@/kits/auth/AuthPrimaryButton';
import { AuthTextField } from '@/kits/auth/AuthTextField';

interface Props {
  request: AuthLinkPasswordRequiredError | undefined;
  onClose: () => void;
  onSuccess: () => void | Promise<void>;
  onError: (text: string) => void;
}

/**
 * Asks for the password of the account that has the same address. What was typed is discarded when
 * the request ends.
 */
export const AuthOAuthLinkModal = ({ request, ...owner }: Props) =>
  request ? <LinkSheet request={request} {...owner} /> : null;

/**
 * The hooks live here and not in the wrapper, so their state disappears when the request becomes
 * undefined and React unmounts this component. One request replaced directly by another would keep
 * the typed password, so a request has to be cleared in between.
 */
function LinkSheet({ request, onClose, onSuccess, onError }: Props & { request: AuthLinkPasswordRequiredError }) {
  const colors = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const [password, setPassword] = useState('');
  const [refusal, setRefusal] = useState<string>();
  const provider = oauthProviderLabel(request.provider);
  const title = `Lier ${provider}`;

  // Also shown under the field, because the parent's banner is behind the sheet.
  function refuse(text: string): void {
    setRefusal(text);
    onError(text);
  }

  const [handleLink, isLinking] = useOnce(async () => {
    // Stops before the service is loaded. The text isn't trimmed, since spaces may belong to a
    // password.
    if (!password) return refuse('Mot de passe requis.');
    // Removes the previous refusal, so an old message doesn't stay under the field while the new
    // try runs.
    setRefusal(undefined);
    try {
      // The address and the credential come from the request, so the password is the one thing the
      // user supplies. A failure to load the service lands in the same catch as a wrong password.
      await (await loadAuthService()).linkOAuthWithPassword(request.email, password, request.pendingCredential);
      // Reached after a successful link only; a refused password stays in the field to be
      // corrected.
      setPassword('');
      // Awaited inside the try, so a rejection by the parent is also shown as a refusal, although
      // the link has been made by then.
      await onSuccess();
    } catch (failure) {
      refuse(getAuthErrorMessage(failure));
    }
  });

  return (
    <AnimatedModalShell visible variant="compact" closeLabel="Annuler" accessibilityLabel={title} onClose={onClose}>
      <FieldScroll contentContainerStyle={[styles.column, { paddingBottom: bottom + spacing.lg }]}>
        <KorvelText variant="title" accessibilityRole="header" style={styles.title}>
          {title}
        </KorvelText>
        <KorvelText muted style={styles.body}>
          Un compte Korvel existe déjà avec{' '}
          <KorvelText style={[styles.email, { color: colors.text }]}>{request.email}</KorvelText>. Entrez votre mot de
          passe pour lier {provider} à ce compte.
        </KorvelText>
        <AuthTextField
          label="Mot de passe Korvel"
          icon="lock"
          placeholder="••••••••"
          secureToggle
          autoCapitalize="none"
          autoComplete="current-password"
          returnKeyType="go"
          value={password}
          error={refusal}
          onChangeText={setPassword}
          onSubmitEditing={() => handleLink()}
        />
        <AuthPrimaryButton label={title} loading={isLinking} onPress={() => handleLink()} />
      </FieldScroll>
    </AnimatedModalShell>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: 460, paddingHorizontal: spacing.xl },
  title: { fontSize: 20, textAlign: 'center' },
  body: { marginTop: spacing.sm, marginBottom: spacing.xl, textAlign: 'center' },
  email: { fontWeight: '700' },
});
