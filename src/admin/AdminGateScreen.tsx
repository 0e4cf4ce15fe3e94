/*
 * Tells an account without the claim why the console stays closed, and offers two ways on:
 * checking again, which the parent carries out, or signing out. needsSetup picks between two
 * messages: the account is recognised but still lacks the rights, or another account is needed.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PLATFORM_ADMIN_EMAIL } from '@/core/accounts/listedAccounts';
import { useAuth } from '@/core/session/useAuth';
import { AdminBrandMark } from './kit/AdminBrandMark';
import { AdminButton } from './kit/AdminButton';
import { AdminText } from './kit/AdminText';
import { adminSpace } from './kit/adminTokens';
import { useIsAdmin } from './useIsAdmin';

/**
 * "les" refers to the rights named in the sentence before it, so this text makes sense only after
 * that one.
 */
const SETUP = 'Demandez à un responsable de la plateforme de les lui donner, puis reconnectez-vous.';

/** For an account without the claim. `onCheckAgain` reads the token once more. */
export function AdminGateScreen({ onCheckAgain }: { onCheckAgain: () => Promise<void> }) {
  const { profile, signOut } = useAuth();
  const { needsSetup } = useIsAdmin();
  // Added to the padding rather than replacing it: a top inset of 47 gives 47 plus adminSpace.xl.
  // The paddings for one edge win over the general padding in styles.gate.
  const { top, bottom } = useSafeAreaInsets();
  // Starts with its own space and is empty when no address is set, so both sentences read well
  // without it and never show empty brackets.
  const address = PLATFORM_ADMIN_EMAIL ? ` (${PLATFORM_ADMIN_EMAIL})` : '';
  return (
    <ScrollView
      contentContainerStyle={[styles.gate, { paddingTop: top + adminSpace.xl, paddingBottom: bottom + adminSpace.xl }]}
    >
      <AdminBrandMark />
      <AdminText variant="h1" accessibilityRole="header" style={styles.title}>
        {needsSetup ? 'Configuration requise' : 'Accès refusé'}
      </AdminText>
      <AdminText muted style={styles.text}>
        {needsSetup
          ? `Votre compte${address} est reconnu, mais il n’a pas encore les droits d’un opérateur. ${SETUP}`
          : `Connectez-vous avec le compte administrateur${address}.`}
      </AdminText>
      <AdminButton label="Vérifier à nouveau" onPress={() => void onCheckAgain()} />
      <AdminButton variant="ghost" label="Se déconnecter" onPress={() => void signOut()} />
      {profile?.email ? (
        <AdminText variant="caption" muted>
          {`Connecté : ${profile.email}`}
        </AdminText>
      ) : null}
    </ScrollView>
  );
}

/**
 * flexGrow lets short content fill the window and be centred, while longer content can still
 * outgrow it and scroll.
 */
const styles = StyleSheet.create({
  gate: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: adminSpace.lg, padding: adminSpace.xl },
  title: { fontWeight: '700', textAlign: 'center' },
  text: { maxWidth: 420, textAlign: 'center' },
});
