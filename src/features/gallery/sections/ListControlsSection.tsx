/*
 * Shows search bars, selects, switches and empty panels, wired to live state so they respond to
 * use. Three state values at the top feed the controls, and the prop bundles built from them are
 * spread into more than one specimen. Controls that share a bundle therefore act on the same
 * value.
 */
import { useState } from 'react';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSelect, type SelectOption } from '@/design/KorvelSelect';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { SearchBar } from '@/design/SearchBar';
import { SwitchRow } from '@/design/SwitchRow';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * One option has no hint, one has a short hint, and one is long in both label and hint, so the
 * rows differ in height and wrapping.
 */
const KINDS: SelectOption[] = [
  { id: 'all', label: 'Tous les événements' },
  { id: 'match', label: 'Matchs', hint: 'Championnat, coupe et amicaux' },
  { id: 'long', label: LONG_NAME, hint: LONG_NAME },
];
const SIGN_IN = { label: 'Se connecter', onPress: nothing };
const SIGN_UP = { label: 'Créer un compte', onPress: nothing };

export function ListControlsSection() {
  const [search, setSearch] = useState('');
  // Has to be an `id` from KINDS for the first select to have a matching option at the start.
  const [kind, setKind] = useState('match');
  // Drives the first switch. The disabled one below has a constant true `value`, so it stays on
  // whatever this state holds.
  const [isOn, setOn] = useState(false);
  // Both search bars take this pair. Text typed in one appears in the other, and the "Effacer"
  // button, which sets an empty string, clears both.
  const field = { value: search, onChangeText: setSearch };
  // `value` is left out on purpose of sharing: the first select adds `kind` itself, while the
  // resetOnSelect one has no value to show. A choice made in the second still goes through
  // setKind, so it changes what the first displays.
  const select = { options: KINDS, onChange: setKind };
  return (
    <>
      <Specimen name="SearchBar">
        <SearchBar {...field} />
      </Specimen>
      <Specimen name="SearchBar embedded palette" row>
        <SearchBar {...field} embedded placeholder="Un club, une ville" palette={PLAYER_DARK} />
        <KorvelButton variant="secondary" size="sm" label="Effacer" onPress={() => setSearch('')} />
      </Specimen>
      <Specimen name="KorvelSelect">
        <KorvelSelect {...select} label="Type" placeholder="Choisir un type" value={kind} />
      </Specimen>
      <Specimen name="KorvelSelect resetOnSelect">
        <KorvelSelect {...select} placeholder="Aller à…" resetOnSelect inset={false} />
      </Specimen>
      <Specimen name="SwitchRow">
        <SwitchRow label="Filtre contacts" hint={LONG_NAME} value={isOn} onChange={setOn} />
        <SwitchRow disabled label="Temps d’écran" value onChange={setOn} />
      </Specimen>
      <Specimen name="ListEmptyPanel">
        <ListEmptyPanel icon="search" title="Aucun résultat" subtitle={`Rien ne correspond à « ${LONG_NAME} ».`} />
        <ListEmptyPanel
          icon="chat"
          title="Vos messages"
          subtitle="Connectez-vous pour écrire à votre équipe."
          primaryCta={SIGN_IN}
          secondaryCta={SIGN_UP}
        />
        <ListEmptyPanel icon="heart" title="Aucun favori" subtitle="Ils vous attendront ici." secondaryCta={SIGN_UP} />
      </Specimen>
    </>
  );
}
