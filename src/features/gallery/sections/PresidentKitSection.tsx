/*
 * Shows the president kit under its own theme provider, including a confirmation dialog that can
 * be opened and closed. One boolean drives the dialog: the first button sets it, and both answers
 * in the dialog clear it. The provider wraps the whole tree, dialog included, so every kit
 * component here renders beneath it. The remaining samples are static and use long names to
 * stretch the labels.
 */
import { useState } from 'react';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentButton } from '@/kits/president/components/PresidentButton';
import { PresidentConfirmModal } from '@/kits/president/components/PresidentConfirmModal';
import { PresidentEmptyState } from '@/kits/president/components/PresidentEmptyState';
import { PresidentGauge } from '@/kits/president/components/PresidentGauge';
import { PresidentHeroBanner } from '@/kits/president/components/PresidentHeroBanner';
import { PresidentLoading } from '@/kits/president/components/PresidentLoading';
import { PresidentSearchField } from '@/kits/president/components/PresidentSearchField';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { PresidentThemeProvider } from '@/kits/president/look/PresidentThemeProvider';
import { PRESIDENT_TONES, presidentMotion } from '@/kits/president/look/presidentTokens';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * The gauges take their tones from the token table, one per entry, and use the tone's name as both
 * key and label.
 */
export function PresidentKitSection() {
  // False at first, so the dialog stays hidden until the button asks for it.
  const [isAsking, setAsking] = useState(false);
  // Confirming and cancelling share this function because the sample has nothing to carry out.
  // Neither path does more than hide the dialog.
  const close = () => setAsking(false);
  // Gauge scores descend with the index to show different fill levels: 90 for the first tone, 50
  // for the second, 10 for the third. The formula drops below zero from index 3 on. The row
  // labelled "Sans action" leaves out onPress on purpose of comparison with its pressable
  // neighbours.
  return (
    <PresidentThemeProvider>
      <Specimen name="PresidentHeroBanner">
        <PresidentHeroBanner greeting="Bonjour Hélène" clubName={LONG_NAME} subtitle={LONG_NAME} overall={77} />
      </Specimen>
      <Specimen name="PresidentSearchField, PresidentButton">
        <PresidentSearchField onPress={nothing} />
        <PresidentButton label="Préparer un message" onPress={() => setAsking(true)} />
        <PresidentButton variant="outline" label="Annuler" onPress={nothing} />
      </Specimen>
      <Specimen name="PresidentSectionCard, PresidentActionRow">
        <PresidentSectionCard eyebrow="Pilotage" title="Continuer dans le pôle">
          <PresidentActionRow accent label="Équipes" hint="Structure sportive" icon="football" onPress={nothing} />
          <PresidentActionRow label={LONG_NAME} hint={LONG_NAME} icon="trophy" onPress={nothing} />
          <PresidentActionRow label="Sans action" icon="person" />
          {Object.entries(PRESIDENT_TONES).map(([tone, { ink }], index) => (
            <PresidentGauge
              key={tone}
              label={tone}
              score={90 - 40 * index}
              colour={ink}
              height={6}
              ms={presidentMotion.bar}
            />
          ))}
        </PresidentSectionCard>
      </Specimen>
      <Specimen name="PresidentEmptyState">
        <PresidentEmptyState title="Aucune équipe" body={LONG_NAME} actionLabel="Créer une équipe" onAction={nothing} />
      </Specimen>
      <Specimen name="PresidentLoading" height={260}>
        <PresidentLoading />
      </Specimen>
      <Specimen name="PresidentText" row>
        <PresidentText variant="label">Étiquette</PresidentText>
        <PresidentText muted>Discret</PresidentText>
        <PresidentText champagne>Champagne</PresidentText>
      </Specimen>
      <PresidentConfirmModal
        visible={isAsking}
        title="Préparer un message ?"
        body="Brouillon uniquement."
        confirmLabel="Confirmer"
        onConfirm={close}
        onCancel={close}
      />
    </PresidentThemeProvider>
  );
}
