/*
 * Switches between received invitations, sent invitations and a form for proposing a match. A
 * single useClubFriendlies call supplies the lists, the current tab, the draft and the actions,
 * and its result is handed down to the cards and the form. The two lists share one source and one
 * card, differing in their rows, the club named in the title and the text shown when empty.
 */
import { StyleSheet, View } from 'react-native';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { optionsOf } from '@/design/Choices';
import { Field } from '@/design/field/Field';
import { InlineList } from '@/design/list/InlineList';
import { FRIENDLY_MATCH_KIND_LABELS, FRIENDLY_VENUE_LABELS } from '@/features/matches/friendlies/friendlyLabels';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubChoiceChips } from '@/kits/club/components/ClubChoiceChips';
import { ClubSegmentedControl } from '@/kits/club/components/ClubSegmentedControl';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { ClubFriendlyCard } from './ClubFriendlyCard';
import { type ClubFriendlies, useClubFriendlies } from './useClubFriendlies';

/**
 * Built once at load from the label tables. The match kinds use the same table as the card, so a
 * kind reads the same in the form and in the list.
 */
const KINDS = optionsOf(FRIENDLY_MATCH_KIND_LABELS);
const VENUES = optionsOf(FRIENDLY_VENUE_LABELS);

interface Props {
  clubId: string;
  clubName: string;
  profile: User;
}

/** The invitations between this club and others, with their answers, and a form for a new one. */
export function ClubFriendlyMatchesPanel(props: Props) {
  // Keep this the only call here: a second one in the form or a card would hold state of its own,
  // apart from the tab and draft used on this screen.
  const friendlies = useClubFriendlies(props);
  const { source, tab, setTab, received, sent } = friendlies;
  // `as const` keeps the ids as literal types instead of plain strings, so the tab values can be
  // checked by the compiler. The counts are worked out again on each render.
  const tabs = [
    { id: 'received', label: `Reçues (${received.length})` },
    { id: 'sent', label: `Envoyées (${sent.length})` },
    { id: 'create', label: '+ Proposer' },
  ] as const;
  return (
    <>
      <ClubText variant="h3" accessibilityRole="header">
        Matchs amicaux
      </ClubText>
      <ClubText variant="caption" muted>
        Proposez un match, recevez des invitations, contre-proposez.
      </ClubText>
      <ClubSegmentedControl options={tabs} value={tab} onChange={setTab} />
      {tab === 'create' ? (
        <ProposalForm form={friendlies} />
      ) : (
        <InlineList
          source={source}
          rows={tab === 'received' ? received : sent}
          keyOf={({ id }) => id}
          renderRow={match => <Card match={match} isReceived={tab === 'received'} friendlies={friendlies} />}
          empty={
            <ClubText muted>{tab === 'received' ? 'Aucune invitation reçue.' : 'Aucune invitation envoyée.'}</ClubText>
          }
        />
      )}
    </>
  );
}

interface CardProps {
  match: FriendlyMatch;
  isReceived: boolean;
  friendlies: ClubFriendlies;
}

/**
 * The title names the other club: the requester for a received match, the opponent for a sent one.
 * 'Ouvert' replaces only an empty opponent name, because `||` binds tighter than the conditional.
 * isBusy is one flag for the whole list, so an action on one card disables the buttons on all of
 * them.
 */
const Card = ({ match, isReceived, friendlies: { statusOf, actionsOf, isBusy } }: CardProps) => (
  <ClubFriendlyCard
    match={match}
    title={isReceived ? match.requester_club_name : match.opponent_club_name || 'Ouvert'}
    status={statusOf(match)}
    actions={actionsOf(match)}
    isBusy={isBusy}
  />
);

/**
 * Holds no state: the draft belongs to the hook called in the panel, so leaving the tab and
 * unmounting the form does not by itself discard what was typed.
 */
function ProposalForm({ form: { proposal, change, errors, send, isSending } }: { form: ClubFriendlies }) {
  // Gives a text field its value, its change handler and whatever `errors.at` returns for that
  // name. Kind and venue are left out because they are picked from chips.
  const typed = (name: 'opponent' | 'city' | 'date' | 'time' | 'category' | 'message') => ({
    value: proposal[name],
    // Passes just the edited field, so typing in 'city' calls change({ city: text }) and says
    // nothing about the others.
    onChangeText: (text: string) => change({ [name]: text }),
    ...errors.at(name),
  });
  return (
    <View style={styles.form}>
      <Field label="Nom du club adversaire (vide = tableau ouvert)" {...typed('opponent')} />
      <Field label="Ville" {...typed('city')} />
      <Field label="Date (JJ/MM/AAAA)" kind="date" {...typed('date')} />
      <Field label="Heure (ex: 15h00)" kind="time" {...typed('time')} />
      <Field label="Catégorie (ex: U15)" {...typed('category')} />
      <ClubChoiceChips
        label="Type de match"
        options={KINDS}
        value={proposal.kind}
        onChange={kind => change({ kind })}
      />
      <ClubChoiceChips label="Lieu" options={VENUES} value={proposal.venue} onChange={venue => change({ venue })} />
      <Field multiline label="Message (optionnel)" {...typed('message')} />
      <ClubButton label="Envoyer l'invitation" busy={isSending} onPress={send} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: clubSpace.md } });
