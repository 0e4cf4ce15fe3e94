/*
 * Shows three design components in sample states, one Specimen per component, with copy held in
 * constants or written inline. Shared props are spread into several heroes, and the attributes
 * written beside the spreads change mood, accent, title or pitch from one hero to the next.
 * Nothing here holds state, and the press handlers passed are the imported `nothing`.
 */
import { ImmersivePoleHero } from '@/design/ImmersivePoleHero';
import { ImmersiveSignalCard } from '@/design/ImmersiveSignalCard';
import { ImmersiveStepStrip } from '@/design/ImmersiveStepStrip';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

const TEXTS = { kicker: 'Matchs', title: 'Jour de match', support: 'Convocations, compositions et résultats.' };
/**
 * Label and handler travel as a pair, so a hero that leaves out this spread, as the coach one
 * does, gets neither.
 */
const MAIN_CALL = { primaryLabel: 'Créer un match', onPrimaryPress: nothing };

/**
 * In JSX the later attribute wins. The club hero shows LONG_NAME because `title` follows
 * `{...TEXTS}`; placed before the spread, it would be replaced by 'Jour de match'.
 */
export function HeroSection() {
  return (
    <>
      <Specimen name="ImmersivePoleHero">
        <ImmersivePoleHero {...TEXTS} {...MAIN_CALL} secondaryLabel="Calendrier" onSecondaryPress={nothing} />
        <ImmersivePoleHero {...TEXTS} {...MAIN_CALL} mood="warm_playful" accentHex={PLAYER_DARK.accent} />
        <ImmersivePoleHero {...TEXTS} mood="coach" />
        <ImmersivePoleHero {...TEXTS} {...MAIN_CALL} title={LONG_NAME} mood="club" />
        <ImmersivePoleHero kicker="Sans terrain" title="Performance" mood="precise_performance" showPitch={false} />
      </Specimen>
      <Specimen name="ImmersiveStepStrip">
        <ImmersiveStepStrip steps={['Choisir', 'Inviter', 'Confirmer', LONG_NAME]} />
      </Specimen>
      <Specimen name="ImmersiveSignalCard" row>
        <ImmersiveSignalCard title="Effectif" body="18 licenciés" />
        <ImmersiveSignalCard title="Blessés" body="2 absents" tone="warn" />
        <ImmersiveSignalCard title="Prochain match" body={LONG_NAME} tone="info" />
      </Specimen>
    </>
  );
}
