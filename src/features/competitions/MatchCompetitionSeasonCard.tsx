/*
 * Presents one season as an encounter card: only an active season gets the accent colour, others
 * are muted, and a season with an external provider is marked as a mirror. A press is left to the
 * parent.
 */
import type { CompetitionSeason } from '@/core/records/competition';
import { EncounterCard } from '@/kits/match/EncounterCard';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { competitionSeasonStatusLabel } from './competitionLabels';

export function MatchCompetitionSeasonCard({ season, onPress }: { season: CompetitionSeason; onPress: () => void }) {
  const { muted } = useMatchSkinTokens();
  const accent = useMatchAccent();
  return (
    <EncounterCard
      status={competitionSeasonStatusLabel(season.status)}
      colour={season.status === 'active' ? accent : muted}
      detail={season.external_provider ? 'Miroir externe' : undefined}
      title={season.competition_name}
      captions={[season.label]}
      link="Ouvrir la saison →"
      onPress={onPress}
    />
  );
}
