/*
 * Lets a club tick players from its squad and shows the first of them on a pitch. The selection
 * lives in `page`, so the chips and the pitch read the same list and a toggle updates both. The
 * same form serves two cases: without `onChanged` its button registers the team, and with it the
 * button saves a changed squad. Both buttons stay disabled until the members have loaded.
 */
import { StyleSheet, View } from 'react-native';
import { loadError, loadedValue } from '@/core/useLatest';
import { Chip } from '@/design/Chip';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { EventSection } from '@/kits/event/EventPage';
import { PitchLineupView } from '@/kits/tactics/pitch/PitchLineupView';
import type { TournamentPage } from '../useTournamentPage';

/**
 * Counts the places on the pitch, not a limit on the selection.
 */
const STARTERS = 11;

interface Props {
  page: TournamentPage;
  /** For a team that is entered already: in place of entering it. */
  onChanged?: () => void;
}

/** A club picks its players and enters the tournament. */
export function EntryForm({ page, onChanged }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const { squad, selected, members } = page;
  // Until then nobody is preselected, and the players of an entered team have no names.
  const isSquadUnknown = !loadedValue(members);
  // `||` also replaces an empty name, not just a missing one. A selected player who isn't in the
  // squad, or whose squad hasn't loaded yet, appears as "Joueur".
  const nameOf = (uid: string) => squad.find(member => member.uid === uid)?.display_name || 'Joueur';
  // The order of `selected` decides who is on the pitch. With 14 players chosen, the first 11 are
  // drawn and the other three show just as ticked chips.
  const starters = selected
    .slice(0, STARTERS)
    .map(uid => ({ uid, display_name: nameOf(uid), role: 'starter' as const }));
  return (
    <EventSection title={t('tournament.register.title')}>
      <KorvelText variant="caption">{t('tournament.register.subtitle')}</KorvelText>
      <ReadFailedBanner error={loadError(members)} onRetry={members.reload} />
      <View style={styles.pitch}>
        <PitchLineupView formation="4-3-3" starters={starters} />
      </View>
      <View style={styles.chips}>
        {squad.map(({ uid }) => {
          // Asks the selection by uid, so each chip is right even though `squad` and `selected`
          // may be in different orders.
          const isChosen = selected.includes(uid);
          return (
            <Chip
              key={uid}
              role="checkbox"
              selected={isChosen}
              onPress={() => page.togglePlayer(uid)}
              pillStyle={{
                borderColor: isChosen ? colors.brand : colors.borderMedium,
                backgroundColor: isChosen ? colors.brandSoft : undefined,
              }}
            >
              <KorvelText variant="caption" style={[{ color: colors.text }, isChosen && styles.chosen]}>
                {nameOf(uid)}
              </KorvelText>
            </Chip>
          );
        })}
      </View>
      {onChanged ? (
        <KorvelButton
          label="Enregistrer l’équipe"
          disabled={isSquadUnknown}
          loading={page.isBusy}
          onPress={async () => {
            // `onChanged` waits for the result: when `changeSquad` gives a falsy one, the caller
            // isn't told and the form stays as it is.
            if (await page.changeSquad()) onChanged();
          }}
        />
      ) : (
        <KorvelButton
          label={t('tournament.register.cta')}
          disabled={isSquadUnknown}
          loading={page.isBusy}
          onPress={page.registerTeam}
        />
      )}
    </EventSection>
  );
}

const styles = StyleSheet.create({
  pitch: { alignSelf: 'center', width: '100%', maxWidth: 320 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  chosen: { fontWeight: '800' },
});
