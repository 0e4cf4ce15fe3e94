import { AuthScreen } from '@/features/sign-in/AuthScreen';
import { useTabNavigation } from '@/navigation/tabNavigation';

/** What a guest finds in a tab that needs an account. */
export function GuestSignIn() {
  const { pendingAuthIntent, pendingSignupProductLine, pendingSignupRole } = useTabNavigation();
  return (
    <AuthScreen
      key={pendingAuthIntent}
      initialIntent={pendingAuthIntent ?? 'login'}
      signupProductLine={pendingSignupProductLine}
      signupInitialRole={pendingSignupRole}
    />
  );
}
