/*
 * Leads the coach through a sheet of successive steps that ends with the result of a
 * synchronisation. The outer component owns what outlives an opening, the category and the
 * automatic update switch, and gives the steps a new key at each opening. The steps hold the
 * answers so far, and the first missing answer decides what is on screen. Club and championship
 * lists are read from the federation service, which also reports the progress of the run. The
 * parent hears of a link only when the coach presses the final button.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { loadedValue, useLatest } from '@/core/useLatest';
import { Icon } from '@/design/Icon';
import { ListSpinner } from '@/design/list/listParts';
import { ProgressBar } from '@/design/ProgressBar';
import { FieldScroll } from '@/design/page/PageScroll';
import { SearchBar } from '@/design/SearchBar';
import { SwitchRow } from '@/design/SwitchRow';
import { radius, spacing } from '@/design/tokens';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { formatCount } from '@/i18n/format';
import { CoachSegments } from '@/kits/coach/appearance/CoachOptions';
import { CoachCircleIconButton } from '@/kits/coach/chrome/CoachCircleIconButton';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachLinkRow } from '@/kits/coach/components/CoachLinkRow';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import {
  DEMONSTRATION,
  FEDERATION_CLUBS,
  type FederationCategory,
  type FederationChampionship,
  type FederationClub,
  type FederationSyncResult,
  federationService,
} from './federationService';

const TITLE = 'Récupérer mes matchs officiels';
/**
 * Counted after trimming: "Va" followed by a space is still two characters and searches nothing,
 * while "Val" does.
 */
const SHORTEST_QUERY = 3;
/**
 * Each string is the segment's id and its visible label at once, and is compared as it stands with
 * a championship's categoryTag. Changing the wording here alone would leave a tab that matches
 * nothing.
 */
const CATEGORIES = ['Seniors', 'Jeunes', 'Féminines'] as const;

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Called with the club's name once the coach has seen the result. */
  onSyncComplete: (label: string) => void;
}

/** What stays from one opening to the next. */
interface Kept {
  /**
   * Which category tab is selected. It is held above the steps, so a coach who reopens the drawer
   * finds the same tab.
   */
  category: FederationCategory;
  isAutomatic: boolean;
}

/** Finds the club, its championship and the team, then fetches the fixtures. */
export function FederationSyncDrawer({ visible, onClose, onSyncComplete }: Props) {
  const { surface, border } = useCoachTokens();
  // This must stay outside the keyed steps: state placed inside them is thrown away at the next
  // opening.
  const [kept, keep] = useState<Kept>({ category: 'Jeunes', isAutomatic: true });
  // Each opening starts at the first step. The last one stays in sight while the drawer closes.
  const [openings, setOpenings] = useState({ visible, count: 0 });
  // Setting state during render is allowed here because the condition turns false as soon as the
  // new value is stored; without it the render would loop. The count rises only on the way in:
  // opening takes it from 0 to 1, closing leaves it at 1, and the next opening makes it 2. A new
  // count is a new key, which remounts the steps with empty state, whereas an unchanged one keeps
  // them as they were.
  if (openings.visible !== visible) setOpenings({ visible, count: openings.count + (visible ? 1 : 0) });
  return (
    <ModalSheet
      visible={visible}
      onClose={onClose}
      variant="sheet"
      backgroundColor={surface}
      borderColor={border}
      accessibilityLabel={TITLE}
      contentStyle={styles.sheet}
    >
      <Steps key={openings.count} {...{ kept, keep, onClose, onSyncComplete }} />
    </ModalSheet>
  );
}

/**
 * The steps don't receive the visibility, since their lifetime is governed by the key alone.
 */
type StepsProps = Omit<Props, 'visible'> & { kept: Kept; keep: (kept: Kept) => void };

/**
 * There is no step number. No club shows the search, a club without a championship shows the list,
 * a championship without progress asks for the team, progress without a result shows the bar, and
 * a result shows the summary. A new step needs its own condition that excludes its neighbours, or
 * two of them would appear together.
 */
function Steps({ kept, keep, onClose, onSyncComplete }: StepsProps) {
  const [club, setClub] = useState<FederationClub>();
  const [championship, setChampionship] = useState<FederationChampionship>();
  // Undefined means not started, while 0 means started. The conditions below therefore compare
  // with undefined, as a truthiness test would bring the team question back at 0 percent.
  const [progress, setProgress] = useState<number>();
  const [result, setResult] = useState<FederationSyncResult>();

  async function sync(chosen: FederationChampionship, team: string): Promise<void> {
    // Set before waiting, so the team buttons disappear at once and can't start a second run. The
    // service's first report comes only after its first delay.
    setProgress(0);
    setResult(await federationService.triggerSync(chosen.clubId, chosen.id, team, setProgress));
  }
  // Takes the team question away when there is nothing to decide. With "Équipe 1" alone the run
  // starts immediately; with "Équipe 1" and "Équipe 2" the second name lands in others and the
  // coach is asked.
  function choose(chosen: FederationChampionship): void {
    setChampionship(chosen);
    const [team, ...others] = chosen.teamsAvailable;
    // The championship is passed as an argument because the state set above is not readable until
    // the next render.
    if (team && others.length === 0) void sync(chosen, team);
  }
  // The only path that reports a link. The cross and the sheet's own closing call onClose alone,
  // so leaving early, even with the result in sight, keeps the parent's state unchanged.
  function finish(): void {
    onClose();
    onSyncComplete(club?.name ?? 'Équipe FFF');
  }

  return (
    <View style={styles.body}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <CoachText variant="title" accessibilityRole="header">
            {TITLE}
          </CoachText>
          {club && (
            <CoachText variant="caption" muted>
              {[club.name, championship?.name].filter(Boolean).join(' > ')}
            </CoachText>
          )}
          <CoachText variant="caption" muted>
            {DEMONSTRATION}
          </CoachText>
        </View>
        <CoachCircleIconButton icon="close" accessibilityLabel="Fermer" onPress={onClose} />
      </View>
      <FieldScroll contentContainerStyle={styles.content}>
        {!club && <ClubSearch onChoose={setClub} />}
        {club && !championship && (
          <ChampionshipChoice
            club={club}
            category={kept.category}
            onCategory={category => keep({ ...kept, category })}
            onChoose={choose}
          />
        )}
        {championship && progress === undefined && (
          <>
            <CoachText variant="section">Quelle équipe gérez-vous ?</CoachText>
            <CoachText muted>{`Plusieurs équipes sont engagées en ${championship.name}.`}</CoachText>
            {championship.teamsAvailable.map(team => (
              <CoachButton key={team} secondary label={team} onPress={() => void sync(championship, team)} />
            ))}
          </>
        )}
        {progress !== undefined && !result && <Progress percent={progress} />}
        {result && (
          <>
            <View style={styles.done}>
              <Icon name="checkmark-circle" size={48} color="#10B981" />
              <CoachText variant="title" style={styles.centred}>
                {`${formatCount(result.importedCount, 'match(s) importé(s)')} pour la saison`}
              </CoachText>
            </View>
            <CoachSectionCard title="Prochain match officiel" body={result.nextMatchStr} />
            <SwitchRow
              label="Mise à jour automatique"
              hint="Actualiser les horaires et terrains chaque semaine."
              value={kept.isAutomatic}
              onChange={isAutomatic => keep({ ...kept, isAutomatic })}
            />
            <CoachButton label="Terminer" onPress={finish} />
          </>
        )}
      </FieldScroll>
    </View>
  );
}

/**
 * Keeps the typed text and the searched text apart: the field shows what was typed, spaces
 * included, and the lookup gets the trimmed query, or an empty one while it is too short. Both the
 * spinner and the "no club" message also require a query, so neither shows before the coach has
 * typed enough.
 */
function ClubSearch({ onChoose }: { onChoose: (club: FederationClub) => void }) {
  const { surface, elevated, border, foreground, muted } = useCoachTokens();
  const [text, setText] = useState('');
  const query = text.trim().length >= SHORTEST_QUERY ? text.trim() : '';
  const clubs = useLatest(federationService.searchClubs, query);
  // Until there is a value the list is empty, which is why the message for no match also waits for
  // the ready status.
  const found = loadedValue(clubs) ?? [];
  return (
    <>
      <SearchBar
        embedded
        placeholder={`Rechercher un club (ex: ${FEDERATION_CLUBS[0].city})`}
        value={text}
        onChangeText={setText}
        palette={{ surface: elevated, border, text: foreground, textMuted: muted }}
      />
      {query !== '' && clubs.status === 'loading' && <ListSpinner />}
      {found.map((club, index) => (
        <View key={club.id} style={styles.club}>
          {club.logoUrl ? (
            <Image source={{ uri: club.logoUrl }} style={styles.logo} />
          ) : (
            <View style={[styles.logo, { backgroundColor: surface, borderColor: border }]} />
          )}
          <View style={styles.titles}>
            <CoachLinkRow
              label={club.name}
              detail={club.city}
              onPress={() => onChoose(club)}
              last={index === found.length - 1}
            />
          </View>
        </View>
      ))}
      {query !== '' && clubs.status === 'ready' && found.length === 0 && (
        <CoachText muted>Aucun club trouvé dans la base fédérale.</CoachText>
      )}
    </>
  );
}

/**
 * The category is controlled from above: this step reports a change and gets the new value back as
 * a prop.
 */
interface ChoiceProps {
  club: FederationClub;
  category: FederationCategory;
  onCategory: (category: FederationCategory) => void;
  onChoose: (championship: FederationChampionship) => void;
}

/**
 * Asks the service for all of the club's championships and narrows them by category on the device.
 * The lookup is given the club's id alone, so the category plays no part in what is requested.
 */
function ChampionshipChoice({ club, category, onCategory, onChoose }: ChoiceProps) {
  const championships = useLatest(federationService.getClubChampionships, club.id);
  // For the first demonstration club, "Jeunes" keeps only the U16 row of the three. An empty
  // result here can mean that the club has no championship at all or none in this category, and
  // both get the same message.
  const listed = (loadedValue(championships) ?? []).filter(({ categoryTag }) => categoryTag === category);
  return (
    <>
      <CoachSegments
        role="tab"
        label="Catégorie"
        options={CATEGORIES.map(id => ({ id, label: id }))}
        value={category}
        onChange={onCategory}
      />
      {championships.status === 'loading' && <ListSpinner />}
      {championships.status === 'ready' && listed.length === 0 && (
        <CoachText muted>{`Aucun championnat ${category.toLowerCase()} engagé pour ce club.`}</CoachText>
      )}
      {listed.map((one, index) => (
        <CoachLinkRow
          key={one.id}
          label={`${one.name} • ${one.division}`}
          detail={one.poule}
          onPress={() => onChoose(one)}
          last={index === listed.length - 1}
        />
      ))}
    </>
  );
}

/**
 * Takes a percentage from 0 to 100, whereas the bar is given a fraction: 45 is shown as "45%" and
 * passed on as 0.45. The same sentence is the visible text and the bar's label, so the two can't
 * disagree.
 */
function Progress({ percent }: { percent: number }) {
  const { accent } = useCoachTokens();
  const label = `Synchronisation FFF en cours... ${percent}%`;
  return (
    <>
      <ListSpinner />
      <CoachText style={styles.centred}>{label}</CoachText>
      <ProgressBar share={percent / 100} label={label} colour={accent} />
    </>
  );
}

/**
 * The sheet is capped at 85% of the height and the body may shrink inside it. The header sits
 * outside the scrolling part, so the title and the closing button stay in reach with a long list.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: '85%' },
  body: { flexShrink: 1, paddingHorizontal: spacing.lg },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm },
  titles: { flex: 1, minWidth: 0 },
  content: { gap: spacing.md, paddingVertical: spacing.md },
  club: { flexDirection: 'row', alignItems: 'center' },
  logo: { width: 36, height: 36, borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.sm },
  done: { alignItems: 'center', gap: spacing.sm },
  centred: { textAlign: 'center' },
});
