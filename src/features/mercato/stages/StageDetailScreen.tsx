import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StageOffer } from '@/core/records/stage';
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
import { showMessage } from '@/platform/dialog';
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
import { placesText, priceText } from './stageTexts';

interface Props {
  stageId: string;
  /** Undefined for a guest. */
  profile?: User;
  onBack: () => void;
}

async function readStage(stageId: string, playerUid?: string) {
  const [offer, hasApplied] = await Promise.all([
    stagesService.getOfferById(stageId),
    playerUid ? stagesService.hasPlayerApplied(stageId, playerUid) : false,
  ]);
  return { offer, hasApplied };
}

/** One internship or camp. Players ask for a place here, and whoever runs it sees who has. */
export function StageDetailScreen({ stageId, profile, onBack }: Props) {
  const isPlayer = profile?.role === 'player';
  const stage = useLatest(readStage, stageId, isPlayer ? profile.uid : undefined);
  const { offer, hasApplied = false } = loadedValue(stage) ?? {};
  if (!offer)
    return (
      <Page title="Stage" onBack={onBack}>
        {stage.status === 'loading' && <ListSpinner />}
        <ReadFailedBanner error={loadError(stage)} onRetry={stage.reload} />
        {stage.status === 'ready' && <KorvelText muted>Ce stage n’existe plus.</KorvelText>}
      </Page>
    );
  return (
    <Page title="Stage" onBack={onBack} notice={<ReadFailedBanner error={loadError(stage)} onRetry={stage.reload} />}>
      <StageFacts offer={offer} />
      {isPlayer && <PlaceRequest offer={offer} profile={profile} hasApplied={hasApplied} onRequested={stage.reload} />}
      {profile && canManageStage(profile, offer) && <Requests stageId={offer.id} />}
    </Page>
  );
}

function StageFacts({ offer }: { offer: StageOffer }) {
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
  hasApplied: boolean;
  /** Reads the stage again, whose places have changed. */
  onRequested: () => Promise<void>;
}

function PlaceRequest({ offer, profile, hasApplied, onRequested }: RequestProps) {
  const [message, setMessage] = useState('');
  const [isSent, setSent] = useState(false);
  const { run, isBusy } = useCommand();
  const errors = useFieldErrors({
    message: message.trim()
      ? problemOf(() => validateStageApplicationMessage(message))
      : 'Présentez-vous brièvement au club organisateur.',
  });
  if (isSent || hasApplied) return <KorvelText muted>Vous avez déjà demandé une inscription.</KorvelText>;
  if (!isStageOpen(offer)) return <KorvelText muted>Ce stage n'accepte plus de candidatures.</KorvelText>;
  if (placesLeft(offer) === 0) return <KorvelText muted>Plus de place disponible sur ce stage.</KorvelText>;

  function send() {
    if (!errors.check()) return;
    void run('Inscription impossible.', async () => {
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
      setSent(true);
      void showMessage('Demande envoyée', 'Le club examinera votre inscription.');
      void onRequested();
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

/** For those who run the stage. */
function Requests({ stageId }: { stageId: string }) {
  const requests = useLatest(stagesService.listApplicationsForStage, stageId);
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
        renderRow={({ player_name, message, status }) => (
          <View style={styles.request}>
            <View style={styles.head}>
              <KorvelText variant="section" style={styles.fill}>
                {player_name}
              </KorvelText>
              <StatusPill label={STAGE_APPLICATION_STATUS_LABEL[status] ?? status} />
            </View>
            <KorvelText>{message}</KorvelText>
          </View>
        )}
        empty={<KorvelText muted>Aucune demande pour le moment.</KorvelText>}
      />
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg },
  description: { marginTop: spacing.sm },
  form: { gap: spacing.md },
  request: { gap: spacing.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
});
