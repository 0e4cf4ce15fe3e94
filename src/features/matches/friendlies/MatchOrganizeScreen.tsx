import { useRef } from 'react';
import { type FlatList, RefreshControl, View } from 'react-native';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { KorvelText } from '@/design/KorvelText';
import { CounterForm } from './organize/CounterForm';
import { OrganizeCard } from './organize/OrganizeCard';
import { ORGANIZE_SECTIONS, titleOf } from './organize/organizeRules';
import { useClubFriendlies } from './organize/useClubFriendlies';
import { ActionBtn } from './page/ActionBtn';
import { Choices } from './page/Choices';
import { FriendlyPage } from './page/FriendlyPage';
import { MatchList } from './page/MatchList';

const BEYOND_THE_END = 1_000_000;

interface Props {
  onBack: () => void;
  onPropose: () => void;
}

/** A club's own friendly matches, and its answers to them. */
export function MatchOrganizeScreen({ onBack, onPropose }: Props) {
  const friendlies = useClubFriendlies();
  const { clubId, countered } = friendlies;
  const list = useRef<FlatList<FriendlyMatch>>(null);
  // It opens after the last card, where nobody would see it. The list's own `scrollToEnd` doesn't know its height yet.
  const showForm = () => list.current?.scrollToOffset({ offset: BEYOND_THE_END, animated: false });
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
    <FriendlyPage title="Matchs à organiser" onBack={onBack}>
      <MatchList
        ref={list}
        source={friendlies.source}
        matches={friendlies.matches}
        emptyText="Aucun match dans cette section."
        refreshControl={<RefreshControl refreshing={friendlies.isRefreshing} onRefresh={friendlies.refresh} />}
        renderItem={({ item }) => (
          <OrganizeCard title={titleOf(item, clubId)} match={item} actions={friendlies.actionsOf(item)} />
        )}
        footer={counterForm}
      >
        <KorvelText variant="caption">
          Invitations reçues et envoyées, contre-propositions et matchs confirmés.
        </KorvelText>
        <ActionBtn primary label="+ Proposer un match" onPress={onPropose} />
        <Choices
          name="Section"
          options={ORGANIZE_SECTIONS}
          chosen={friendlies.section}
          onChoose={friendlies.setSection}
        />
      </MatchList>
    </FriendlyPage>
  );
}
