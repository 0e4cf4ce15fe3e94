/*
 * Puts the list components through their states: long, paged, sectioned, failed, empty, loading
 * and shrinking. Each list gets a `source`, which carries the loading and error state, apart from
 * its rows, so the states are made by pairing constant sources with constant rows. Two small
 * components hold what needs hooks: PagedColumns reads pages on demand and Removable edits its
 * rows.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { loadedValue } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { InlineList } from '@/design/list/InlineList';
import { List } from '@/design/list/List';
import { spacing } from '@/design/tokens';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubList } from '@/kits/club/components/ClubList';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachList } from '@/kits/coach/components/CoachList';
import { nothing, Specimen } from '../Specimen';

const PAGE_SIZE = 12;
/**
 * The number makes each name distinct, from 'Licencié 1' to 'Licencié 2000'. The names double as
 * row keys, so a repeated one would give two rows the same key.
 */
const MEMBERS = Array.from({ length: 2000 }, (_, index) => `Licencié ${index + 1}`);
const FEW = MEMBERS.slice(0, 3);
/**
 * Base for the two sources below, which copy it and change a single aspect: LOADING flips the
 * flag, and FAILED adds an error while `loading` stays false.
 */
const READY = { loading: false, refresh: nothing };
const LOADING = { ...READY, loading: true };
const FAILED = { ...READY, error: new Error('Pas de réseau. Vérifiez votre connexion.') };
const NOBODY = <ListEmptyPanel icon="people" title="Aucun licencié" subtitle="Invitez vos premiers joueurs." />;

/**
 * Key and row functions shared by the member lists through a spread. Being module constants, they
 * keep the same identity between renders. `styles` is declared further down, which works because
 * renderRow runs after the module has finished loading.
 */
const MEMBER_ROWS = {
  keyOf: (name: string) => name,
  renderRow: (name: string) => (
    <KorvelSurface style={styles.row}>
      <KorvelText variant="section">{name}</KorvelText>
      <KorvelText variant="caption">Milieu · U15 · AS Valserre</KorvelText>
    </KorvelSurface>
  ),
};

/**
 * Serves twelve names at a time, with `next` as a closure over the following offset. Offsets 0, 12
 * and 24 are below 36 and offer another page; at 36 the test fails and `next` is undefined. The
 * list thus ends after four pages, at 'Licencié 48', not at 2000.
 */
const readPage = async (from: number): Promise<RowPage<string>> => ({
  rows: MEMBERS.slice(from, from + PAGE_SIZE),
  next: from < 3 * PAGE_SIZE ? () => readPage(from + PAGE_SIZE) : undefined,
});

/**
 * The object from usePages serves twice: as the `source` of the list and, through loadedValue, as
 * its rows.
 */
function PagedColumns() {
  const members = usePages(readPage, 0);
  return <List {...MEMBER_ROWS} source={members} rows={loadedValue(members)} empty={NOBODY} columns={2} />;
}

/**
 * Removes by name, not by position. A second press on the same button filters out a name that is
 * already gone and changes nothing, whereas an index would then hit the next row. `filter` returns
 * a new array, so FEW keeps its three names, and the button passed as `empty` can restore them
 * once the last row is removed.
 */
function Removable() {
  const [names, setNames] = useState(FEW);
  return (
    <InlineList
      source={READY}
      rows={names}
      keyOf={name => name}
      renderRow={name => (
        <KorvelButton
          variant="secondary"
          label={`Retirer ${name}`}
          onPress={() => setNames(names.filter(other => other !== name))}
        />
      )}
      empty={<KorvelButton label="Recommencer" onPress={() => setNames(FEW)} />}
    />
  );
}

const heading = (text: string) => <KorvelText variant="eyebrow">{text}</KorvelText>;

/**
 * The failed list still receives rows, split from FEW: `slice(0, 1)` puts one name under U15 and
 * `slice(1)` the other two under U17. An error is thus shown together with content rather than in
 * place of it. The two loading lists have no rows yet do pass an `empty` element, which sets
 * loading against emptiness.
 */
export const ListSection = () => (
  <>
    <Specimen name="List, 2 000 lignes" height={560}>
      <List {...MEMBER_ROWS} source={READY} rows={MEMBERS} empty={NOBODY} header={heading('Effectif')} />
    </Specimen>
    <Specimen name="List, colonnes et pages" height={320}>
      <PagedColumns />
    </Specimen>
    <Specimen name="List, sections et échec" height={420}>
      <List
        {...MEMBER_ROWS}
        source={FAILED}
        sections={[
          { key: 'U15', heading: heading('U15'), rows: FEW.slice(0, 1) },
          { key: 'U17', heading: heading('U17'), rows: FEW.slice(1) },
        ]}
      />
    </Specimen>
    <Specimen name="List, vide" height={240}>
      <List {...MEMBER_ROWS} source={READY} rows={[]} empty={NOBODY} />
    </Specimen>
    <Specimen name="ClubList, chargement" height={240}>
      <ClubList {...MEMBER_ROWS} source={LOADING} rows={[]} empty={<ClubEmptyState title="Aucun licencié" />} />
    </Specimen>
    <Specimen name="CoachList, chargement" height={140}>
      <CoachList
        {...MEMBER_ROWS}
        source={LOADING}
        rows={[]}
        empty={<CoachEmptyState title="Aucun joueur" body="Invitez-les." />}
      />
    </Specimen>
    <Specimen name="InlineList, un double appui ne retire qu’une ligne">
      <Removable />
    </Specimen>
  </>
);

const styles = StyleSheet.create({ row: { padding: spacing.md } });
