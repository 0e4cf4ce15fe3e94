/*
 * Shows the coach kit first as a whole, in a look that can be changed from its first card, then as
 * a grid of fixed looks. Both parts put a theme into CoachThemeContext, and Ground reads the
 * tokens back to paint the backdrop behind the components. The grid crosses four accents with two
 * variants, which gives eight looks, each with its own theme and its own category selection.
 */
import { type PropsWithChildren, useMemo, useState } from 'react';
import { View } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { CoachThemeAppearanceSection } from '@/kits/coach/appearance/CoachThemeAppearanceSection';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachScreenHeader } from '@/kits/coach/chrome/CoachScreenHeader';
import { CoachTeamSwitcher } from '@/kits/coach/chrome/CoachTeamSwitcher';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachChapterRail } from '@/kits/coach/components/CoachChapterRail';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachLightPanel, CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachSettingsGroup, CoachSettingsRow } from '@/kits/coach/components/CoachSettingsGroup';
import { CoachText } from '@/kits/coach/components/CoachText';
import { FootballCategoryChipPicker } from '@/kits/coach/components/FootballCategoryChipPicker';
import { buildCoachThemeTokens, type CoachShellVariant } from '@/kits/coach/look/coachTokens';
import { CoachThemeContext, DEFAULT_COACH_THEME, useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { type CoachClub, useCoachThemeState } from '@/kits/coach/look/useCoachThemeState';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * Kept outside the component so that useCoachThemeState receives the same object on every render.
 * The last team carries the long name, to test the places that print a team.
 */
const CLUB: CoachClub = {
  name: 'AS Valserre',
  teams: [
    { id: 'u15', name: 'U15 A', category: 'U15' },
    { id: 'seniors', name: 'Seniors', category: 'Seniors' },
    { id: 'reserve', name: LONG_NAME, category: '' },
  ],
};
/**
 * The values mix plain numbers with text that is already formatted, as in '83 %'. The two tones
 * are fixed colours, so they stay the same whatever the accent of the look; the first figure
 * leaves its tone out.
 */
const FIGURES = [
  { label: 'Convoqués', value: 18 },
  { label: 'Présents', value: '83 %', tone: '#22C55E' },
  { label: 'Sans réponse depuis lundi', value: 3, tone: '#FBBF24' },
];
/**
 * `as const` keeps the icon name a literal and makes the list read-only; without it the icon would
 * widen to string.
 */
const ACTIONS = [{ icon: 'calendar', accessibilityLabel: 'Planning', onPress: nothing }] as const;
/**
 * The pole's accent, a dark one, one on the threshold between white and black text, and a very
 * light one.
 */
const ACCENTS = ['#C5A059', '#1E3AFF', '#6366F1', '#FFEA00'];
const VARIANTS = ['solid', 'clear'] as const;

/**
 * Gives components a backdrop in the coach theme's own background, since the gallery around them
 * does not use that theme. It reads the tokens through a hook, so it must be rendered inside the
 * CoachThemeContext whose look it should show.
 */
function Ground({ children }: PropsWithChildren) {
  const { bg, border } = useCoachTokens();
  const frame = { borderWidth: 1, borderColor: border, borderRadius: radius.sm };
  return <View style={[frame, { gap: spacing.md, padding: spacing.md, backgroundColor: bg }]}>{children}</View>;
}

/**
 * Each call owns a separate selection that starts with U13. The returned names match the props of
 * the category picker, so the result can be spread straight into it. WholeKit calls it once for
 * two pickers, and a category toggled in one therefore changes in the other.
 */
function useCategories() {
  const [selected, select] = useState(['U13']);
  // Removes the category if it is selected, otherwise appends it. From ['U13'], toggling U11 gives
  // ['U13', 'U11'], and toggling U13 then leaves ['U11']. A new array is built each time because
  // React ignores a state update that passes the same reference.
  const onToggle = (category: string) =>
    select(selected.includes(category) ? selected.filter(one => one !== category) : [...selected, category]);
  return { selected, onToggle };
}

/** Every component of the kit, in the look that the first card sets. */
function WholeKit() {
  // Only moves the highlight of the chapter rail. The content under the rail does not depend on it
  // and stays the same for every chapter.
  const [chapter, setChapter] = useState('planning');
  const categories = useCategories();
  // The theme hook is called inside the JSX, but it still runs once on every render like any other
  // hook. It must not move behind a condition or into a callback, or the order of hooks would
  // change.
  return (
    <CoachThemeContext value={useCoachThemeState(undefined, CLUB)}>
      <Specimen name="CoachThemeAppearanceSection">
        <Ground>
          <CoachThemeAppearanceSection />
          <CoachTeamSwitcher />
        </Ground>
      </Specimen>
      <Specimen name="CoachPane" height={520}>
        <CoachPane title="Entraînements" actions={ACTIONS} onBack={nothing}>
          <CoachChapterRail active={chapter} onChange={setChapter} />
          <CoachChapterScroll>
            <CoachEmptyState title="Aucune séance" body="Planifiez la première." cta="Planifier" onPress={nothing} />
            <CoachLightPanel>
              <CoachText>{LONG_NAME}</CoachText>
            </CoachLightPanel>
          </CoachChapterScroll>
        </CoachPane>
      </Specimen>
      <Specimen name="CoachScreenHeader unreadMessages">
        <Ground>
          <CoachScreenHeader title={LONG_NAME} unreadMessages={12} />
        </Ground>
      </Specimen>
      <Specimen name="FootballCategoryChipPicker coach">
        <Ground>
          <FootballCategoryChipPicker {...categories} variant="coach" prioritizeGroup="jeunes" />
          <CoachActionRow primary="Envoyer" onPrimary={nothing} primaryDisabled />
        </Ground>
      </Specimen>
      <Specimen name="FootballCategoryChipPicker flat">
        <FootballCategoryChipPicker {...categories} mode="flat" />
      </Specimen>
    </CoachThemeContext>
  );
}

/** The components that combine the accent with text. */
function Look({ variant, accent }: { variant: CoachShellVariant; accent: string }) {
  // Separate for each look, so toggling a category in one leaves the other seven alone.
  const categories = useCategories();
  // Keeps the context value identical while variant and accent are unchanged. Without the memo,
  // each toggled category would create a new theme object and re-render every reader of the
  // context.
  const theme = useMemo(
    () => ({ ...DEFAULT_COACH_THEME, variant, tokens: buildCoachThemeTokens({ variant, clubAccent: accent }) }),
    [variant, accent],
  );
  return (
    <CoachThemeContext value={theme}>
      <Specimen name={`Coach ${variant} ${accent}`}>
        <Ground>
          <CoachSectionCard
            kicker="Jour J · Match"
            title="Valserre – Rochebrune"
            body="12/18 confirmés · Stade du Parc"
          >
            <FootballCategoryChipPicker {...categories} variant="coach" mode="flat" flatOptions={['U11', 'U13']} />
            <CoachActionRow primary="Convoquer" onPrimary={nothing} secondary="Relancer" onSecondary={nothing} />
          </CoachSectionCard>
          <CoachKpiRow items={FIGURES} />
          <CoachSettingsGroup>
            <CoachSettingsRow icon="star-four-points" label={LONG_NAME} badge="IA" onPress={nothing} />
            <CoachSettingsRow icon="log-out" label="Se déconnecter" destructive last onPress={nothing} />
          </CoachSettingsGroup>
        </Ground>
      </Specimen>
    </CoachThemeContext>
  );
}

/**
 * flatMap puts the variants of one accent next to each other, solid before clear. The key joins
 * both parts, as in '#C5A059solid', because an accent occurs twice in the list and a variant four
 * times.
 */
export const CoachSection = () => (
  <>
    <WholeKit />
    {ACCENTS.flatMap(accent =>
      VARIANTS.map(variant => <Look key={accent + variant} variant={variant} accent={accent} />),
    )}
  </>
);
