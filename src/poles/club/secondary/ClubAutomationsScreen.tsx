/*
 * Shows switches for automatic reminders, grouped in cards that are drawn from one constant table.
 * The component's state holds the labels of those that are on; it starts from the table's defaults
 * and is gone once the screen unmounts.
 */
import { useState } from 'react';
import { SwitchRow } from '@/design/SwitchRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubNotifDeliveryNote } from '../notices/ClubNotifCards';

/**
 * The label doubles as the identity: it is the React key and the entry in the list of what is on.
 * It must be unique across all cards, since two equal labels would switch together.
 */
interface Automation {
  label: string;
  hint: string;
  /**
   * Left out, the switch starts on.
   */
  isOff?: boolean;
}

const CARDS: readonly { title: string; automations: readonly Automation[] }[] = [
  {
    title: "Rappels d'Événements",
    automations: [
      {
        label: 'Rappel Match (J-1 à 18h)',
        hint: 'Notifie automatiquement tous les convoqués la veille du match.',
      },
      {
        label: 'Rappel Entraînement (H-3)',
        hint: 'Alerte les joueurs et parents quelques heures avant le début de séance.',
      },
    ],
  },
  {
    title: 'Gestion des Convocations & Covoiturage',
    automations: [
      {
        label: 'Relance Convocations (H-48)',
        hint: "Envoie un rappel aux joueurs n'ayant pas encore répondu présent/absent.",
      },
      {
        label: 'Alerte Covoiturage & Départ',
        hint: 'Notifie les familles des points de rendez-vous et places restantes.',
      },
      {
        label: 'Alerte Météo & Arrêté Municipal',
        hint: "Notification d'urgence en cas d'annulation ou terrain impraticable.",
        isOff: true,
      },
    ],
  },
];

/**
 * Returning [] drops an entry and returning the label keeps it, so flatMap filters and maps in one
 * pass: of five automations, four labels remain.
 */
const ON_AT_FIRST = CARDS.flatMap(({ automations }) => automations.flatMap(({ label, isOff }) => (isOff ? [] : label)));

/** A preview: nothing sends these reminders yet, so the switches store nothing and say so. */
export function ClubAutomationsScreen() {
  // Order doesn't matter here, as the switches only ask whether their label is included. Changes
  // go through the updater form, so quick presses in a row build on one another.
  const [on, setOn] = useState<readonly string[]>(ON_AT_FIRST);
  return (
    <ClubChapterScroll>
      <ClubBrandHeader
        isPaneTitle
        title="Automatisations & Alertes"
        subtitle="Règles automatiques pour vos équipes et adhérents"
      />
      <ClubNotifDeliveryNote text="Aperçu : ces interrupteurs n’enregistrent et n’envoient rien pour l’instant. Relancez vos joueurs depuis chaque convocation." />
      {CARDS.map(({ title, automations }) => (
        <ClubSectionCard key={title} title={title}>
          {automations.map(({ label, hint }) => (
            <SwitchRow
              key={label}
              label={label}
              hint={hint}
              value={on.includes(label)}
              onChange={isOn => setOn(before => (isOn ? [...before, label] : before.filter(one => one !== label)))}
            />
          ))}
        </ClubSectionCard>
      ))}
    </ClubChapterScroll>
  );
}
