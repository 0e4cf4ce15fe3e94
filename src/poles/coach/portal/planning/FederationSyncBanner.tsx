/*
 * Shows one of three states in the planning: an invitation to synchronise, a running
 * synchronisation, or the championship already linked. Pressing the invitation opens the drawer,
 * which hands back a label through its completion callback, and that label turns the banner into
 * its linked form. From there the refresh button runs the service directly, without opening the
 * drawer. The link lives in this component's state alone, so it is gone once the banner unmounts.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { radius, spacing } from '@/design/tokens';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { FederationSyncDrawer } from './FederationSyncDrawer';
import { DEMONSTRATION, FEDERATION_CLUBS, federationService } from './federationService';

/** The way to the federation's fixtures, and afterwards the championship that was linked. */
export function FederationSyncBanner() {
  const { surface, border, accent, accentInk } = useCoachTokens();
  const [isOpen, setOpen] = useState(false);
  const [isSyncing, setSyncing] = useState(false);
  // Undefined means that nothing has been linked yet. The render compares with undefined rather
  // than testing truthiness, so an empty label still counts as linked and falls back to a general
  // title.
  const [linked, link] = useState<string>();

  async function refresh(): Promise<void> {
    // While this is true the spinner replaces the view that holds the refresh button, so a second
    // press can't start another run.
    setSyncing(true);
    await federationService.triggerSync(FEDERATION_CLUBS[0].id, 'c2', 'Équipe 1', () => {});
    setSyncing(false);
  }

  const look = [styles.banner, { backgroundColor: surface, borderColor: border }];
  // A function rather than fixed markup, so that each of the three states carries the
  // demonstration notice under its own wording.
  const texts = (title: string, detail: string) => (
    <View style={styles.texts}>
      <CoachText variant="section">{title}</CoachText>
      <CoachText variant="caption" muted>
        {detail}
      </CoachText>
      <CoachText variant="caption" muted>
        {DEMONSTRATION}
      </CoachText>
    </View>
  );
  return (
    <>
      {isSyncing ? (
        <View accessibilityLiveRegion="polite" style={look}>
          <ActivityIndicator color={accent} />
          {texts('Synchronisation en cours...', 'Récupération des données officielles')}
        </View>
      ) : linked !== undefined ? (
        <View style={look}>
          <Icon name="checkmark-circle" size={22} color={accentInk} />
          {texts(linked || 'Championnat lié', 'Mise à jour auto. activée')}
          <CoachButton secondary label="Actualiser" onPress={() => void refresh()} />
        </View>
      ) : (
        <PressableSpring accessibilityRole="button" haptic onPress={() => setOpen(true)} style={look}>
          <Icon name="calendar" size={22} color={accentInk} />
          {texts('Synchroniser les rencontres', 'Récupérez vos matchs officiels (FFF, etc.)')}
          <Icon name="chevron-forward" size={16} color={accentInk} />
        </PressableSpring>
      )}
      <FederationSyncDrawer visible={isOpen} onClose={() => setOpen(false)} onSyncComplete={link} />
    </>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  texts: { flex: 1, minWidth: 160 },
});
