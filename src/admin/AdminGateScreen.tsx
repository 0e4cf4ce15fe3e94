import { useState } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { useOnce } from '@/core/useOnce';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { MessageScreen } from '@/design/MessageScreen';
import { AccountMenu } from '@/features/account/AccountMenu';

/** For an account on the operators' list whose token lacks the claim. */
export function AdminGateScreen() {
  const { profile, refreshAdminClaim } = useAuth();
  const [isStillMissing, setStillMissing] = useState(false);
  const [check, isChecking] = useOnce(async () => {
    setStillMissing(false);
    setStillMissing(!(await refreshAdminClaim()));
  });
  return (
    <MessageScreen
      icon="lock"
      title="Configuration requise"
      message={`Votre compte (${profile?.email}) est reconnu, mais le jeton Firebase n’a pas encore le droit administrateur. Faites activer ce droit, puis rafraîchissez le jeton.`}
    >
      {isStillMissing ? (
        <KorvelErrorBanner variant="warning" message="Le droit administrateur n’a pas pu être confirmé." />
      ) : null}
      <KorvelButton
        label={isChecking ? 'Vérification des droits…' : 'Rafraîchir le jeton'}
        disabled={isChecking}
        onPress={check}
      />
      <AccountMenu />
    </MessageScreen>
  );
}
