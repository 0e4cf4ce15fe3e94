/*
 * Draws the coach's menu page: the tools by group, then the account links and the sign-out. The
 * items are indexed by id, and the catalogue's groups decide where and in which order each one
 * appears. The work is split in two for a quick first paint: the header and the first group come
 * at once, the other groups and the account section after the first frame. Navigation comes from
 * the shell's provider, and without one the links that need it do nothing.
 */
import { useWindowDimensions } from 'react-native';
import { ShellAccountSection, type ShellTone } from '@/features/account/ShellAccountSection';
import { openKorvelAi } from '@/features/assistants/assistantOpeners';
import { useGuardianEntry } from '@/features/parental/useGuardianEntry';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachScreenHeader } from '@/kits/coach/chrome/CoachScreenHeader';
import { COACH_TOOL_GROUPS } from '@/kits/coach/coachNavCatalog';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChrome } from '@/kits/coach/components/coachLayout';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { type CoachThemeTokens, coachDestructiveInk } from '@/kits/coach/look/coachTokens';
import { useCoachThemedStyles } from '@/kits/coach/look/useCoachTheme';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import type { ResolvedCoachNavItem } from '../coachNavAccess';
import { CoachToolsList } from './CoachMenuToolGrid';

/**
 * Maps the coach's palette to the names the shared account section expects: the icon background is
 * the elevated surface, and the destructive ink is worked out from the whole token set.
 */
function toneOf(tokens: CoachThemeTokens): ShellTone {
  const { foreground, muted, surface, border, elevated } = tokens;
  return { foreground, muted, surface, border, iconBg: elevated, destructive: coachDestructiveInk(tokens) };
}

/** The tools for which the bars have no room, and the account. */
export function CoachMenuPane({ items = [] }: { items?: readonly ResolvedCoachNavItem[] }) {
  const { t } = useTranslation();
  const nav = useCoachShellNav();
  // Brings two parts that belong together: `links` go in the account list, and `portal` has to be
  // rendered as well, after the section.
  const guardian = useGuardianEntry();
  const tone = useCoachThemedStyles(toneOf);
  // The comparison below is strict: a window exactly as wide as the breakpoint already counts as
  // wide and gets no safe bottom.
  const { width } = useWindowDimensions();
  // If two items share an id, the later one wins. An item whose id stands in no group gets no
  // tile.
  const resolvedById = new Map(items.map(item => [item.id, item]));
  // Without items the deferred list draws nothing, since each of its groups comes out empty; the
  // empty state is then followed directly by the account.
  return (
    <>
      <CoachScreenHeader title={getCoachPageIdentity('plus').title} showTeamRow={false} />
      <CoachChapterScroll>
        <CoachText variant="caption" muted numberOfLines={1}>
          {t('coach.portal.menu.subtitle')}
        </CoachText>
        {items.length === 0 ? (
          <CoachEmptyState title="Aucun outil" body="Aucun outil disponible pour le moment." />
        ) : (
          <CoachToolsList groups={COACH_TOOL_GROUPS.slice(0, 1)} resolvedById={resolvedById} />
        )}
        <AfterFirstFrame>
          <CoachToolsList groups={COACH_TOOL_GROUPS.slice(1)} resolvedById={resolvedById} />
          <ShellAccountSection
            links={[
              {
                key: 'profil',
                icon: 'person',
                label: 'Profil',
                hint: 'Vitrine et paramètres coach',
                onPress: () => nav?.requestNav('profil'),
              },
              ...guardian.links,
              {
                key: 'korvel_ai',
                icon: 'star-four-points',
                label: 'Korvel AI',
                hint: 'Entraînement, tactique et récupération',
                onPress: openKorvelAi,
              },
              {
                key: 'aide',
                icon: 'help',
                label: 'Aide',
                hint: 'Les réponses aux questions fréquentes',
                onPress: () => nav?.openHelp(),
              },
            ]}
            onSignOut={nav?.signOut}
            safeBottom={width < coachChrome.wideBreakpoint}
            tone={tone}
          />
          {guardian.portal}
        </AfterFirstFrame>
      </CoachChapterScroll>
    </>
  );
}
