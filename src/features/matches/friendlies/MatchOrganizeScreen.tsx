/*
 * Lists the friendlies that one club deals with, a section at a time, and puts the form for a
 * counter-proposal below the cards. `useClubFriendlies` holds the rows, the chosen section, the
 * actions of each card and the match being countered, while the screen itself keeps just a handle
 * on the list. Once the hook reports a `countered` match, the form appears in the list's footer
 * and the list scrolls down to it.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { Choices } from '@/design/Choices';
import { KorvelText } from '@/design/KorvelText';
import { List, type ListHandle } from '@/design/list/List';
import { MatchPage } from '@/kits/match/MatchPage';
import { friendlyStatusLabel } from './friendlyLabels';
import { CounterForm } from './organize/CounterForm';
import { OrganizeCard } from './organize/OrganizeCard';
import { ORGANIZE_SECTIONS, titleOf } from './organize/organizeRules';
import { useClubFriendlies } from './organize/useClubFriendlies';
import { ActionBtn } from './page/ActionBtn';
import { EmptyNotice, pageStyles } from './page/PageCard';

interface Props {
  onBack: () => void;
  /** Undefined for those who may not. */
  onPropose?: () => void;
  /** The match to open on. */
  friendlyId?: string;
}

/** A club's own friendly matches, and its answers to them. */
export function MatchOrganizeScreen({ onBack, onPropose, friendlyId }: Props) {
  const friendlies = useClubFriendlies(friendlyId);
  const { clubId, countered } = friendlies;
  // Null until the list is mounted, hence the optional call in `showForm`.
  const list = useRef<ListHandle>(null);
  // The form opens after the last card, out of sight, so scroll to it.
  const showForm = () => list.current?.scrollToEnd();
  // The key remounts the form when another match is countered, so nothing typed for the first
  // carries over to the second. Scrolling waits for `onLayout`, because before that the form has
  // no height to scroll to.
  const counterForm = countered && (
    <View key={countered.id} onLayout={showForm}>
      <CounterForm
        match={countered}
        sendButton={texts => friendlies.counterButton(countered, texts)}
        onCancel={friendlies.closeCounter}
      />
    </View>
  );
  return (
    <MatchPage title="Matchs à organiser" onBack={onBack}>
      <List
        ref={list}
        source={friendlies.source}
        rows={friendlies.matches}
        keyOf={({ id }) => id}
        empty={<EmptyNotice text="Aucun match dans cette section." />}
        renderRow={match => (
          <OrganizeCard
            title={titleOf(match, clubId)}
            match={match}
            status={friendlyStatusLabel(match, clubId)}
            actions={friendlies.actionsOf(match)}
          />
        )}
        footer={counterForm}
        header={
          <View style={pageStyles.block}>
            <KorvelText variant="caption">
              Invitations reçues et envoyées, contre-propositions et matchs confirmés.
            </KorvelText>
            {onPropose && <ActionBtn primary label="+ Proposer un match" onPress={onPropose} />}
            <Choices
              name="Section"
              options={ORGANIZE_SECTIONS}
              chosen={friendlies.section}
              onChoose={friendlies.setSection}
            />
          </View>
        }
      />
    </MatchPage>
  );
}
