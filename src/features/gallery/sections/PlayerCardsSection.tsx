/*
 * Shows the player card, world scene, page frame and daily quest pieces side by side, fed with
 * fixed sample data. One user record is converted into a card at module load, and the specimens
 * below reuse that object, overriding single fields by spreading it. The lists of tiers and worlds
 * are also built once at load, the tiers from the theme's own keys, so a tier added there appears
 * here without an edit. Nothing holds state.
 */
import { userFromFirestore } from '@/core/records/user';
import { teamToKorvelCard, userToKorvelCard } from '@/kits/player/card/cardMappers';
import { KorvelRatingCard } from '@/kits/player/card/KorvelRatingCard';
import { PlayerCardReveal } from '@/kits/player/card/PlayerCardReveal';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import { JoueurEmptyState } from '@/kits/player/components/JoueurEmptyState';
import { JoueurKpiRow } from '@/kits/player/components/JoueurKpiRow';
import { JoueurPageFrame } from '@/kits/player/components/JoueurPageFrame';
import { JoueurXpBar } from '@/kits/player/components/JoueurXpBar';
import { resolveJoueurPageIdentity } from '@/kits/player/identity/pageIdentity';
import { RATING_CARD_TIER_THEME } from '@/kits/player/look/ratingCardTheme';
import { JoueurDailyQuestCard } from '@/kits/player/progress/JoueurDailyQuestBoard';
import { JoueurAttributeRadar } from '@/kits/player/scene/JoueurAttributeRadar';
import { JoueurWorldScene } from '@/kits/player/scene/JoueurWorldScene';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * The sample goes through the same two steps as a stored record: raw fields become a user, then
 * the user becomes a card. Reshaping the raw fields therefore has to respect what
 * userFromFirestore reads.
 */
const card = userToKorvelCard(
  userFromFirestore('sample', {
    role: 'player',
    display_name: 'Inès Caron',
    profile: { position: 'Attaquant', gender: 'women', season_stats: { matches: 12, goals: 8, assists: 5 } },
  }),
);
/**
 * Object.keys returns plain strings, so the cast restores the tier names that the card's tier
 * field needs.
 */
const TIERS = Object.keys(RATING_CARD_TIER_THEME) as (keyof typeof RATING_CARD_TIER_THEME)[];
/**
 * Three age groups times two genders give six identities, ordered youth female, youth male, teen
 * female and so on. Their worldTag serves as the React key below, so it has to differ between
 * them.
 */
const WORLDS = (['youth', 'teen', 'adult'] as const).flatMap(ageGroup =>
  (['female', 'male'] as const).map(gender => resolveJoueurPageIdentity({ ageGroup, gender })),
);

/**
 * The tier is written after the card spread, so it replaces the converted one while name and stats
 * stay equal across the row. Long names and the radar's pace of 120 next to a shooting of 5
 * exercise the layouts with extreme input.
 */
export const PlayerCardsSection = () => (
  <>
    <Specimen name="KorvelRatingCard" row>
      {TIERS.map(tier => (
        <KorvelRatingCard key={tier} card={{ ...card, tier }} width={160} />
      ))}
      <KorvelRatingCard card={teamToKorvelCard({ id: 't', name: LONG_NAME, category: LONG_NAME })} width={160} />
    </Specimen>
    <Specimen name="PlayerCardReveal" row>
      <PlayerCardReveal card={card} onPress={nothing} />
      <PlayerCardReveal card={{ ...card, displayName: LONG_NAME, clubName: LONG_NAME }} />
    </Specimen>
    <Specimen name="JoueurWorldScene">
      {WORLDS.map(identity => (
        <JoueurWorldScene key={identity.worldTag} identity={identity} showBanner />
      ))}
    </Specimen>
    <Specimen name="JoueurAttributeRadar" row>
      <JoueurAttributeRadar />
      <JoueurAttributeRadar attributes={{ pace: 120, shooting: 5 }} size={200} accent="#006CFC" />
    </Specimen>
    <Specimen name="JoueurPageFrame" height={620}>
      <JoueurPageFrame
        identity={resolveJoueurPageIdentity({ ageGroup: 'teen', gender: 'female', displayName: 'Lina' })}
      >
        <JoueurKpiRow
          items={[
            { label: 'Matchs', value: 12 },
            { label: 'Note', value: '7.9' },
          ]}
        />
        <JoueurXpBar label="Progression" value={42} />
        <JoueurActionRow primary="Jouer" onPrimary={nothing} secondary="Coach" onSecondary={nothing} />
        <JoueurEmptyState
          title="Pas encore de match"
          body="Ton prochain match viendra ici."
          cta="Chercher"
          onPress={nothing}
        />
      </JoueurPageFrame>
    </Specimen>
    <Specimen name="JoueurDailyQuestCard">
      <JoueurDailyQuestCard accent="#00E676" completedIds={['daily-login']} onClaim={nothing} />
    </Specimen>
  </>
);
