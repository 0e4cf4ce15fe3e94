/*
 * Lays out the cards of the club's home in specimens fed by fixed sample data. It holds no state,
 * and its presses all go to the shared `nothing` handler. Some components appear twice to cover
 * contrasting cases: the crest idle and uploading, the licence tracker with four pending and with
 * none, the to-do list with one item and with an empty array.
 */
import { ClubCrest } from '@/kits/club/components/ClubCrest';
import { ClubHomeCommPeek } from '@/kits/club/home/ClubHomeCommPeek';
import { ClubHomeTodayPeek, ClubHomeWeekPeek } from '@/kits/club/home/ClubHomeEventPeeks';
import { ClubHomeIdentityHeader } from '@/kits/club/home/ClubHomeIdentityHeader';
import { ClubHomeMiniStats } from '@/kits/club/home/ClubHomeMiniStats';
import { ClubHomeNextEventRow } from '@/kits/club/home/ClubHomeNextEventRow';
import {
  ClubHomeInsightLine,
  ClubHomeLicenseTrackerCard,
  ClubHomePresenceAlert,
  ClubHomeShortcutLinks,
} from '@/kits/club/home/ClubHomeNotices';
import { ClubHomeTeamsRail } from '@/kits/club/home/ClubHomeTeamsRail';
import { ClubHomeTodoSection } from '@/kits/club/home/ClubHomeTodoSection';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * Common part of both entries in TEAMS. It has no id, so each entry must bring its own. It is
 * spread first there, which lets later fields win: 'alone' replaces the name 'U15' with LONG_NAME
 * but keeps '14 licenciés'.
 */
const TEAM = { name: 'U15', metaPrimary: 'U15 · Garçons', metaSecondary: '14 licenciés', onPress: nothing };
/**
 * The pair covers hasCoach true and false. The coachesLabel text is written by hand to agree with
 * the flag and nothing here derives one from the other, so change them together.
 */
const TEAMS = [
  { ...TEAM, id: 'coached', coachesLabel: 'Nicolas Ferrand', hasCoach: true },
  { ...TEAM, id: 'alone', name: LONG_NAME, coachesLabel: 'Sans coach', hasCoach: false },
];
/**
 * Passed both as the chips of the today card and as the items of the week card, so each entry has
 * to satisfy both props. The second leaves out time to cover an event without an hour. The day
 * labels are plain text, not computed from the clock, so the today card shows 14 and 17 March
 * whenever the gallery is opened. `as const` keeps kind as the literals 'match' and 'training'.
 */
const EVENTS = [
  { id: 'match', kind: 'match', dayLabel: 'sam. 14 mars', time: '15:00', label: LONG_NAME, onPress: nothing },
  { id: 'training', kind: 'training', dayLabel: 'mar. 17 mars', label: 'Entraînement U15', onPress: nothing },
] as const;
/**
 * Has no id of its own; the to-do item adds 'coach' when it is built. The spread comes after that
 * id, so an id added here would replace it.
 */
const NO_COACH = { icon: 'school', label: '1 équipe sans coach', hint: 'Affecter un coach', onPress: nothing } as const;

/** The cards of the club's home, with those that no screen shows yet. */
export const ClubHomeSection = () => (
  <>
    <Specimen name="ClubHomeIdentityHeader">
      <ClubHomeIdentityHeader
        greeting="Bonjour"
        clubName={LONG_NAME}
        statusLabel="2 actions"
        statusTone="warn"
        metaLine="12 joueurs · 1 coach · 2 équipes"
        onPressCrest={nothing}
      />
    </Specimen>
    <Specimen name="ClubCrest" row>
      <ClubCrest clubName="Valserre" size={84} shape="disc" />
      <ClubCrest clubName="Valserre" size={84} shape="square" uploading onPress={nothing} />
    </Specimen>
    <Specimen name="ClubHomeNextEventRow">
      <ClubHomeNextEventRow priority={{ kind: 'calm' }} onOpen={nothing} onPlan={nothing} />
    </Specimen>
    <Specimen name="ClubHomeMiniStats">
      <ClubHomeMiniStats players={12} coaches={3} teams={2} onPlayers={nothing} onCoaches={nothing} onTeams={nothing} />
    </Specimen>
    <Specimen name="ClubHomeInsightLine, ClubHomePresenceAlert, ClubHomeShortcutLinks">
      <ClubHomeInsightLine text={LONG_NAME} />
      <ClubHomePresenceAlert pendingCount={1} onPress={nothing} />
      <ClubHomeShortcutLinks
        links={[
          { id: 'calendar', label: 'Calendrier', onPress: nothing },
          { id: 'teams', label: 'Équipes', onPress: nothing },
        ]}
      />
    </Specimen>
    <Specimen name="ClubHomeLicenseTrackerCard">
      <ClubHomeLicenseTrackerCard pendingCount={4} medicalMissingCount={3} fffPendingCount={1} onPress={nothing} />
      <ClubHomeLicenseTrackerCard pendingCount={0} onPress={nothing} />
    </Specimen>
    <Specimen name="ClubHomeTodayPeek, ClubHomeWeekPeek">
      <ClubHomeTodayPeek chips={EVENTS} onSeeAll={nothing} />
      <ClubHomeWeekPeek items={EVENTS} onSeeAll={nothing} />
    </Specimen>
    <Specimen name="ClubHomeTeamsRail">
      <ClubHomeTeamsRail teams={TEAMS} onSeeAll={nothing} />
    </Specimen>
    <Specimen name="ClubHomeTodoSection">
      <ClubHomeTodoSection items={[{ id: 'coach', ...NO_COACH }]} />
      <ClubHomeTodoSection items={[]} />
    </Specimen>
    <Specimen name="ClubHomeCommPeek">
      <ClubHomeCommPeek
        pendingMemberships={2}
        onNotifications={nothing}
        onCommunication={nothing}
        onPlayers={nothing}
      />
    </Specimen>
  </>
);
