/*
 * Lists alerts about load and availability as coloured rows. Info alerts that merely name missing
 * data are dropped first, then the rest is cut to the limit, and the table in formLook gives each
 * level its label and colour. Nothing is sorted here, so the caller must pass the most urgent
 * first.
 */
import type { LoadAlert } from '@/features/health/form/squadForm';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { BarredRow, TonedText } from './BarredRow';
import { ALERT_LEVELS } from './formLook';

/**
 * Applied after the filter, so dropped alerts take no places: of ten that are left, the last two
 * aren't shown.
 */
const MOST_SHOWN = 8;

/** Whom to spare, the most urgent first. */
export function CoachLoadAlertsPanel({ alerts }: { alerts: readonly LoadAlert[] }) {
  const { accent } = useCoachTokens();
  // A piece of information that only says what is missing helps nobody.
  const shown = alerts.filter(({ level, missingData }) => level !== 'info' || missingData.length === 0);
  return (
    <CoachSectionCard
      kicker="Vigilance"
      title="Alertes charge & disponibilité"
      body="Points à surveiller dans l’analyse de forme. Pas de diagnostic médical, pas de prédiction de blessure."
    >
      {shown.length === 0 && (
        <CoachText muted>Donnée indisponible — ajoutez présences, minutes ou fatigue déclarée.</CoachText>
      )}
      {shown.slice(0, MOST_SHOWN).map(({ uid, displayName, level, message, missingData }) => {
        // The info level has no colour in the table, so the default puts the accent there.
        const { label, colour = accent } = ALERT_LEVELS[level];
        const missing = missingData.length > 0 ? ` (manque : ${missingData.join(', ')})` : '';
        return (
          <BarredRow key={uid} colour={colour} name={displayName}>
            <TonedText colour={colour}>{label}</TonedText>
            <CoachText variant="caption" muted>
              {message + missing}
            </CoachText>
          </BarredRow>
        );
      })}
    </CoachSectionCard>
  );
}
