/*
 * Lists the open stages that suit the current audience, as cards that lead to the details.
 * `readStages` fetches the offers and filters them by app space and product line; `useLatest` gets
 * both as arguments. The same result feeds the list and the count in the subtitle, so the two
 * agree. Publishing is offered in the footer to roles that may do it.
 */
import { StyleSheet, View } from 'react-native';
import type { AppSpace } from '@/core/lines/appSpaces';
import type { ProductLine } from '@/core/lines/productLines';
import type { StageOffer } from '@/core/records/stage';
import type { User } from '@/core/records/user';
import { canPublishStages } from '@/core/roles';
import { useAppTheme } from '@/core/session/useProductLine';
import { useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { postMatchesAppSpace } from '@/core/spaces/footballCategories';
import { loadedValue, useLatest } from '@/core/useLatest';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount, formatDate } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { stagesService } from '@/services/recruitment/stagesService';
import { MercatoListFrame } from '../MercatoListFrame';
import { readForAudience } from '../readForAudience';
import { placesText, priceText } from './stageTexts';

interface Props {
  /** Undefined for a guest. */
  profile?: User;
  onBack: () => void;
  onSelectStage: (stageId: string) => void;
  /**
   * Leaving it out hides the publish button, whatever the role.
   */
  onCreateStage?: () => void;
}

/**
 * Handed to `readForAudience` along with the filter, not to the service directly.
 */
const SHOWN_STAGES = 30;

/**
 * The reader and the filter are passed separately, so `readForAudience` decides how they are
 * combined. Space and line are parameters rather than values caught from a render, which lets this
 * function stay outside the component and keep one identity.
 */
const readStages = (space: AppSpace, line: ProductLine): Promise<StageOffer[]> =>
  readForAudience(
    stagesService.listOpenOffers,
    offers => offers.filter(offer => postMatchesAppSpace(offer, space, line)),
    SHOWN_STAGES,
  );

/** The internships and camps of the current audience that are still to come. */
export function StagesListScreen({ profile, onBack, onSelectStage, onCreateStage }: Props) {
  const { productLine } = useAppTheme();
  const { appSpace } = useAppSpace();
  const offers = useLatest(readStages, appSpace, productLine);
  const shown = loadedValue(offers);
  // Two conditions meet here: the role must allow publishing and the caller must have given a
  // callback. If either is missing, `publish` is undefined and the frame gets no footer. A guest
  // has no role, so `canPublishStages` is asked about undefined.
  const publish = canPublishStages(profile?.role) ? onCreateStage : undefined;
  // The subtitle waits for a loaded list. An empty list is still truthy, so it yields a count of 0
  // instead of no subtitle.
  return (
    <MercatoListFrame
      title="Stages & camps"
      subtitle={shown && formatCount(shown.length, 'offre(s) ouverte(s)')}
      onBack={onBack}
      footer={publish && <KorvelButton icon="add" label="Publier un stage" onPress={publish} />}
    >
      <List
        source={offers}
        rows={shown}
        keyOf={({ id }) => id}
        renderRow={offer => <StageCard offer={offer} onPress={onSelectStage} />}
        empty={
          <ListEmptyPanel
            icon="calendar"
            title="Aucun stage ouvert pour le moment."
            subtitle="Les clubs peuvent publier des camps et stages foot."
          />
        }
      />
    </MercatoListFrame>
  );
}

/**
 * One stage as a pressable card. It hands its own id to `onPress`, so the list can pass
 * `onSelectStage` as it is.
 */
function StageCard({ offer, onPress }: { offer: StageOffer; onPress: (stageId: string) => void }) {
  const { surface, border } = useThemeColors();
  const { id, title, club_name, category, city, start_date, end_date } = offer;
  // The price falls back to "Sur devis" when the offer has none, whereas the detail page leaves it
  // out. A price of 0 is a price and doesn't take the fallback.
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      onPress={() => onPress(id)}
      style={[styles.card, { backgroundColor: surface, borderColor: border }]}
    >
      <KorvelText variant="section">{title}</KorvelText>
      <KorvelText variant="caption" accent>
        {club_name}
      </KorvelText>
      <KorvelText variant="caption">{[category, city].filter(Boolean).join(' · ')}</KorvelText>
      <KorvelText>{`${formatDate(start_date, 'weekday')} → ${formatDate(end_date, 'weekday')}`}</KorvelText>
      <View style={styles.foot}>
        <KorvelText variant="caption" style={styles.fill}>
          {placesText(offer, 'restante')}
        </KorvelText>
        <KorvelText variant="section">{priceText(offer) ?? 'Sur devis'}</KorvelText>
      </View>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  foot: { flexDirection: 'row', alignItems: 'center', marginTop: spacing.xs },
  fill: { flex: 1 },
});
