/*
 * Lists the menu sections as rows, followed by the return to the club and the account block. The
 * pane keeps no state and does no navigation of its own: each press calls a command from
 * `usePresidentShellNav`, and the shell carries it out. The rows come from `PRESIDENT_MENU_ITEMS`,
 * so a section added there appears here without a change to this component.
 */
import { StyleSheet, View } from 'react-native';
import { ShellAccountSection } from '@/features/account/ShellAccountSection';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentChapterScroll } from '@/kits/president/components/PresidentChapterScroll';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { PRESIDENT_TOKENS, presidentSpace } from '@/kits/president/look/presidentTokens';
import { usePresidentShellNav } from '../PresidentShellNavProvider';
import { PRESIDENT_MENU_ITEMS } from '../presidentNav';

const { foreground, muted, faint, surface, border, bgElevated } = PRESIDENT_TOKENS;
/**
 * Hands the president's colours to the shared account block. All of them come from the tokens
 * except `destructive`, which is set here, and `iconBg` takes the raised background. Built once at
 * load, so the object stays the same between renders.
 */
const TONE = { foreground, muted, faint, surface, border, iconBg: bgElevated, destructive: '#EF4444' };

/** The sections that have no tab on a phone, and the ways out. */
export function PresidentMenuPane() {
  // Undefined when no provider stands above. The calls use `?.`, so the pane still draws there and
  // its presses do nothing.
  const nav = usePresidentShellNav();
  return (
    <PresidentChapterScroll>
      <View style={styles.header}>
        <PresidentText variant="label" champagne style={styles.bold}>
          Menu
        </PresidentText>
        <PresidentText variant="h1" accessibilityRole="header" style={styles.bold}>
          Pôle Président
        </PresidentText>
        <PresidentText muted>
          Direction, prestige, stratégie · distinct du Club quotidien et du Pôle Coach.
        </PresidentText>
      </View>
      <PresidentSectionCard title="Sections">
        {PRESIDENT_MENU_ITEMS.map(({ id, label, hint, icon }) => (
          <PresidentActionRow
            key={id}
            testID={`menu-row-${id}`}
            {...{ label, hint, icon }}
            onPress={() => nav?.requestNav(id)}
          />
        ))}
      </PresidentSectionCard>
      <PresidentSectionCard title="Navigation" index={1}>
        <PresidentActionRow
          accent
          icon="football"
          label="Retourner au Pôle Club"
          hint="Gestion sportive quotidienne"
          onPress={() => nav?.exitToClub()}
        />
      </PresidentSectionCard>
      <ShellAccountSection
        links={[
          {
            key: 'settings',
            icon: 'settings',
            label: 'Paramètres',
            hint: 'Préférences du pôle',
            // Settings is a section like those above and goes through the same `requestNav`, so it
            // opens inside the president's shell and doesn't leave it.
            onPress: () => nav?.requestNav('settings'),
          },
        ]}
        signOutLabel="Déconnexion"
        onSignOut={() => nav?.signOut()}
        safeBottom={false}
        tone={TONE}
      />
    </PresidentChapterScroll>
  );
}

const styles = StyleSheet.create({ header: { gap: presidentSpace.xs }, bold: { fontWeight: '800' } });
