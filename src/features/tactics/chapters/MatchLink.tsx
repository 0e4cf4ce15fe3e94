import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { ChipStrip } from '@/design/Chip';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartTacticsChip } from '@/kits/tactics/skin/SmartTacticsChip';
import { SmartTacticsSection } from '@/kits/tactics/skin/SmartTacticsSection';

interface Props {
  matches: readonly TeamEvent[];
  eventId?: string;
  onChange: (link: { eventId: string | undefined }) => void;
}

/** Which match gets the composition when it is saved. A second tap unlinks it. */
export const MatchLink = memo(({ matches, eventId, onChange }: Props) => {
  const { t } = useTranslation();
  if (matches.length === 0) return null;
  return (
    <View style={styles.link}>
      <SmartTacticsSection kicker={t('smartTactics.board.syncTitle')} title="Synchroniser">
        <ChipStrip>
          {matches.map(({ id, title }) => (
            <SmartTacticsChip
              key={id}
              label={title}
              active={id === eventId}
              onPress={() => onChange({ eventId: id === eventId ? undefined : id })}
            />
          ))}
        </ChipStrip>
      </SmartTacticsSection>
    </View>
  );
});

const styles = StyleSheet.create({ link: { flexShrink: 1, flexGrow: 1, minWidth: 0 } });
