/*
 * Lets the guardian grant or refuse the time that a child asks for: the hook supplies the request
 * and the two commands, and the card shows how far the answer has got.
 */
import { KorvelText } from '@/design/KorvelText';
import { useUnlockAnswer } from '@/features/parental/useUnlockAnswer';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';

interface Props {
  child: LinkedMinor;
  guardianEmail: string;
}

/** The child's pending request for more time. */
export function ParentUnlockCard({ child, guardianEmail }: Props) {
  const { t } = useTranslation();
  const { minutes, approve, deny, busyWith } = useUnlockAnswer(child, guardianEmail);
  // Without a number of minutes there is nothing to answer, and the card takes no room. Only
  // undefined hides it; 0 would not.
  if (minutes === undefined) return null;
  // An answer under way disables both buttons, so that the opposite one can't be pressed
  // meanwhile; `loading` marks the one in progress.
  const buttons = { disabled: busyWith !== undefined };
  return (
    <ParentSectionCard
      title={t('control.timeRequest')}
      subtitle={t('control.asksFor', { name: child.display_name, n: minutes })}
    >
      <KorvelText variant="caption" muted>
        {t('control.requestHint')}
      </KorvelText>
      <ParentButtonRow>
        <ParentActionButton
          {...buttons}
          label={t('control.grant')}
          icon="checkmark-circle"
          loading={busyWith === 'approve'}
          onPress={approve}
        />
        <ParentActionButton
          {...buttons}
          label={t('profile.account.reject')}
          tone="ghost"
          icon="close"
          loading={busyWith === 'deny'}
          onPress={deny}
        />
      </ParentButtonRow>
    </ParentSectionCard>
  );
}
