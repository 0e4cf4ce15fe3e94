/*
 * Lays out the page where a coach sets a rate, opens or closes the slots, proposes a session and
 * answers requests. One hook holds the offer and another the bookings, each with its own banner
 * and retry, so a failure of one leaves the other usable. They meet when a proposal has been
 * stored, which makes the bookings load again. The offer section needs a checked coach and an
 * offer that was read, while the two lists need neither.
 */
import { useState } from 'react';
import type { User } from '@/core/records/user';
import { isCheckedStaff } from '@/core/roles';
import { loadError } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { formatEuros } from '@/i18n/format';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { useCoachTeamRow } from '@/kits/coach/chrome/useCoachTeamRow';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachSettingsGroup, CoachSettingsRow } from '@/kits/coach/components/CoachSettingsGroup';
import { CoachText } from '@/kits/coach/components/CoachText';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { sessionStatusLabel } from '@/services/coaching/sessionStatus';
import { BookingRows } from './BookingRows';
import { ProposalBox } from './ProposalBox';
import { useCoachBookings } from './useCoachBookings';
import { type HourlyOffer, useHourlyOffer } from './useHourlyOffer';
import { useProposal } from './useProposal';

/** A coach's paid sessions: the rate, the open slots, the requests and what follows from them. */
export function CoachHourlyPane({ profile }: { profile: User }) {
  // Held here and handed down, because both the offer section and the status line at the bottom
  // read it.
  const hourly = useHourlyOffer(profile);
  const bookings = useCoachBookings(profile.uid);
  // Decides between the offer section and the card that asks for proof. Bookings that already
  // exist stay within reach of a coach who isn't checked.
  const isChecked = isCheckedStaff(profile);
  // Until the offer has been read, its section stays away: the field would show the usual rate of
  // 30, and saving it could replace a stored offer that nobody has seen. The lists get undefined
  // bookings while loading and then show just their captions, not the text for an empty list.
  return (
    <CoachPane title={getCoachPageIdentity('coaching_perso').title}>
      <CoachChapterScroll>
        <CoachText muted>
          Coaching personnel à l’heure — tarif affiché, demandes joueurs, créneaux proposés. Le joueur paie par carte,
          ou directement : marquez alors « payé hors app ».
        </CoachText>
        <ReadFailedBanner error={hourly.error} onRetry={hourly.reload} />
        {!isChecked && <CheckFirst />}
        {isChecked && hourly.isRead && (
          <OfferSection profile={profile} hourly={hourly} onProposed={() => void bookings.reload()} />
        )}
        <ReadFailedBanner error={loadError(bookings.source)} onRetry={bookings.reload} />
        {bookings.source.status === 'loading' && <CoachText muted>Chargement…</CoachText>}
        <BookingRows
          title="Demandes en attente"
          icon="person"
          bookings={bookings.requested}
          empty="Aucune demande pour l’instant."
          labelOf={({ player_name, duration_min, price_eur }) =>
            `${player_name} · ${duration_min} min · ${formatEuros(price_eur)}`
          }
          onPress={bookings.answer}
        />
        <BookingRows
          title="Confirmés / à venir"
          icon="calendar"
          bookings={bookings.confirmed}
          empty="Aucun créneau confirmé."
          labelOf={({ player_name, status, price_eur }) =>
            `${player_name} · ${sessionStatusLabel(status)} · ${formatEuros(price_eur)}`
          }
          onPress={bookings.follow}
        />
        {hourly.isRead && (
          <CoachText variant="caption" muted>
            {`Les joueurs vous trouvent parmi les coachs de leur page d’entraînement. Statut actuel : ${
              hourly.offer?.available ? `ouvert · ${formatEuros(hourly.offer.hourly_rate_eur)}/h` : 'fermé'
            }.`}
          </CoachText>
        )}
      </CoachChapterScroll>
    </CoachPane>
  );
}

/** Lessons reach other people's children, so an operator looks at the coach first. */
function CheckFirst() {
  // The button moves within the coach's own navigation, so the way to the profile is the same as
  // from the menu row.
  const { openNav } = useCoachTeamRow();
  return (
    <CoachSectionCard
      title="Profil à vérifier"
      body="Seuls les coachs vérifiés par Korvel (badge vert) proposent des séances. Envoyez votre justificatif depuis votre profil."
    >
      <CoachButton label="Ouvrir mon profil" onPress={() => openNav('profil')} />
    </CoachSectionCard>
  );
}

interface OfferProps {
  profile: User;
  /**
   * The pane's own state, not a second call of the hook, which would keep a separate typed rate
   * and leave the pane's status line behind after a save.
   */
  hourly: HourlyOffer;
  /**
   * Runs after a session has been stored, not when the box is merely closed.
   */
  onProposed: () => void;
}

/**
 * The availability row works with the rate in the field, saved or not. With 35 typed over a stored
 * 30, opening the slots stores 35 as well, and a rate out of bounds stops it with the message at
 * the field.
 */
function OfferSection({ profile, hourly, onProposed }: OfferProps) {
  // While the box is open, the row that opens it is gone, so the availability row becomes the last
  // of its group.
  const [isProposing, setProposing] = useState(false);
  // Called here and not in the box, which is unmounted on closing: a player and a length chosen
  // before "Annuler" are still chosen when the box opens again.
  const proposal = useProposal(profile, hourly, () => {
    // Reached only after the session was stored. When that fails, the box stays open with its
    // choices.
    setProposing(false);
    onProposed();
  });
  return (
    <>
      <CoachFormField
        label="Tarif horaire (€)"
        accessibilityLabel="Tarif horaire en euros"
        kind="amount"
        placeholder="30"
        value={hourly.rateText}
        onChangeText={hourly.setRateText}
        beside={<CoachButton label="Enregistrer" busy={hourly.isBusy} onPress={hourly.saveRate} />}
        {...hourly.rateErrors}
      />
      <CoachSettingsGroup>
        <CoachSettingsRow
          icon="time"
          label={hourly.offer?.available ? 'Fermer les créneaux (masquer)' : 'Ouvrir les créneaux (visible joueurs)'}
          lines={2}
          last={isProposing}
          onPress={hourly.saveAvailability}
        />
        {!isProposing && (
          <CoachSettingsRow
            icon="add"
            label="Proposer un créneau à un joueur"
            lines={2}
            last
            onPress={() => setProposing(true)}
          />
        )}
      </CoachSettingsGroup>
      {isProposing && <ProposalBox proposal={proposal} onClose={() => setProposing(false)} />}
    </>
  );
}
