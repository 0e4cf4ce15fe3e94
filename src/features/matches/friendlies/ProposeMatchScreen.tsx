/*
 * Shows the form for proposing a friendly and leaves its state and its sending to
 * `useProposalForm`. One `form` object drives the fields, the banner for guests and the send
 * button, which sits in the page's footer rather than in the scrolled part.
 */
import { StyleSheet } from 'react-native';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { MatchPage } from '@/kits/match/MatchPage';
import { useTabCommands } from '@/navigation/tabNavigation';
import { ActionBtn } from './page/ActionBtn';
import { ProposalFields } from './propose/ProposalFields';
import { useProposalForm } from './propose/useProposalForm';

interface Props {
  onBack: () => void;
  /** Once, when the match is stored. */
  onCreated: () => void;
}

/** Invites one club to a friendly match, or offers it to all of them. */
export function ProposeMatchScreen({ onBack, onCreated }: Props) {
  const { openAuth } = useTabCommands();
  // The hook gets `onCreated` because it is the one that learns when the match is stored.
  const form = useProposalForm(onCreated);
  // Guests can press it too: the submission refuses them with a message, so the button needs no
  // check of its own.
  const send = <ActionBtn primary label="Envoyer l’invitation" busy={form.isSending} onPress={form.handleSubmit} />;
  return (
    <MatchPage title="+ Proposer un match" onBack={onBack} footer={send}>
      <PageScroll contentContainerStyle={styles.form}>
        {form.isGuest && (
          <KorvelErrorBanner
            variant="info"
            message="Connectez-vous pour proposer un match à un autre club."
            actionLabel="Se connecter"
            onAction={() => openAuth('login')}
          />
        )}
        <KorvelText variant="caption">
          Invitation club ↔ club. Le destinataire pourra accepter, refuser ou proposer une autre date.
        </KorvelText>
        <ProposalFields form={form} />
      </PageScroll>
    </MatchPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg, paddingBottom: spacing.lg },
});
