/*
 * Shows a parent suggestions that fit the selected child's situation, and lets them narrow the
 * list by audience. useTips gathers the child's alerts, events, screen time and waiting contacts,
 * has the guide service build the tips and passes the same tips on for reminders. The filter
 * affects only what is displayed, not which reminders are scheduled.
 */
import { useEffect, useMemo, useState } from 'react';
import { Chip, ChipStrip } from '@/design/Chip';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { useThemeColors } from '@/design/useThemedScreen';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import { ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { ParentScroll } from '@/kits/parent/ParentScroll';
import { useParentShell, useParentShellNav } from '@/kits/parent/ParentShell';
import { PARENT_PAGES } from '@/kits/parent/parentNav';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { waitingContacts } from '@/services/guardians/guardianSettings';
import { resolveEffectiveLimitMinutes } from '@/services/screenTime';
import { pickNextChildEvent } from '../events/parentEvents';
import {
  PARENT_GUIDE_FILTERS,
  type ParentGuideFilter,
  type ParentGuideTip,
  parentAiGuideService,
} from './parentAiGuideService';

const CAPTION = 'Des idées pour accompagner votre enfant. Pas un diagnostic médical.';

/**
 * Share of the day's limit from which screen time counts as nearly used up: with a limit of 60
 * minutes, that is from 48 minutes on.
 */
const NEAR_LIMIT = 0.8;

function useTips(): ParentGuideTip[] {
  const { children, selected } = useParentShell();
  const { events } = useLiveTeamEvents(selected?.uid);
  const childrenCount = children.length;
  // The memo does more than save work. The effect below depends on the identity of `tips`, so a
  // list rebuilt on each render would schedule the reminders on each render too.
  const tips = useMemo(() => {
    // With no child selected, the number of children is all there is to build on.
    if (!selected) return parentAiGuideService.buildTips({ childrenCount });
    const { display_name: childName, alerts, settings, minutesUsedToday } = selected;
    return parentAiGuideService.buildTips({
      childName,
      alerts,
      childrenCount,
      hasNextEvent: pickNextChildEvent(events) !== undefined,
      screenTimeNearLimit: minutesUsedToday >= NEAR_LIMIT * resolveEffectiveLimitMinutes(settings),
      pendingContacts: waitingContacts(settings).length,
    });
  }, [selected, events, childrenCount]);
  // `void` drops the returned promise, since React accepts only a cleanup function or nothing from
  // an effect.
  useEffect(() => void parentAiGuideService.scheduleReminders(tips), [tips]);
  return tips;
}

/**
 * The button needs both a label and a target tab; a tip with only one of them shows as plain text.
 * If there is no shell navigation, a press does nothing.
 */
function TipCard({ tip: { audience, title, body, ctaLabel, ctaTab } }: { tip: ParentGuideTip }) {
  const nav = useParentShellNav();
  return (
    <ParentSectionCard title={title} subtitle={`${parentAiGuideService.audienceLabel(audience)} · suggestion guide`}>
      <KorvelText>{body}</KorvelText>
      {ctaLabel && ctaTab && (
        <ParentButtonRow>
          <ParentActionButton label={ctaLabel} icon="chevron-forward" onPress={() => nav?.requestNav(ctaTab)} />
        </ParentButtonRow>
      )}
    </ParentSectionCard>
  );
}

/** What the parent can do next. */
export function ParentGuideScreen() {
  const { brand, surfaceMuted, border } = useThemeColors();
  const tips = useTips();
  // 'all' isn't compared with a tip's audience: it lets each tip through. Any other filter keeps
  // the tips whose audience equals its id, in the order they were built.
  const [filter, setFilter] = useState<ParentGuideFilter>('all');
  return (
    <ParentPageFrame identity={PARENT_PAGES.guide} showHero>
      <ParentScroll>
        <KorvelText variant="caption" muted>
          {CAPTION}
        </KorvelText>
        <ChipStrip role="radiogroup" aria-label="Suggestions à montrer">
          {PARENT_GUIDE_FILTERS.map(({ id, label }) => {
            // The chosen chip is filled with the brand colour, so its text colour is derived from
            // that colour to stay legible on it.
            const isChosen = id === filter;
            return (
              <Chip
                key={id}
                role="radio"
                selected={isChosen}
                scaleTo={0.96}
                onPress={() => setFilter(id)}
                pillStyle={{
                  backgroundColor: isChosen ? brand : surfaceMuted,
                  borderColor: isChosen ? brand : border,
                }}
              >
                <KorvelText
                  variant="caption"
                  muted={!isChosen}
                  style={isChosen && { fontWeight: '800', color: readableInk(brand) }}
                >
                  {label}
                </KorvelText>
              </Chip>
            );
          })}
        </ChipStrip>
        {tips
          .filter(({ audience }) => filter === 'all' || audience === filter)
          .map(tip => (
            <TipCard key={tip.id} tip={tip} />
          ))}
      </ParentScroll>
    </ParentPageFrame>
  );
}
