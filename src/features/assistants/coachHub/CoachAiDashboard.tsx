/*
 * Draws the entry page of the coach's assistant: a heading, then one pressable row for each entry
 * of TILES. A press reports that row's page through onSelectPage; the component neither navigates
 * nor remembers a choice, so the caller decides what to show.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius, spacing } from '@/design/tokens';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachText } from '@/kits/coach/components/CoachText';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * What a caller receives and has to map to a screen. A page added here gets no tile by itself, and
 * the compiler won't point that out, since TILES is a plain list.
 */
export type CoachAiPage = 'training' | 'opponent' | 'chat';

/**
 * The order here is the order on screen. The page doubles as the React key, so it may occur only
 * once.
 */
const TILES: readonly { page: CoachAiPage; title: string; subtitle: string; icon: IconName }[] = [
  {
    page: 'training',
    title: 'Préparer une séance',
    subtitle: 'Générer des exercices adaptés à votre équipe et au calendrier.',
    icon: 'football',
  },
  {
    page: 'opponent',
    title: 'Analyse Tactique',
    subtitle: 'Décortiquer l’adversaire et tirer les leçons du dernier match.',
    icon: 'stats-chart',
  },
  { page: 'chat', title: 'Chat Assistant', subtitle: 'Posez des questions libres au Copilote IA.', icon: 'chat' },
];

export function CoachAiDashboard({ onSelectPage }: { onSelectPage: (page: CoachAiPage) => void }) {
  // Read on each render and laid over the static styles, so the rows take on new colours when the
  // tokens change.
  const { accentInk, soft, surface, border, muted } = useCoachTokens();
  return (
    <CoachPane title={getCoachPageIdentity('coach_ia').title}>
      <CoachChapterScroll>
        <View style={styles.row}>
          <Icon name="star-four-points" size={28} color={accentInk} />
          <View style={styles.texts}>
            <CoachText variant="section">Copilote IA Entraîneur</CoachText>
            <CoachText variant="caption" muted>
              Votre assistant personnel pour optimiser vos performances.
            </CoachText>
          </View>
        </View>
        {TILES.map(({ page, title, subtitle, icon }) => (
          <PressableSpring
            key={page}
            accessibilityRole="button"
            haptic
            onPress={() => onSelectPage(page)}
            style={[styles.row, styles.tile, { backgroundColor: surface, borderColor: border }]}
          >
            <View style={[styles.badge, { backgroundColor: soft }]}>
              <Icon name={icon} size={22} color={accentInk} />
            </View>
            <View style={styles.texts}>
              <CoachText variant="section">{title}</CoachText>
              <CoachText variant="caption" muted>
                {subtitle}
              </CoachText>
            </View>
            <Icon name="chevron-forward" size={16} color={muted} />
          </PressableSpring>
        ))}
      </CoachChapterScroll>
    </CoachPane>
  );
}

/**
 * Holds sizes and layout only, because a sheet created at module load can't use values from a
 * hook. The heading and the tiles share row, and tile adds the frame. In texts, flex: 1 takes the
 * free width and so pushes the chevron to the edge. The badge is a circle because its radius of 24
 * is half its side of 48.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  tile: { padding: spacing.lg, borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.lg },
  texts: { flex: 1, gap: 2 },
  badge: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48, borderRadius: 24 },
});
