/*
 * Fixes the shared composer's wording, length limit and focus for a conversation, while the text,
 * sending and locking stay with the caller.
 */
import { useState } from 'react';
import { Composer, type ComposerProps } from '@/design/field/Composer';
import { useTranslation } from '@/i18n/LocaleProvider';
import { isLedByKeyboard } from '@/platform/pageTraits';
import { MAX_MESSAGE_BODY } from '@/services/messages/messageRules';

export function ChatComposer(props: Omit<ComposerProps, 'label' | 'sendLabel'>) {
  const { t } = useTranslation();
  // Read once at mount, so autoFocus keeps the same value on later renders.
  const [isFocused] = useState(isLedByKeyboard);
  return (
    <Composer
      {...props}
      isKept
      autoFocus={isFocused}
      label={t('chat.placeholder')}
      sendLabel={t('chat.send')}
      maxLength={MAX_MESSAGE_BODY}
    />
  );
}
