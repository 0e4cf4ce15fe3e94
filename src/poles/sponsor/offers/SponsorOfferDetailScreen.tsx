/*
 * Shows one offer with its figures and target categories, and lets the sponsor share, edit,
 * duplicate, pause or resume it. `useOfferCommands` carries out all of these but sharing, and it
 * receives `openForm` so that editing and duplicating can push the form over this page. The page
 * shows the offer it was given and never reloads it. That is why a successful change ends with
 * `onUpdated` and then `onBack`, which returns to a list that can show the new state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import { showDone } from '@/core/passingNotice';
import type { SponsorOffer } from '@/core/records/sponsoring';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenHeader } from '@/design/ScreenHeader';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing } from '@/design/tokens';
import { CreateSponsorOfferScreen } from '@/features/sponsors/offer/CreateSponsorOfferScreen';
import type { OfferStart } from '@/features/sponsors/offer/useOfferForm';
import { formatNumber } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { share } from '@/platform/share';
import { getOfferTypeLabel, SPONSOR_TARGET_CATEGORIES } from '@/services/sponsors/sponsorVocabulary';
import { SponsorCaption, SponsorCard, SponsorPill } from '../components/SponsorCard';
import { useOfferCommands } from './useOfferCommands';

interface Props {
  offer: SponsorOffer;
  onBack: () => void;
  /** After a change, before `onBack`. */
  onUpdated: () => void;
}

/**
 * The message has three lines: company and value, description, then city and signature. `void`
 * marks that no one waits for the sharing, which goes through `bestEffort`, so the page carries on
 * whatever comes of it.
 */
const shareOffer = ({ company_name, value, description, city }: SponsorOffer) =>
  void bestEffort('[sponsor] share', () =>
    share({ message: `${company_name}. ${value}\n${description}\n${city} · Korvel Sponsors` }),
  );

/** One of the sponsor's own offers: its figures, and what can be done with it. */
export function SponsorOfferDetailScreen({ offer, onBack, onUpdated }: Props) {
  const { active, target_categories } = offer;
  // Serves two purposes: it is what the form begins with and, by being defined at all, what makes
  // the form appear. Closing the form therefore means setting it back to undefined.
  const [start, openForm] = useState<OfferStart>();
  const closeForm = () => openForm(undefined);
  const { handleToggleOffer, handleEditOffer, handleDuplicateOffer, isRowBusy } = useOfferCommands(openForm);
  // Disables editing, duplicating and pausing together while a command on this offer runs, so that
  // two changes don't overlap. Sharing stays available, as it changes nothing.
  const busy = isRowBusy(offer.id);
  // Returns a function for later and does nothing when called here, during rendering. The notice
  // comes first, then `onUpdated` before `onBack`, the order that the props promise to the caller.
  const closeWith = (title: string, message: string) => () => {
    showDone(title, message);
    onUpdated();
    onBack();
  };
  // Chosen by the state before the change: an offer that is active now will have been paused by
  // the time this runs, hence the message about the pause.
  const onToggled = active
    ? closeWith('Offre en pause', 'Elle n’est plus visible des clubs.')
    : closeWith('Offre réactivée', 'Elle est de nouveau visible sur Korvel.');
  /** The list has the new texts; this page only those that it was opened with. */
  const closeAll = () => {
    onUpdated();
    onBack();
  };
  // Undefined while there is no start, which leaves the stack with nothing pushed. Leaving the
  // form by `onBack` returns to this page, whereas `onCreated` leaves the page as well.
  const form = start && (
    <CreateSponsorOfferScreen
      sponsorUid={offer.sponsor_uid ?? ''}
      start={start}
      onBack={closeForm}
      onCreated={closeAll}
    />
  );

  const header = (
    <View style={styles.header}>
      <ScreenHeader centered sponsorDark title="Détail offre" onBack={onBack} />
    </View>
  );
  // The line under the description drops empty parts before joining, so no separator is left
  // hanging: Lyon with U15 and U17 gives "Lyon · U15, U17", and without categories just "Lyon".
  // The section on targets treats an empty list differently: an offer that names no category shows
  // the whole common list as possible.
  return (
    <ScreenStack pushed={form} onBack={closeForm}>
      <Page header={header} background={SPONSOR_THEME.background} contentStyle={styles.page}>
        <SponsorCard>
          <KorvelText variant="title" style={styles.company}>
            {offer.company_name}
          </KorvelText>
          <View style={styles.wrapping}>
            <SponsorPill label={getOfferTypeLabel(offer.offer_type)} />
            <SponsorPill label={active ? 'Active' : 'En pause'} muted={!active} />
          </View>
          <KorvelText variant="section" style={styles.value}>
            {offer.value}
          </KorvelText>
          <KorvelText style={styles.text}>{offer.description}</KorvelText>
          <KorvelText variant="caption" style={styles.text}>
            {[offer.city, target_categories.join(', ')].filter(Boolean).join(' · ')}
          </KorvelText>
        </SponsorCard>

        <View style={styles.section}>
          <SponsorCaption>Performance</SponsorCaption>
          <View style={styles.row}>
            <Figure count={offer.views_count} label="Vues" />
            <Figure count={offer.clicks_count} label="Clics" />
            <Figure count={offer.leads_count} label="Contacts" highlighted />
          </View>
        </View>

        <View style={styles.section}>
          <SponsorCaption>Cibles possibles</SponsorCaption>
          <View style={styles.wrapping}>
            {(target_categories.length > 0 ? target_categories : SPONSOR_TARGET_CATEGORIES).map(category => (
              <SponsorPill key={category} label={category} muted />
            ))}
          </View>
        </View>

        <View style={styles.row}>
          <Action icon="share" label="Partager" onPress={() => shareOffer(offer)} />
          <Action icon="settings" label="Modifier" disabled={busy} onPress={() => handleEditOffer(offer)} />
          <Action icon="document" label="Dupliquer" disabled={busy} onPress={() => handleDuplicateOffer(offer)} />
          <Action
            icon={active ? 'close' : 'add'}
            label={active ? 'Pause' : 'Réactiver'}
            disabled={busy}
            onPress={() => handleToggleOffer(offer, onToggled)}
          />
        </View>
      </Page>
    </ScreenStack>
  );
}

/**
 * An undefined count is shown as 0 here, so the three figures always fill the row. The card in the
 * list leaves unknown counts out instead.
 */
const Figure = ({ count = 0, label, highlighted }: { count?: number; label: string; highlighted?: boolean }) => (
  <SponsorCard style={[styles.figure, highlighted && styles.highlighted]}>
    <KorvelText variant="title" style={{ color: highlighted ? SPONSOR_THEME.success : SPONSOR_THEME.text }}>
      {formatNumber(count)}
    </KorvelText>
    <KorvelText variant="caption" style={styles.text}>
      {label}
    </KorvelText>
  </SponsorCard>
);

interface ActionProps {
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The arrow around `onPress` keeps the press event from reaching the handler as an argument.
 */
const Action = ({ icon, label, disabled, onPress }: ActionProps) => (
  <PressableSpring
    accessibilityRole="button"
    haptic
    disabled={disabled}
    onPress={() => onPress()}
    style={styles.action}
  >
    <Icon name={icon} size={18} color={SPONSOR_THEME.goldLight} />
    <KorvelText variant="caption" style={styles.text}>
      {label}
    </KorvelText>
  </PressableSpring>
);

/**
 * In `header` the zero must follow the spread, or the padding of `PAGE_COLUMN`, if it sets one,
 * would win. `figure` and `action` both have `flex: 1`, which gives the items of a row equal
 * widths however long their labels are.
 */
const styles = StyleSheet.create({
  header: { ...PAGE_COLUMN, paddingHorizontal: 0 },
  page: { paddingTop: spacing.lg },
  section: { gap: spacing.md },
  row: { flexDirection: 'row', gap: spacing.sm },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  company: { color: SPONSOR_THEME.text },
  value: { color: SPONSOR_THEME.goldLight },
  text: { color: SPONSOR_THEME.textSecondary },
  figure: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: spacing.xs },
  highlighted: { borderColor: SPONSOR_THEME.success },
  action: {
    flex: 1,
    alignItems: 'center',
    gap: spacing.xs,
    paddingVertical: spacing.md,
    borderRadius: radius.md,
    backgroundColor: SPONSOR_THEME.surfaceElevated,
  },
});
