import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { loadError, loadedValue } from '@/core/useLatest';
import { useLiveEvent } from '@/features/events/useLiveEvent';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubPresenceBar } from '@/kits/club/components/ClubPresenceBar';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { ClubBackRow } from '../components/ClubBackRow';
import { PresenceRow } from './PresenceRow';
import { countPresent, type PresenceMark, playersOf } from './rollRules';
import { useRoll } from './useRoll';

interface Props {
  /** As the list has it, until the live record is there. */
  training: TeamEvent;
  workspace: Pick<ClubWorkspace, 'players' | 'people'>;
  profile: User;
  onBack: () => void;
  onOpenDetail: () => void;
}

const keyOf = (uid: string) => uid;

/** The roll of one training, kept current while several people call it. */
export function AttendanceSheet({ training, workspace: { players, people }, profile, onBack, onOpenDetail }: Props) {
  const live = useLiveEvent(training.id);
  const event = loadedValue(live) ?? training;
  const { setPresence, isMarking } = useRoll(event, profile);
  const uids = useMemo(
    () =>
      playersOf(
        event,
        players.map(({ uid }) => uid),
      ),
    [event, players],
  );
  const nameOf = useCallback((uid: string) => people.get(uid)?.display_name || uid.slice(0, 8), [people]);

  const renderPlayer = (uid: string) => {
    const name = nameOf(uid);
    return (
      <PresenceRow
        event={event}
        uid={uid}
        name={name}
        isBusy={isMarking(uid)}
        isMarking={mark => isMarking(uid, mark)}
        onMark={(mark: PresenceMark) => setPresence(uid, mark, name)}
      />
    );
  };
  return (
    <ClubList
      source={{ loading: false, error: loadError(live), refresh: live.reload }}
      refreshInCorner
      rows={uids}
      keyOf={keyOf}
      renderRow={renderPlayer}
      empty={<ClubText muted>Aucun joueur convoqué. Invitez l’effectif ou créez une séance avec équipe.</ClubText>}
      header={
        <View style={styles.header}>
          <ClubBackRow label="Entraînements" onBack={onBack} />
          <ClubText variant="h2" accessibilityRole="header">{`Présences · ${event.title.trim() || 'Séance'}`}</ClubText>
          {uids.length > 0 && <ClubPresenceBar present={countPresent(event, uids)} total={uids.length} />}
          <ClubText muted>Marquez chaque joueur. Retard {'<'} 10 min ou ≥ 10 min.</ClubText>
          <ClubActionRow icon="time" label="Ouvrir le détail de la séance" onPress={onOpenDetail} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ header: { gap: clubSpace.sm } });
