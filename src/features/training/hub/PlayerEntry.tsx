/*
 * Shows a player three cards for training at home, with a generated programme or with a coach,
 * under a row of two figures. The age group picks one block of wording, which fills the first
 * figure and the first card; the programme and booking cards read the same for all ages. Buttons
 * call onOpen with a fixed view name, and the coach's price comes from one token wherever it
 * appears.
 */
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { useJoueurSession, useJoueurTheme } from '@/design/joueurSession';
import { formatEuros } from '@/i18n/format';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import { JoueurKpiRow } from '@/kits/player/components/JoueurKpiRow';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import type { TrainHubView } from '../trainHubCards';

/**
 * Shared by the teen and adult texts; the youth text has a body of its own.
 */
const NO_SUBSTITUTE = 'Korvel accompagne le coach — pas le remplace.';

/**
 * Each age group must supply all five entries, or the record does not compile. The figure is a
 * labelled pair, label first and value second, and swapping the two would still compile because
 * both are strings.
 */
const COPY: Record<
  JoueurAgeGroup,
  { figure: [label: string, value: string]; kicker: string; title: string; body: string; home: string }
> = {
  youth: {
    figure: ['Maison', 'Go'],
    kicker: 'Mission',
    title: 'Chez toi ou avec un coach',
    body: 'Défis courts, famille, puis coach si tu veux.',
    home: 'Exercices maison',
  },
  teen: {
    figure: ['XP', 'Go'],
    kicker: 'Session',
    title: 'Maison · IA · Coach',
    body: NO_SUBSTITUTE,
    home: 'À la maison',
  },
  adult: {
    figure: ['Forme', 'Pro'],
    kicker: 'Performance',
    title: 'Préparation match',
    body: NO_SUBSTITUTE,
    home: 'À la maison',
  },
};

/** What a player finds first, in the words of their age. */
export function PlayerEntry({ onOpen }: { onOpen: (view: TrainHubView) => void }) {
  // Colours the first figure; the coach's price is given no tone.
  const { accent } = useJoueurTheme();
  // Without a session the adult wording is used, so the lookup always finds a block. The figure is
  // split off because it goes to the row of figures, while the rest words the first card and its
  // main button.
  const { figure, ...copy } = COPY[useJoueurSession()?.ageGroup ?? 'adult'];
  // For a teen this gives the label 'XP' and the value 'Go'.
  const [label, value] = figure;
  // An hourly price in euros, used both as the 'Coach' figure and in the title of the booking
  // card, so the two agree.
  const price = JOUEUR_SITE.coachPriceEur;
  return (
    <>
      <JoueurKpiRow
        items={[
          { label, value, tone: accent },
          { label: 'Coach', value: formatEuros(price) },
        ]}
      />
      <JoueurSectionCard quest kicker={copy.kicker} title={copy.title} body={copy.body}>
        <JoueurActionRow
          primary={copy.home}
          onPrimary={() => onOpen('home')}
          secondary="Coach humain"
          onSecondary={() => onOpen('coach')}
        />
      </JoueurSectionCard>
      <JoueurSectionCard kicker="IA" title="Ta séance sur mesure" body="Programmes perso — pas un coach humain.">
        <JoueurActionRow primary="Programme IA" onPrimary={() => onOpen('ai')} />
      </JoueurSectionCard>
      <JoueurSectionCard
        kicker="Coach"
        title={`Séance · ~${formatEuros(price)}/h`}
        body="Demande → acceptation → paiement carte."
      >
        <JoueurActionRow primary="Réserver" onPrimary={() => onOpen('book')} />
      </JoueurSectionCard>
    </>
  );
}
