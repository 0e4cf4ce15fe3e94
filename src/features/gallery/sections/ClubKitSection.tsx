/*
 * Shows the club kit in a brand that can be switched on the spot. The segmented control stores the
 * id of a brand, and the matching theme goes into ClubThemeContext around all the specimens, the
 * control included. Headers, Controls and Cards take no props, so a change of brand reaches them
 * only through that context. The search text and the open sheet survive such a change, because the
 * components stay mounted.
 */
import { useState } from 'react';
import { Animated } from 'react-native';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubAvatar } from '@/kits/club/components/ClubAvatar';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubEmptyState, ClubErrorState } from '@/kits/club/components/ClubEmptyState';
import { ClubEventBadge } from '@/kits/club/components/ClubEventBadge';
import { ClubLoading } from '@/kits/club/components/ClubLoading';
import { ClubMatchScoreCard } from '@/kits/club/components/ClubMatchScoreCard';
import { ClubModalSurface } from '@/kits/club/components/ClubModalSurface';
import { ClubPresenceBar } from '@/kits/club/components/ClubPresenceBar';
import { ClubScreenHeader } from '@/kits/club/components/ClubScreenHeader';
import { ClubSearchField } from '@/kits/club/components/ClubSearchField';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubSegmentedControl } from '@/kits/club/components/ClubSegmentedControl';
import { ClubSkeleton } from '@/kits/club/components/ClubSkeleton';
import { ClubSmartCard } from '@/kits/club/components/ClubSmartCard';
import { ClubStatusPill } from '@/kits/club/components/ClubStatusPill';
import { useClubHeaderParallax } from '@/kits/club/components/useClubHeaderParallax';
import { clubEventTone } from '@/kits/club/look/clubDesignSystem';
import { buildClubThemeTokens } from '@/kits/club/look/clubTokens';
import { ClubThemeContext, DEFAULT_CLUB_THEME } from '@/kits/club/look/useClubTheme';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * Builds one option with two readers: the segmented control takes the whole object as an option,
 * and ClubKitSection picks out its theme. The label doubles as the id, so two brands must not
 * share a label. Only tokens is replaced; the other fields of the default theme stay the same for
 * every brand.
 */
const brand = (label: string, primary?: string, secondary?: string) => ({
  id: label,
  label,
  theme: { ...DEFAULT_CLUB_THEME, tokens: buildClubThemeTokens({ primary, secondary }) },
});

/**
 * Built once when the module loads, so returning to a brand hands the context the same theme
 * object as before. The first entry passes no colour at all, the next three only a primary and the
 * last a primary and a secondary. 'Sans club' is also the initial choice in ClubKitSection, so
 * rename both together.
 */
const BRANDS = [
  brand('Sans club'),
  brand('Bleu', '#1E3AFF'),
  brand('Rouge', '#E53935'),
  brand('Jaune', '#FDE100'),
  brand('Noir et blanc', '#000000', '#FFFFFF'),
];
/**
 * Each word is used as key, label and tone, so a pill names on screen the tone it is drawn in.
 */
const PILLS = ['ok', 'warn', 'alert', 'accent', 'neutral'] as const;
/**
 * The position matters as well as the name, since each card also receives its index: 'default'
 * gets 0 and 'pitch' gets 4.
 */
const FIGURES = ['default', 'accent', 'success', 'warning', 'pitch'] as const;
const BUTTONS = ['primary', 'secondary', 'outline', 'ghost'] as const;
/**
 * The padding makes the content taller than its specimen, or there would be nothing to scroll.
 * With an avatar 64 high the content is 48 + 64 + 120 = 232, against a specimen height of 120,
 * which leaves 112 of travel.
 */
const TALL = { alignItems: 'center', paddingTop: 48, paddingBottom: 120 } as const;

function Headers() {
  // The three values work as a set: the scroll view reports its offset to onScroll, and logoStyle
  // carries the effect to the avatar. The avatar is wrapped in an Animated.View because a plain
  // View cannot follow animated style values. The throttle of 16 asks for about one scroll event
  // per 16 ms, roughly one per frame at 60 frames a second.
  const { AnimatedScrollView, onScroll, logoStyle } = useClubHeaderParallax();
  return (
    <>
      <Specimen name="ClubBrandHeader, ClubScreenHeader">
        <ClubBrandHeader
          title="Équipes"
          subtitle="AS Valserre"
          right={<ClubStatusPill label="2 actions" tone="warn" />}
        />
        <ClubBrandHeader title={LONG_NAME} subtitle={LONG_NAME} showLogo={false} />
        <ClubScreenHeader title="Calendrier" subtitle={LONG_NAME} right={<ClubAvatar label="étoile" />} />
      </Specimen>
      <Specimen name="useClubHeaderParallax" height={120}>
        <AnimatedScrollView onScroll={onScroll} scrollEventThrottle={16} contentContainerStyle={TALL}>
          <Animated.View style={logoStyle}>
            <ClubAvatar label="Valserre" size={64} />
          </Animated.View>
        </AnimatedScrollView>
      </Specimen>
    </>
  );
}

function Controls() {
  const [search, setSearch] = useState('');
  // Lives here so that the sheet can be opened and dismissed repeatedly. The sheet's own onClose,
  // the match row and the cancel button all go through `close`, so a new way out should call it
  // too.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Specimen name="ClubButton" row>
        {BUTTONS.map(variant => (
          <ClubButton key={variant} label={variant} variant={variant} icon="add" onPress={nothing} />
        ))}
        <ClubButton label="disabled" disabled />
        <ClubButton label="busy" busy />
      </Specimen>
      <Specimen name="ClubButton tile">
        <ClubButton label="tile" variant="outline" layout="tile" icon="trophy" onPress={nothing} />
      </Specimen>
      <Specimen name="ClubSearchField">
        <ClubSearchField value={search} onChangeText={setSearch} />
      </Specimen>
      <Specimen name="ClubModalSurface" row>
        <ClubButton label="Ouvrir la feuille du club" variant="secondary" onPress={() => setOpen(true)} />
        <ClubModalSurface visible={isOpen} onClose={close} title="Créer">
          <ClubActionRow icon="trophy" label="Match" hint="Amical ou championnat" onPress={close} />
          <ClubButton label="Annuler" variant="ghost" onPress={close} />
        </ClubModalSurface>
      </Specimen>
    </>
  );
}

/**
 * The event badges are read from clubEventTone instead of a list kept here, so a kind added there
 * shows up without a change in this function. The key field of each tone serves as both React key
 * and badge kind, and so has to differ between entries.
 */
const Cards = () => (
  <>
    <Specimen name="ClubStatusPill, ClubEventBadge" row>
      {PILLS.map(tone => (
        <ClubStatusPill key={tone} label={tone} tone={tone} />
      ))}
      {Object.values(clubEventTone).map(({ key }) => (
        <ClubEventBadge key={key} kind={key} />
      ))}
    </Specimen>
    <Specimen name="ClubSmartCard" row>
      {FIGURES.map((tone, index) => (
        <ClubSmartCard
          key={tone}
          tone={tone}
          index={index}
          label={tone}
          value={128}
          hint="Licenciés"
          icon="people"
          onPress={nothing}
        />
      ))}
    </Specimen>
    <Specimen name="ClubSectionCard, ClubActionRow, ClubPresenceBar">
      <ClubSectionCard title="À traiter">
        <ClubActionRow icon="people" label="Adhésions" hint={LONG_NAME} onPress={nothing} />
        <ClubActionRow label={LONG_NAME} trailing={<ClubStatusPill label="À jour" tone="ok" />} />
        <ClubPresenceBar present={2} total={3} />
      </ClubSectionCard>
    </Specimen>
    <Specimen name="ClubMatchScoreCard">
      <ClubMatchScoreCard title="AS Valserre vs. FC Saint-Malo" when="Samedi, 15:00" onPress={nothing} />
      <ClubMatchScoreCard title={LONG_NAME} index={1} />
    </Specimen>
    <Specimen name="ClubEmptyState, ClubErrorState, ClubSkeleton">
      <ClubEmptyState title="Aucune équipe" body="Créez la première pour convoquer vos joueurs." />
      <ClubErrorState onRetry={nothing} />
      <ClubSkeleton />
    </Specimen>
    <Specimen name="ClubLoading" height={80}>
      <ClubLoading />
    </Specimen>
  </>
);

export function ClubKitSection() {
  // Holds an id, not a theme; the theme is looked up in BRANDS on each render. An id that matches
  // no brand falls back to DEFAULT_CLUB_THEME instead of passing undefined to the context.
  const [chosen, choose] = useState('Sans club');
  return (
    <ClubThemeContext value={BRANDS.find(({ id }) => id === chosen)?.theme ?? DEFAULT_CLUB_THEME}>
      <Specimen name="ClubSegmentedControl, qui choisit ici les couleurs du club">
        <ClubSegmentedControl options={BRANDS} value={chosen} onChange={choose} />
      </Specimen>
      <Headers />
      <Controls />
      <Cards />
    </ClubThemeContext>
  );
}
