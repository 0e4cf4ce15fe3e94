import { ScrollView, StyleSheet, View } from 'react-native';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useFloatingClearance } from '@/navigation/floatingClearance';
import { useTabCommands } from '@/navigation/tabNavigation';
import { ActionBtn } from './page/ActionBtn';
import { FriendlyPage, pageStyles } from './page/FriendlyPage';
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
  const form = useProposalForm(onCreated);
  return (
    <FriendlyPage title="+ Proposer un match" onBack={onBack}>
      <ScrollView
        contentContainerStyle={[pageStyles.column, styles.form, useFloatingClearance()]}
        keyboardShouldPersistTaps="handled"
      >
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
      </ScrollView>
      <View style={[pageStyles.column, styles.footer]}>
        <ActionBtn primary label="Envoyer l’invitation" busy={form.isSending} onPress={form.handleSubmit} />
      </View>
    </FriendlyPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg, paddingBottom: spacing.lg },
  footer: { paddingVertical: spacing.md },
});
