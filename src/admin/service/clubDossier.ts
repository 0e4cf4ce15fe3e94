/** What belongs to one club: its first rows, and how many there are. */
import { and, limit, where } from 'firebase/firestore';
import { accounts } from '@/core/accounts/accountRecords';
import { RecordSet } from '@/core/backend/recordSet';
import type { UserRole } from '@/core/roles';
import { teamSummaryFromFirestore } from './adminRecords';
import { countRecords } from './pages';
import { adminPayments } from './payments';

const MOST_TEAMS = 20;
const MOST_PEOPLE = 12;
const MOST_PAYMENTS = 10;

/**
 * The plain team summary is enough here, so teams don't need a fuller reader.
 */
const teams = new RecordSet('teams', teamSummaryFromFirestore);

/**
 * Sends its six requests together, as none needs another's answer; if one fails, the whole dossier
 * fails.
 */
export async function readClubDossier(clubId: string) {
  const ofClub = where('club_id', '==', clubId);
  // People are tied to a club through their profile, unlike teams and payments, which hold
  // `club_id` themselves. `as const` keeps the pair a tuple, so it can be spread into `and` and
  // `find` alike.
  const membersAs = (role: UserRole) => [where('profile.club_id', '==', clubId), where('role', '==', role)] as const;
  const readPeople = async (role: UserRole) => {
    // The count has no limit: a club with 40 players gives `count` 40 and 12 people.
    const [count, people] = await Promise.all([
      countRecords('users', and(...membersAs(role))),
      accounts.find(...membersAs(role), limit(MOST_PEOPLE)),
    ]);
    return { count, people };
  };
  const [teamCount, firstTeams, coaches, players, paymentCount, payments] = await Promise.all([
    countRecords('teams', and(ofClub)),
    teams.find(ofClub, limit(MOST_TEAMS)),
    readPeople('coach'),
    readPeople('player'),
    countRecords('team_payment_requests', and(ofClub)),
    adminPayments.readPaymentRequests(MOST_PAYMENTS, clubId),
  ]);
  // Only the first payments are handed on; `next` is dropped.
  return { teamCount, teams: firstTeams, coaches, players, paymentCount, payments: payments.rows };
}
