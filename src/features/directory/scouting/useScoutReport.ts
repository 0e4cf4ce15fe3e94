/*
 * Holds the draft of one scout report and saves it. The opportunity computed for this player and
 * viewer supplies the first recommendation, and its band and score are stored with the report.
 * Saving goes in a fixed order: check the summary, create the report, clear the summary, tell the
 * caller, then refresh the list of reports in the background.
 */
import { useMemo, useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { ScoutRecommendation } from '@/core/records/scoutReport';
import type { User } from '@/core/records/user';
import { computeOpportunityScore } from '@/core/scoring/opportunityScore';
import { emptyScoutAttributes, recommendFromOpportunityBand } from '@/core/scoring/scoutReports';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { scoutReportsReading } from '@/services/scouting/scoutingReadings';
import { scoutReportsService } from '@/services/scouting/scoutReportsService';

/**
 * The message below spells out the same 20, so the two must change together.
 */
const MIN_SUMMARY = 20;

interface Writer {
  staff: User;
  clubId: string;
  player: PublicUser;
  onSaved: () => void;
}

/** A new evaluation. What was typed stays when the sheet is closed or the report can't be saved. */
export function useScoutReport({ staff, clubId, player, onSaved }: Writer) {
  const opportunity = useMemo(() => computeOpportunityScore({ player, viewer: staff }), [player, staff]);
  const usualTitle = `Rapport — ${player.display_name}`;
  // The usual title is just the starting value. If the field is emptied, save falls back to it, so
  // a report isn't sent with a blank title.
  const [title, setTitle] = useState(usualTitle);
  const [attributes, setAttributes] = useState(emptyScoutAttributes);
  // Undefined until the writer picks one; until then the recommendation follows the opportunity's
  // band.
  const [chosen, recommend] = useState<ScoutRecommendation>();
  const [summary, setSummary] = useState('');
  const recommendation = chosen ?? recommendFromOpportunityBand(opportunity.band);
  // Spaces at the ends don't count: "  Bon joueur  " has 10 characters after trimming and is too
  // short.
  const isTooShort = summary.trim().length < MIN_SUMMARY;
  const errors = useFieldErrors({
    summary: isTooShort ? 'Résumé trop court. Ajoutez au moins 20 caractères de synthèse.' : undefined,
  });
  const { run, isBusy } = useCommand();

  function save(): void {
    if (!errors.check()) return;
    void run('Enregistrement impossible.', async () => {
      // If this rejects, the lines after it don't run: the summary stays in the field and onSaved
      // isn't called.
      await scoutReportsService.create({
        clubId,
        playerUid: player.uid,
        authorUid: staff.uid,
        title: title.trim() || usualTitle,
        attributes,
        summary,
        opportunityBand: opportunity.band,
        opportunityScore: opportunity.score,
        recommendation,
      });
      setSummary('');
      // Called before the refresh, so the caller doesn't wait for the list, and a failed refresh
      // can't make a saved report look unsaved.
      onSaved();
      // For the cards that list the reports. The reading keeps the error.
      void scoutReportsReading(clubId, player.uid)
        .refresh()
        .catch(() => undefined);
    });
  }

  return {
    opportunity,
    title,
    setTitle,
    attributes,
    // Builds on the previous state, so quick ratings in a row don't overwrite each other. An id
    // that matches nothing changes no rating.
    rate: (id: string, rating: number) =>
      setAttributes(before => before.map(attribute => (attribute.id === id ? { ...attribute, rating } : attribute))),
    recommendation,
    recommend,
    summary,
    setSummary,
    errors,
    save,
    isBusy,
  };
}
