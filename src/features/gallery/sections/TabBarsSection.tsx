/*
 * Renders the app's tab bars for guests, for the roles of the current product line and, where that
 * line has players, for each player age group. The product line is read from the app theme and
 * selects the roles and guest tabs. Every bar goes through SampleBar, which adds a caption, places
 * it in a SampleViewer for the wanted role and holds its own active tab, so pressing one bar
 * leaves the others alone.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isJoueurPoleProductLine, type ProductLine } from '@/core/lines/productLines';
import { ROLE_LABELS, type UserRole } from '@/core/roles';
import { useAppTheme } from '@/core/session/useProductLine';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { BottomTabBar } from '@/navigation/BottomTabBar';
import { CompactTabBar } from '@/navigation/CompactTabBar';
import { DesktopSideTabRail } from '@/navigation/DesktopSideTabRail';
import { getGuestVisibleTabs } from '@/navigation/guestTabs';
import { JoueurGameTabBar } from '@/navigation/JoueurGameTabBar';
import type { MainTabKey, MainTabs } from '@/navigation/mainTabs';
import type { TabBarProps } from '@/navigation/useTabBar';
import { SampleViewer } from '../SampleViewer';

/**
 * The Record type makes the compiler demand an entry for each product line. Each list must hold at
 * least one role, because the first one is used for the compact bars and the side rail, and no
 * duplicates, because roles serve as keys.
 */
const ROLES: Record<ProductLine, UserRole[]> = {
  amateur: ['player', 'coach', 'club'],
  pro_player: ['player'],
  pro_club: ['club'],
  pro_staff: ['coach', 'organizer'],
  supporter: ['supporter'],
  sponsor: ['sponsor'],
  parent: ['parent'],
  sante: ['physio'],
  pro: ['coach'],
  homme: ['coach', 'player'],
  woman: ['coach', 'player'],
};
/**
 * Pairs of age group and the wording shown in the dock's caption.
 */
const AGES: [JoueurAgeGroup, string][] = [
  ['youth', 'moins de 13 ans'],
  ['teen', '13 à 17 ans'],
  ['adult', 'adulte'],
];
/**
 * Includes messages explicitly, so the compact bars have a tab for the unread counts to refer to.
 */
const WITH_MESSAGES: MainTabs = ['home', 'matchs', 'reels', 'messages', 'profil'];

/**
 * Bar props become optional here, and onTabPress is removed because SampleBar supplies it itself.
 */
interface SampleProps extends Partial<Omit<TabBarProps, 'onTabPress'>> {
  caption: string;
  Bar: ComponentType<TabBarProps>;
  as?: UserRole;
  ageGroup?: JoueurAgeGroup;
}

/**
 * Prop order on the bar is significant. The count of 3 comes before the spread, so a caller's
 * unreadCount wins, while activeTab and onTabPress come after it and keep the bar tied to local
 * state.
 */
function SampleBar({ caption, Bar, as, ageGroup, activeTab = 'home', ...bar }: SampleProps) {
  // The activeTab prop is just the starting value; a later change to it would not move a bar that
  // is already mounted.
  const [active, setActive] = useState<MainTabKey>(activeTab);
  return (
    <View style={styles.sample}>
      <KorvelText variant="caption">{caption}</KorvelText>
      <SampleViewer as={as} ageGroup={ageGroup}>
        <Bar unreadCount={3} {...bar} activeTab={active} onTabPress={setActive} />
      </SampleViewer>
    </View>
  );
}

/** The bars in the chrome of the gallery's line, for each of its roles. They all answer a press. */
export function TabBarsSection() {
  const { productLine } = useAppTheme();
  const roles = ROLES[productLine];
  // First role of the line, for example player for amateur and coach for pro_staff.
  const [role] = roles;
  const hasPlayers = isJoueurPoleProductLine(productLine);
  const guestTabs = getGuestVisibleTabs(productLine);
  // The compact bars repeat with 5, 12 and 150 unread to show counts of one, two and three digits.
  // The player docks and the teen rail depend on hasPlayers, whatever the roles listed for the
  // line.
  return (
    <View style={styles.samples}>
      <View style={styles.phone}>
        <SampleBar caption="Visiteur" Bar={BottomTabBar} visibleTabs={guestTabs} />
        <SampleBar caption="Visiteur, sous les vidéos" Bar={BottomTabBar} visibleTabs={guestTabs} activeTab="reels" />
        {roles.map(each => (
          <SampleBar key={each} caption={ROLE_LABELS[each]} Bar={BottomTabBar} as={each} activeTab="matchs" />
        ))}
        {[5, 12, 150].map(count => (
          <SampleBar
            key={count}
            caption={`Barre compacte, ${count} non lus`}
            Bar={CompactTabBar}
            as={role}
            visibleTabs={WITH_MESSAGES}
            unreadCount={count}
          />
        ))}
        {hasPlayers &&
          AGES.map(([ageGroup, ages]) => (
            <SampleBar
              key={ageGroup}
              caption={`Dock du joueur, ${ages}`}
              Bar={JoueurGameTabBar}
              as="player"
              ageGroup={ageGroup}
            />
          ))}
      </View>
      <SampleBar caption="Rail latéral" Bar={DesktopSideTabRail} as={role} />
      {hasPlayers && <SampleBar caption="Rail du joueur" Bar={DesktopSideTabRail} as="player" ageGroup="teen" />}
    </View>
  );
}

/**
 * Full width capped at 390 keeps the bottom bars at phone size on wide windows, while the rails
 * sit beside that column and wrap when space runs out.
 */
const styles = StyleSheet.create({
  samples: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xl },
  phone: { gap: spacing.lg, width: '100%', maxWidth: 390 },
  sample: { gap: spacing.sm },
});
