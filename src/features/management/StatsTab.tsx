/*
 * Shows the statistics of a chosen match, lets its sheet and report be changed, and ranks scorers
 * and passers over all events. StatsTab gets the match from useMatchToReport and hands it to
 * useMatchSheet, whose result supplies the actions for the quick button, SheetEditor and Report.
 * After a change, both the screen's events and the list of matches can be read again through one
 * reload. The rankings depend only on the events passed in, so they show even when no match is
 * chosen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { ChipStrip } from '@/design/Chip';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount, formatDate } from '@/i18n/format';
import { Buttons, Card, MiniBtn, Row } from './managementParts';
import { type Leader, liveLeaders, SHEET_CORRECTIONS, SHEET_STEPS } from './managementRules';
import { useMatchSheet } from './useMatchSheet';
import { useMatchToReport } from './useMatchToReport';

/**
 * Limits the chips in the sheet editor: of a roster of 11, the first 8 get one. The default
 * selection is the first player, so it is always among them.
 */
const MOST_PLAYERS = 8;

interface Props {
  profile: User;
  events: readonly TeamEvent[];
  members: readonly PublicUser[];
  /**
   * Passed on to the sheet hook and to the report, where it enables the unlock button.
   */
  isStaff: boolean;
  reload: () => Promise<void>;
}

/** The sheet of one match, its report, and who scores. */
export function StatsTab({ profile, events, members, isStaff, reload }: Props) {
  const { textMuted } = useThemeColors();
  const { matches, match, choose, error, reload: reloadMatches } = useMatchToReport(profile, events);
  // Two reads have to be renewed together: reload refreshes the events behind the rankings, and
  // reloadMatches refreshes the match that the editor and report display. Renewing just one would
  // leave the two halves of the card out of step.
  const sheet = useMatchSheet({ match, isStaff, reload: () => Promise.all([reload(), reloadMatches()]) });
  const { isWoman, isReadOnly } = sheet;
  // Indexed once by uid so that each invitee below is a direct lookup and not a scan of the
  // members.
  const byUid = new Map(members.map(member => [member.uid, member]));
  // Keeps the order of the invitations and drops uids that match no member, since flatMap flattens
  // the empty array away. Invitees a, x, b with x unknown give the members a and b. With no match
  // the roster is empty and the editor is not rendered.
  const roster = (match?.invitee_uids ?? []).flatMap(uid => byUid.get(uid) ?? []);
  // The key on SheetEditor remounts it when another match is chosen, so a player picked for one
  // match does not stay selected in the next.
  return (
    <Card title="Stats équipe">
      <KorvelText muted>
        {`Les actions live de match peuvent être appliquées aux stats ${isWoman ? 'joueuses' : 'joueurs'} depuis les écrans Matchs (but, passe, cartons, remplacements).`}
      </KorvelText>
      <View style={styles.note}>
        <Icon name="document" size={16} color={textMuted} />
        <KorvelText variant="caption" muted style={styles.fill}>
          Une fois le rapport validé, ces actions comptent dans les stats de la saison.
        </KorvelText>
      </View>
      <ReadFailedBanner error={error} onRetry={reloadMatches} />
      {match && (
        <View style={styles.block}>
          <KorvelText variant="section" accessibilityRole="header">
            {match.title}
          </KorvelText>
          <ChipStrip contentContainerStyle={styles.strip}>
            {matches.map(({ id, title, starts_at }) => (
              <MiniBtn
                key={id}
                label={`${formatDate(starts_at, 'day')} · ${title}`}
                primary={id === match.id}
                onPress={() => choose(id)}
              />
            ))}
          </ChipStrip>
        </View>
      )}
      <Buttons>
        <MiniBtn
          label={isReadOnly ? 'Rapport verrouillé' : `Ajouter stat ${isWoman ? 'joueuse' : 'joueur'} #1`}
          onPress={sheet.addQuickPlayerStat}
        />
        <MiniBtn label="Partager rapport" onPress={sheet.shareMatchReport} />
      </Buttons>
      {match && roster.length > 0 && <SheetEditor key={match.id} match={match} roster={roster} sheet={sheet} />}
      {match && <Report isFinal={Boolean(match.match_report_finalized_at)} isStaff={isStaff} sheet={sheet} />}
      <Leaders
        title="Top buteurs (live)"
        unit="Buts"
        none="Aucun but live enregistré pour le moment."
        leaders={liveLeaders(events, 'goal')}
      />
      <Leaders
        title="Top passeurs (live)"
        unit="Passes décisives"
        none="Aucune passe live enregistrée pour le moment."
        leaders={liveLeaders(events, 'assist')}
      />
    </Card>
  );
}

/**
 * Derived from the hook, so the components below follow any change in what it returns.
 */
type Sheet = ReturnType<typeof useMatchSheet>;

/**
 * Expects a roster with at least one player; StatsTab checks this before rendering it.
 */
function SheetEditor({ match, roster, sheet }: { match: TeamEvent; roster: readonly PublicUser[]; sheet: Sheet }) {
  const [chosenUid, choose] = useState<string>();
  // Falls back to the first player both before a chip is tapped and when the chosen one has left
  // the roster after a reload.
  const selected = roster.find(({ uid }) => uid === chosenUid) ?? roster[0];
  // A player without a stored line gives undefined, which displays as 0 minutes, no goals, no
  // assists and a dash for the rating. The dash means that no rating is stored: the step functions
  // start such a line from 6, so a first "+0.5 note" gives 6.5.
  const line = selected && match.player_match_stats?.[selected.uid];
  const { isWoman, isReadOnly } = sheet;
  // Additions and corrections form two separate button groups. Each button is keyed by its step's
  // label and not by the text shown, because that text becomes the same word on all of them when
  // the sheet is read-only.
  return (
    <View style={styles.block}>
      <KorvelText variant="section">{`Édition feuille ${isWoman ? 'joueuse' : 'joueur'}`}</KorvelText>
      <ChipStrip contentContainerStyle={styles.strip}>
        {roster.slice(0, MOST_PLAYERS).map(({ uid, display_name }) => (
          <MiniBtn key={uid} label={display_name} primary={uid === selected?.uid} onPress={() => choose(uid)} />
        ))}
      </ChipStrip>
      <KorvelText>{`${isWoman ? 'Joueuse sélectionnée' : 'Joueur sélectionné'}: ${selected?.display_name}`}</KorvelText>
      <KorvelText variant="caption" muted role="status">
        {`${line?.minutes_played ?? 0} min · ${formatCount(line?.goals ?? 0, 'but')} · ${formatCount(line?.assists ?? 0, 'passe')} · note ${line?.rating ?? '—'}`}
      </KorvelText>
      {[SHEET_STEPS, SHEET_CORRECTIONS].map((steps, index) => (
        <Buttons key={index === 0 ? 'more' : 'less'}>
          {steps.map(step => (
            <MiniBtn
              key={step.label}
              label={isReadOnly ? 'Locked' : step.label}
              onPress={() => sheet.updateSelectedStat(selected, step)}
            />
          ))}
        </Buttons>
      ))}
    </View>
  );
}

/**
 * Finalizing and unlocking exclude each other. Before validation only the first button exists;
 * afterwards it stays visible but disabled, and the unlock button joins it. People who are not
 * staff still see that second button, disabled, with a label that explains why.
 */
function Report({ isFinal, isStaff, sheet }: { isFinal: boolean; isStaff: boolean; sheet: Sheet }) {
  return (
    <View style={styles.block}>
      <KorvelButton
        label={isFinal ? 'Rapport validé' : 'Valider le rapport d’après-match'}
        disabled={isFinal}
        loading={sheet.isReportBusy}
        onPress={sheet.finalizeReport}
      />
      {isFinal && (
        <KorvelButton
          variant="secondary"
          label={isStaff ? 'Déverrouiller le rapport' : 'Rapport verrouillé (staff uniquement)'}
          disabled={!isStaff || sheet.isReportBusy}
          onPress={sheet.unlockReport}
        />
      )}
    </View>
  );
}

/**
 * Names can serve as keys because liveLeaders counts by name and returns each one once. It follows
 * that two players with the same name share one row and one count.
 */
function Leaders(props: { title: string; unit: string; none: string; leaders: readonly Leader[] }) {
  const { title, unit, none, leaders } = props;
  return (
    <View>
      <KorvelText variant="section">{title}</KorvelText>
      {leaders.length === 0 && <KorvelText muted>{none}</KorvelText>}
      {leaders.map(({ name, count }) => (
        <Row key={name} title={name} subtitle={unit} right={count} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  block: { gap: spacing.sm },
  strip: { gap: spacing.sm },
});
