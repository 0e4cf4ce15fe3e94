/*
 * Shows the matches as a strip of chips, with the linked one marked active. It keeps no choice of
 * its own: a tap reports the new link through onChange, and the parent answers with a new eventId.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { ChipStrip } from '@/design/Chip';
import { useCentredTab } from '@/design/chapters/useCentredTab';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartTacticsChip } from '@/kits/tactics/skin/SmartTacticsChip';
import { SmartTacticsSection } from '@/kits/tactics/skin/SmartTacticsSection';
import type { BoardComposition } from '../portal/boardDraft';

interface Props {
  matches: readonly TeamEvent[];
  eventId?: string;
  /**
   * Linking sends the match's id together with the lineup it had at the tap, as seen. Unlinking
   * sends eventId as an explicit undefined, so that merging the object into a composition
   * overwrites the old id.
   */
  onChange: (link: Pick<BoardComposition, 'eventId' | 'seen'>) => void;
}

/** Which match gets the composition when it is saved. A second tap unlinks it. */
export const MatchLink = memo(({ matches, eventId, onChange }: Props) => {
  const { t } = useTranslation();
  // The linked match is often further along than the first chips.
  const { row, onLayoutOf } = useCentredTab(matches.findIndex(({ id }) => id === eventId));
  // This return has to stay below the hooks, because React needs the same hooks on each render,
  // even when the matches arrive later. With no linked match, findIndex hands useCentredTab -1.
  if (matches.length === 0) return null;
  return (
    <View style={styles.link}>
      <SmartTacticsSection kicker={t('smartTactics.board.syncTitle')} title="Synchroniser">
        <ChipStrip ref={row.ref} onLayout={row.onLayout}>
          {matches.map(({ id, title, lineup }, index) => (
            <View key={id} onLayout={onLayoutOf(index)}>
              <SmartTacticsChip
                label={title}
                active={id === eventId}
                onPress={() => onChange(id === eventId ? { eventId: undefined } : { eventId: id, seen: lineup })}
              />
            </View>
          ))}
        </ChipStrip>
      </SmartTacticsSection>
    </View>
  );
});

const styles = StyleSheet.create({ link: { flexShrink: 1, flexGrow: 1, minWidth: 0 } });
