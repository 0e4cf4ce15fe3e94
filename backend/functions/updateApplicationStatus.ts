/*
 * Moves an application along a club's recruitment board and tells the player. The function loads
 * the application with its post, settles whether the caller may act, and refuses if the status or
 * stage that the caller saw has changed since. It then derives the new stage from the status,
 * reads the optional fields, writes everything in one update and sends at most one notice.
 */
import type { Plain, PlainRecord } from '../server/documents/records.ts';
import type { ServerFunction } from '../server/index.ts';
import { Input, keysOf } from './shared/input.ts';
import { notify } from './shared/notices.ts';
import { isMinor } from './shared/people.ts';
import { isAdministrator, isCheckedStaff, isClubStaff, missing, refusal, signedIn, worksFor } from './shared/rights.ts';
import { text } from './shared/stored.ts';

/** The stages of a club's board, each with the simpler status that applications carry beside it. */
const STATUS_OF = {
  inbox: 'PENDING',
  reviewing: 'VIEWED',
  shortlist: 'IN_PROGRESS',
  trial: 'IN_PROGRESS',
  offer: 'IN_PROGRESS',
  hired: 'ACCEPTED',
  rejected: 'REJECTED',
  withdrawn: 'REJECTED',
} as const;
const STAGES = keysOf(STATUS_OF);
/**
 * The set removes repeats, since three stages share IN_PROGRESS and two share REJECTED: eight
 * stages give five statuses.
 */
const STATUSES = [...new Set(Object.values(STATUS_OF))];

/** What the player reads on their phone, after the club's name. */
const NEWS: Partial<Record<(typeof STATUSES)[number], string>> = {
  VIEWED: 'a vu votre candidature.',
  IN_PROGRESS: 'étudie votre candidature.',
  ACCEPTED: 'retient votre candidature.',
  REJECTED: 'ne retient pas votre candidature.',
};

/**
 * The zone is fixed so that the hour doesn't depend on the server's own: 14:00 UTC in July reads
 * as 16:00.
 */
const whenOf = (date: Date): string =>
  date.toLocaleString('fr-FR', { dateStyle: 'long', timeStyle: 'short', timeZone: 'Europe/Paris' });

/**
 * Builds the stored form of one document. The uploader and the time given here only fill in what
 * the caller left out.
 */
function sharedDocument(input: Input, uploader: string, now: Date): PlainRecord {
  const kind = input.optionalText('kind') ?? 'other';
  if (kind === 'medical') throw refusal('Les documents médicaux ne peuvent pas être partagés via le Mercato.');
  return {
    id: input.text('id'),
    label: input.optionalText('label') ?? 'Document',
    url: input.link('url'),
    uploaded_by: input.optionalText('uploaded_by') ?? uploader,
    kind,
    created_at: input.optionalDate('created_at') ?? now,
  };
}

/** Callers send what they add, so that a colleague's documents stay. One that is sent again is stored once. */
function withAdded(stored: Plain | undefined, added: PlainRecord[]): Plain[] {
  const before = Array.isArray(stored) ? stored : [];
  // A stored document wins over one sent with the same id: with a stored, sending a and b gives a
  // and b, and a keeps its old content.
  const known = new Set(before.map(document => (document as PlainRecord).id));
  return [...before, ...added.filter(({ id }) => !known.has(id))];
}

/** Every change of an application after it was sent; fields that the caller leaves out keep their values. */
export const updateApplicationStatus: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { records, now } = context.backend;
  const input = new Input(data);
  const path = `recruitment_applications/${input.id('applicationId')}`;
  const application = records.get(path);
  if (!application) throw missing('Candidature introuvable.');
  const post = records.get(`recruitment_posts/${text(application.post_id)}`);
  const reviewer = records.get(`users/${uid}`);
  // Empty when the post is gone or names no club. worksFor accepts that, so the author of the post
  // can still answer, whereas isClubStaff never does.
  const clubId = text(post?.club_id);
  const may =
    isAdministrator(context) ||
    (application.post_author_uid === uid && worksFor(context, uid, clubId)) ||
    isClubStaff(reviewer, clubId);
  if (!may) throw refusal('Seul le club qui recrute peut traiter cette candidature.');

  // Two recruiters may have it open: whoever answers second hasn't seen the first answer.
  const seenStatus = input.optionalChoice('seenStatus', STATUSES);
  const seenStage = input.optionalChoice('seenStage', STAGES);
  // Only what the caller sends is compared. An application without a status counts as PENDING, and
  // one without a stage can't conflict on its stage.
  const isAnswered =
    (seenStatus && seenStatus !== (application.status ?? 'PENDING')) ||
    (seenStage && application.pipeline_stage && seenStage !== application.pipeline_stage);
  if (isAnswered) throw refusal('Un collègue vient de traiter cette candidature. Relisez-la avant de décider.');

  const status = input.choice('status', STATUSES);
  // A status alone moves the application only when its present stage says something else.
  const present = STAGES.find(stage => stage === application.pipeline_stage);
  // A stage sent by the caller wins. Otherwise IN_PROGRESS leaves an application in trial where it
  // is, but takes one from inbox to the first stage in STAGES that has this status. The order of
  // STATUS_OF therefore matters: shortlist stands before trial and offer, and rejected before
  // withdrawn.
  const pipeline_stage =
    input.optionalChoice('pipelineStage', STAGES) ??
    (present && STATUS_OF[present] === status ? present : STAGES.find(stage => STATUS_OF[stage] === status));
  const reason = input.optionalText('rejectionReason');
  const player = records.get(`users/${text(application.player_uid)}`);
  const place = input.optionalText('trialPlace', 200);
  // A reason or a place is free text for the player, so it takes checked staff or an administrator
  // when the player is a minor. A status or a trial date alone passes.
  if ((reason || place) && player && isMinor(player) && !isAdministrator(context) && !isCheckedStaff(reviewer))
    throw refusal('Votre compte doit être vérifié pour écrire à un mineur.');
  const trial = input.optionalDate('trialDateIso');
  // Every document is read before the update below, so one that is refused leaves the application
  // as it was.
  const documents = input.optionalList('sharedDocuments', 50)?.map(document => sharedDocument(document, uid, now()));
  // Spreading an undefined or empty value adds no key, which is how omitted fields stay untouched.
  records.update(path, {
    status,
    pipeline_stage,
    updated_at: now(),
    ...(reason && { rejection_reason: reason }),
    ...(trial && { trial_date: trial }),
    ...(place && { trial_place: place }),
    ...(documents && { shared_documents: withAdded(application.shared_documents, documents) }),
  });
  // An invitation takes the place of the news about the status, so one call doesn't send both.
  // Without a trial date the player hears only of a changed status: going from shortlist to offer
  // keeps IN_PROGRESS and sends nothing, and PENDING has no text at all.
  if (trial)
    notify(context.backend, [text(application.player_uid)], {
      title: 'Invitation à un essai',
      body: `${text(post?.club_name) || 'Le club'} vous invite le ${whenOf(trial)}${place ? `, ${place}` : ''}.`,
      data: { type: 'mercato_profile' },
    });
  else if (NEWS[status] && status !== application.status)
    notify(context.backend, [text(application.player_uid)], {
      title: 'Votre candidature',
      body: `${text(post?.club_name) || 'Le club'} ${NEWS[status]}`,
      data: { type: 'mercato_profile' },
    });
  return {};
};
