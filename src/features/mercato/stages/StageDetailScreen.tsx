/*
 * Shows one stage with the blocks that fit the reader: facts for everyone, a request form or their
 * own request for a player, commands and received requests for those who manage it.
 * `StageDetailScreen` reads the offer and the player's request together, and the blocks get
 * `stage.reload` as their callback. A change therefore goes to the service first, then the page
 * reads again and picks its blocks from the new data. `Requests` keeps a reading of its own, which
 * has to be refreshed beside that of the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showDone } from '@/core/passingNotice';
import type { StageApplication, StageOffer } from '@/core/records/stage';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { InlineList } from '@/design/list/InlineList';
import { ListSpinner } from '@/design/list/listParts';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { confirm } from '@/platform/dialog';
import { problemOf } from '@/services/recruitment/recruitmentRules';
import {
  canManageStage,
  isStageOpen,
  MAX_STAGE_MESSAGE,
  placesLeft,
  STAGE_APPLICATION_STATUS_LABEL,
  validateStageApplicationMessage,
} from '@/services/recruitment/stageRules';
import { stagesService } from '@/services/recruitment/stagesService';
import { StatusPill } from '../mercatoParts';
import { CreateStageScreen } from './CreateStageScreen';
import { placesText, priceText } from './stageTexts';

interface Props {
  stageId: string;
  /** Undefined for a guest. */
  profile?: User;
  onBack: () => void;
  onViewPlayer: (uid: string) => void;
}

/**
 * The two reads run side by side, and a failure of either fails the whole reading. Without
 * `playerUid` the second entry is a plain undefined, which `Promise.all` passes through, so guests
 * and staff cause no request lookup.
 */
async function readStage(stageId: string, playerUid?: string) {
  const [offer, request] = await Promise.all([
    stagesService.getOfferById(stageId),
    playerUid ? stagesService.getApplicationOf(stageId, playerUid) : undefined,
  ]);
  return { offer, request };
}

/** One internship or camp. Players ask for a place here, and whoever runs it sees who has. */
export function StageDetailScreen({ stageId, profile, onBack, onViewPlayer }: Props) {
  const [isEditing, setEditing] = useState(false);
  const isPlayer = profile?.role === 'player';
  // `readStage` stands outside the component, so it's the same function on each render. The uid is
  // passed for players alone; for anyone else `request` stays undefined.
  const stage = useLatest(readStage, stageId, isPlayer ? profile.uid : undefined);
  const { offer, request } = loadedValue(stage) ?? {};
  // No offer can mean three things: still loading, a failed reading, or a finished reading that
  // found nothing. They are told apart by the status and the error, so a failure isn't presented
  // as a stage that no longer exists.
  if (!offer)
    return (
      <Page title="Stage" onBack={onBack}>
        {stage.status === 'loading' && <ListSpinner />}
        <ReadFailedBanner error={loadError(stage)} onRetry={stage.reload} />
        {stage.status === 'ready' && <KorvelText muted>Ce stage n’existe plus.</KorvelText>}
      </Page>
    );
  const closeForm = () => setEditing(false);
  // The edit form is pushed above the page and needs a profile, hence the second test beside
  // `isEditing`. Once a correction is stored, it calls `stage.reload` and then `closeForm`, so the
  // page below gets the new terms.
  return (
    <ScreenStack
      onBack={closeForm}
      pushed={
        isEditing && profile ? (
          <CreateStageScreen profile={profile} offer={offer} onBack={closeForm} onCreated={stage.reload} />
        ) : undefined
      }
    >
      <Page title="Stage" onBack={onBack} notice={<ReadFailedBanner error={loadError(stage)} onRetry={stage.reload} />}>
        <StageFacts offer={offer} />
        {isPlayer && request && <OwnRequest request={request} onWithdrawn={stage.reload} />}
        {isPlayer && !request && <PlaceRequest offer={offer} profile={profile} onRequested={stage.reload} />}
        {profile && canManageStage(profile, offer) && (
          <>
            <StageCommands offer={offer} onEdit={() => setEditing(true)} onChanged={stage.reload} />
            <Requests stageId={offer.id} onViewPlayer={onViewPlayer} onAnswered={stage.reload} />
          </>
        )}
      </Page>
    </ScreenStack>
  );
}

interface OwnRequestProps {
  request: StageApplication;
  onWithdrawn: () => Promise<void>;
}

/**
 * The player's own request, shown in place of the request form. After a withdrawal the page reads
 * again, and once no request is found `PlaceRequest` takes its place.
 */
function OwnRequest({ request, onWithdrawn }: OwnRequestProps) {
  const { run, isBusy } = useCommand();
  const withdraw = () =>
    run('Retrait impossible.', async () => {
      // The question is asked inside `run`, so the button, which follows `isBusy`, belongs to the
      // same command as the withdrawal. A "no" returns before anything is sent or read again.
      const isSure = await confirm({
        title: 'Retirer votre demande ?',
        message: 'Votre place se libère pour un autre joueur.',
        confirm: 'Retirer',
        destructive: true,
      });
      if (!isSure) return;
      // The request is designated by its stage and player, not by its own id.
      await stagesService.withdraw(request.stage_id, request.player_uid);
      await onWithdrawn();
    });
  // A status without a label is shown as it stands. Any status but REJECTED can still be
  // withdrawn, so a player who was accepted can give the place back.
  return (
    <View style={styles.form}>
      <View style={styles.head}>
        <KorvelText style={styles.fill}>Votre demande d’inscription</KorvelText>
        <StatusPill label={STAGE_APPLICATION_STATUS_LABEL[request.status] ?? request.status} />
      </View>
      {request.status !== 'REJECTED' && (
        <KorvelButton variant="ghost" label="Retirer ma demande" disabled={isBusy} onPress={withdraw} />
      )}
    </View>
  );
}

interface CommandsProps {
  offer: StageOffer;
  onEdit: () => void;
  onChanged: () => Promise<void>;
}

/**
 * Edit and close, for an offer whose status is still OPEN. Any other status gets a sentence
 * instead, so a closed stage can't be corrected or closed again from here.
 */
function StageCommands({ offer, onEdit, onChanged }: CommandsProps) {
  const { run, isBusy } = useCommand();
  const close = () =>
    run('Clôture impossible.', async () => {
      const isSure = await confirm({
        title: 'Clôturer le stage ?',
        message: 'Il quitte la liste et ne reçoit plus de demandes. Les places données restent.',
        confirm: 'Clôturer',
      });
      if (!isSure) return;
      // Closing comes before the reload, which then brings the new status and makes the two
      // buttons give way to the sentence below.
      await stagesService.closeOffer(offer.id);
      await onChanged();
    });
  if (offer.status !== 'OPEN') return <KorvelText muted>Stage clôturé : il ne reçoit plus de demandes.</KorvelText>;
  return (
    <View style={styles.head}>
      <KorvelButton size="sm" variant="secondary" label="Modifier" disabled={isBusy} onPress={onEdit} />
      <KorvelButton size="sm" variant="ghost" label="Clôturer" disabled={isBusy} onPress={close} />
    </View>
  );
}

function StageFacts({ offer }: { offer: StageOffer }) {
  // Category, city, price and description may be empty. `filter(Boolean)` drops the missing parts
  // before joining, so a lone city is shown without a stray separator, and a stage without a price
  // shows just its places.
  const { title, club_name, category, city, start_date, end_date, description } = offer;
  const price = priceText(offer);
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="caption" accent>
        {club_name}
      </KorvelText>
      <KorvelText variant="title" accessibilityRole="header">
        {title}
      </KorvelText>
      <KorvelText variant="caption">{[category, city].filter(Boolean).join(' · ')}</KorvelText>
      <KorvelText>{`Du ${formatDate(start_date, 'weekday')} au ${formatDate(end_date, 'weekday')}`}</KorvelText>
      <KorvelText variant="section">{[placesText(offer, 'disponible'), price].filter(Boolean).join(' · ')}</KorvelText>
      {description ? <KorvelText style={styles.description}>{description}</KorvelText> : null}
    </KorvelSurface>
  );
}

interface RequestProps {
  offer: StageOffer;
  profile: User;
  /** Reads the stage again, whose places have changed. */
  onRequested: () => Promise<void>;
}

/**
 * The form by which a player asks for a place. The hooks stand above the two early returns because
 * React needs them in the same order on each render, even when a reload turns an open stage into a
 * closed or full one.
 */
function PlaceRequest({ offer, profile, onRequested }: RequestProps) {
  const [message, setMessage] = useState('');
  const { run, isBusy } = useCommand();
  // A message made of spaces counts as empty and gets the invitation to introduce oneself.
  // Anything else goes through the rule of the service, whose refusal `problemOf` turns into the
  // text under the field.
  const errors = useFieldErrors({
    message: message.trim()
      ? problemOf(() => validateStageApplicationMessage(message))
      : 'Présentez-vous brièvement au club organisateur.',
  });
  // Closed is tested before full, so a stage that is both is announced as no longer accepting
  // requests.
  if (!isStageOpen(offer)) return <KorvelText muted>Ce stage n'accepte plus de candidatures.</KorvelText>;
  if (placesLeft(offer) === 0) return <KorvelText muted>Plus de place disponible sur ce stage.</KorvelText>;

  function send() {
    // Nothing is sent while the message has a problem.
    if (!errors.check()) return;
    void run('Inscription impossible.', async () => {
      // The stage author's uid goes along with the request, beside the player's uid and name. The
      // message is trimmed here, so the spaces around it aren't stored.
      await stagesService.apply(
        {
          stage_id: offer.id,
          stage_author_uid: offer.author_uid,
          player_uid: profile.uid,
          player_name: profile.display_name,
          message: message.trim(),
        },
        profile,
      );
      // The notice comes before the reload: the request is already stored by then, and the player
      // needn't wait for the new reading to know it.
      showDone('Demande envoyée', 'Le club examinera votre inscription.');
      await onRequested();
    });
  }
  return (
    <View style={styles.form}>
      <Field
        label="Message au club *"
        multiline
        maxLength={MAX_STAGE_MESSAGE}
        value={message}
        onChangeText={setMessage}
        {...errors.at('message')}
      />
      <KorvelButton label="Demander une inscription" loading={isBusy} onPress={send} />
    </View>
  );
}

interface RequestsProps {
  stageId: string;
  onViewPlayer: (uid: string) => void;
  onAnswered: () => Promise<void>;
}

/** For those who run the stage. */
function Requests({ stageId, onViewPlayer, onAnswered }: RequestsProps) {
  // Read apart from the offer, since this block is mounted only for those who may manage the
  // stage.
  const requests = useLatest(stagesService.listApplicationsForStage, stageId);
  const { run, isRowBusy } = useCommand();
  // The command is tied to the row of the request, so `isRowBusy` disables the two buttons of that
  // row by its id. Accepting and refusing share this path; the refusal alone is marked as
  // destructive in the dialog.
  const answer = (request: StageApplication, isAccepted: boolean) =>
    run({ row: request.id, fallback: 'Réponse impossible.' }, async () => {
      const isSure = await confirm({
        title: `${isAccepted ? 'Accepter' : 'Refuser'} ${request.player_name} ?`,
        message: 'Votre réponse lui est envoyée, et ne se reprend pas.',
        confirm: isAccepted ? 'Accepter' : 'Refuser',
        destructive: !isAccepted,
      });
      if (!isSure) return;
      // Both readings are refreshed even when the answer fails, as the request may have changed
      // meanwhile, for example through a withdrawal. The list then shows the current status, and
      // the page the current places. The error still reaches `run` once the reloads are over.
      // Declining the dialog returns before this block and reads nothing.
      try {
        await stagesService.answer(request, isAccepted);
      } finally {
        await Promise.all([requests.reload(), onAnswered()]);
      }
    });
  // Undefined until a list is at hand, and the heading then goes without its count. An empty list
  // is truthy and gives "(0)".
  const rows = loadedValue(requests);
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="section" accessibilityRole="header">
        {rows ? `Demandes d’inscription (${rows.length})` : 'Demandes d’inscription'}
      </KorvelText>
      <InlineList
        source={requests}
        rows={rows}
        keyOf={({ id }) => id}
        renderRow={request => (
          <View style={styles.request}>
            <View style={styles.head}>
              <KorvelText variant="section" style={styles.fill}>
                {request.player_name}
              </KorvelText>
              <StatusPill label={STAGE_APPLICATION_STATUS_LABEL[request.status] ?? request.status} />
            </View>
            <KorvelText>{request.message}</KorvelText>
            <View style={styles.head}>
              <KorvelButton size="sm" variant="ghost" label="Profil" onPress={() => onViewPlayer(request.player_uid)} />
              {request.status === 'PENDING' && (
                <>
                  <KorvelButton
                    size="sm"
                    label="Accepter"
                    disabled={isRowBusy(request.id)}
                    onPress={() => answer(request, true)}
                  />
                  <KorvelButton
                    size="sm"
                    variant="secondary"
                    label="Refuser"
                    disabled={isRowBusy(request.id)}
                    onPress={() => answer(request, false)}
                  />
                </>
              )}
            </View>
          </View>
        )}
        empty={<KorvelText muted>Aucune demande pour le moment.</KorvelText>}
      />
    </KorvelSurface>
  );
}

/**
 * `fill` lets the text take the width that remains in a `head` row, which pushes the pill to the
 * far end.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg },
  description: { marginTop: spacing.sm },
  form: { gap: spacing.md },
  request: { gap: spacing.xs },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
});
