/*
 * Collects the app's header components with short and long titles and with different sets of
 * optional parts. The sample texts, the filter button and the row of chips are defined once and
 * reused, so differences between specimens come from the headers and their props.
 */
import { AppDetailHeader } from '@/design/AppDetailHeader';
import { AppStatChips, type StatChip } from '@/design/AppStatChips';
import { AppTabHeader } from '@/design/AppTabHeader';
import { IconPlate } from '@/design/IconPlate';
import { KorvelButton } from '@/design/KorvelButton';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { ScreenHeader } from '@/design/ScreenHeader';
import { AuroraHeader } from '@/design/shell/AuroraHeader';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * The values are text that is already formatted, including the space in '1 486'. The AppStatChips
 * specimen shows all four figures, one of them highlighted.
 */
const FIGURES: StatChip[] = [
  { label: 'Matchs', value: '18' },
  { label: 'Buts', value: '11', highlight: true },
  { label: 'Passes décisives', value: '7' },
  { label: 'Minutes', value: '1 486' },
];

const TEXTS = { title: 'Championnat U15', subtitle: 'Poule B · Saison en cours' };
/**
 * One element can stand in several headers because a React element is only a description; each
 * place mounts its own button.
 */
const action = <KorvelButton variant="ghost" size="sm" label="Filtrer" />;
/**
 * Takes the first three figures, so the footers leave out 'Minutes'. Reordering FIGURES changes
 * what they show.
 */
const chips = <AppStatChips items={FIGURES.slice(0, 3)} />;

export function HeadersSection() {
  // Runs the same five headers twice, so a case added inside the map is covered with sponsorDark
  // off and on. The key is converted because a boolean is not a valid React key type.
  return (
    <>
      {[false, true].map(sponsorDark => (
        <Specimen key={String(sponsorDark)} name={sponsorDark ? 'ScreenHeader sponsorDark' : 'ScreenHeader'}>
          <ScreenHeader {...TEXTS} label="Compétition" showBrandLogo rightAction={action} sponsorDark={sponsorDark} />
          <ScreenHeader title={LONG_NAME} sponsorDark={sponsorDark} />
          <ScreenHeader {...TEXTS} label="Compétition" onBack={nothing} onMenu={nothing} sponsorDark={sponsorDark} />
          <ScreenHeader title={LONG_NAME} onBack={nothing} rightAction={action} sponsorDark={sponsorDark} />
          <ScreenHeader title="Composition" centered sponsorDark={sponsorDark} />
        </Specimen>
      ))}
      <Specimen name="AppTabHeader">
        <AppTabHeader {...TEXTS} caption="Mercato" right={action} footer={chips} />
        <AppTabHeader title={LONG_NAME} safeTop={false} />
      </Specimen>
      <Specimen name="AppDetailHeader">
        <AppDetailHeader {...TEXTS} caption="Annonce" leading={<IconPlate name="trophy" />} footer={chips} />
        <AppDetailHeader title={LONG_NAME} />
      </Specimen>
      <Specimen name="AuroraHeader night">
        <AuroraHeader {...TEXTS} eyebrow="Compétition" tone="night" left={<ScreenBackButton onPress={nothing} />} />
      </Specimen>
      <Specimen name="AppStatChips">
        <AppStatChips items={FIGURES} />
      </Specimen>
    </>
  );
}
