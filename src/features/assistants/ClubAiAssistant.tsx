/*
 * Lays out the club copilot's conversation: greeting, messages, a row that opens a suggested
 * place, starter questions and proposed actions, with the input below the scroll. The one chat
 * object from `useClubCopilot` holds the state, and the child components read from it. Starters
 * and action rows don't call a club service themselves: both send a sentence through `chat.send`,
 * as if the user had written it.
 */
import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/design/iconNames';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubText } from '@/kits/club/components/ClubText';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { ChatInput } from './chat/ChatInput';
import { ChatMessages } from './chat/ChatMessages';
import { ChatScroll } from './chat/ChatScroll';
import { ChatSuggestions } from './chat/ChatSuggestions';
import { useClubCopilot } from './club/useClubCopilot';

const GREETING =
  'Bonjour, je suis le copilote du club. Posez-moi vos questions sur les équipes, les adhésions ou les matchs. Je vous demande toujours votre accord avant une action importante.';

const STARTERS = [
  'Donne-moi le briefing du club aujourd’hui',
  'J’ai des adhésions en attente, tu me guides ?',
  'Aide-moi à affecter un coach',
  'Quels rappels de convocation envoyer ?',
];

/**
 * `label` is what the row shows and `message` is what the copilot receives, so the two can differ.
 * The label also serves as the React key, so it has to be unique in this list.
 */
const ACTIONS: readonly { icon: IconName; label: string; hint?: string; message: string }[] = [
  { icon: 'chat', label: 'Briefing du jour', message: 'Donne-moi le briefing aujourd’hui' },
  { icon: 'notifications', label: 'Ouvrir les notifications', message: 'Montre les notifications' },
  {
    icon: 'warning',
    label: 'Rappels de convocation',
    hint: 'Demande toujours confirmation',
    message: 'Envoie les rappels de convocation',
  },
  {
    icon: 'school',
    label: 'Affectation coach',
    hint: 'Confirmation avant ouverture',
    message: 'Aide-moi à affecter un coach',
  },
];

/** The club's copilot, as a pane or inside its sheet. */
export function ClubAiAssistant({ embedded = false }: { embedded?: boolean }) {
  const tokens = useClubTokens();
  const chat = useClubCopilot();
  // The chat components take plain colours instead of club tokens, so this maps one to the other.
  // `surface` takes the raised tone.
  const look = {
    accent: tokens.accent,
    accentInk: tokens.accentInk,
    surface: tokens.raised,
    border: tokens.border,
    text: tokens.foreground,
    textMuted: tokens.muted,
  };
  // The greeting is passed as a prop and isn't counted here, so the list is empty until the
  // conversation begins. The first message hides the starters and makes the scroll follow the end;
  // the action rows stay.
  const hasAsked = chat.messages.length > 0;
  const ask = (text: string) => void chat.send(text);
  return (
    <View style={styles.fill}>
      <ChatScroll followsEnd={hasAsked}>
        {!embedded && (
          <ClubBrandHeader isPaneTitle title="Copilote Club" subtitle="Votre accord est demandé avant chaque action" />
        )}
        <ChatMessages chat={chat} look={look} greeting={GREETING} badge="Copilote" waiting="En train d’écrire…" />
        {chat.place && (
          <ClubActionRow icon={chat.place.icon} label={`Ouvrir : ${chat.place.label}`} onPress={chat.place.open} />
        )}
        {!hasAsked && <ChatSuggestions stacked look={look} texts={STARTERS} onSelect={ask} />}
        <View>
          <ClubText variant="caption" muted>
            Actions proposées
          </ClubText>
          {/* They act on the club's own records, so they wait for them. */}
          {ACTIONS.map(({ message, ...row }) => (
            <ClubActionRow key={row.label} {...row} onPress={chat.isReadingClub ? undefined : () => ask(message)} />
          ))}
        </View>
      </ChatScroll>
      <ChatInput chat={chat} look={look} label="Parlez-moi de votre club…" />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
