/*
 * Lays out the player kit's buttons, cards, headers, stats, challenges and progress indicators in
 * their main variants, with literal props and no state. Each Specimen groups one component, and
 * variants sit next to each other so that differences in look are easy to compare. Presses go to
 * the shared nothing handler, and LONG_NAME stands in where a title has to cope with long text.
 */
import { ProgressBar } from '@/design/ProgressBar';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { JoueurCard } from '@/kits/player/card/JoueurCard';
import { JoueurActionButton } from '@/kits/player/components/JoueurActionButton';
import { JoueurSectionHeader } from '@/kits/player/components/JoueurSectionHeader';
import { PlayerAIRecommendation } from '@/kits/player/components/PlayerAIRecommendation';
import { PlayerChallengeCard } from '@/kits/player/components/PlayerChallengeCard';
import { PlayerStatCard } from '@/kits/player/components/PlayerStatCard';
import { ScoreRing } from '@/kits/player/components/ScoreRing';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * The samples pair ordinary input with edge cases. The last player card passes a name but no
 * position, club or stats, the second stat card combines empty with a blank value, and the rings
 * cover 0, 57 and 100. ProgressBar takes a share of one, so 0.6 means 60 percent, while the
 * challenge cards take progress with its maximum, as in 2 of 3 and 70 of 70.
 */
export const PlayerKitSection = () => (
  <>
    <Specimen name="JoueurActionButton" row>
      {(['primary', 'secondary', 'ghost'] as const).map(variant => (
        <JoueurActionButton key={variant} variant={variant} label="S’entraîner" onPress={nothing} />
      ))}
      <JoueurActionButton disabled label="Fermé" onPress={nothing} />
    </Specimen>
    <Specimen name="JoueurCard">
      <JoueurCard
        variant="list"
        kicker="Club"
        meta="Aujourd’hui"
        title={LONG_NAME}
        subtitle="Convocations & résultats"
      />
      <JoueurCard
        variant="player"
        displayName="Louise Mercadier"
        position="Avant-centre"
        clubName="AS Valserre"
        stats={{ matches: 1, rating: 7.5 }}
        onPress={nothing}
      />
      <JoueurCard variant="player" displayName={LONG_NAME} />
    </Specimen>
    <Specimen name="JoueurSectionHeader">
      <JoueurSectionHeader kicker="Parcours" title="Match day" subtitle="2 à confirmer" />
    </Specimen>
    <Specimen name="PlayerStatCard" row>
      <PlayerStatCard label="Niveau" value={4} hint="OVR 66" onPress={nothing} />
      <PlayerStatCard empty label="Forme" value="" hint="Pas encore de check-in wellness" />
    </Specimen>
    <Specimen name="PlayerChallengeCard">
      <PlayerChallengeCard title="Série ×3" description="Joue 3 jours d’affilée" progress={2} progressMax={3} />
      <PlayerChallengeCard done title="SCORE DE JEU 70+" progress={70} progressMax={70} progressLabel="70/70" />
    </Specimen>
    <Specimen name="PlayerAIRecommendation">
      <PlayerAIRecommendation title="Pied faible" body="Dix minutes de passes suffisent." onPress={nothing} />
    </Specimen>
    <Specimen name="ProgressBar">
      <ProgressBar share={0.6} label="Profil" colour={PLAYER_DARK.accent} from={PLAYER_DARK.accentAlt} />
    </Specimen>
    <Specimen name="ScoreRing" row>
      <ScoreRing score={0} />
      <ScoreRing score={57} />
      <ScoreRing score={100} />
    </Specimen>
  </>
);
