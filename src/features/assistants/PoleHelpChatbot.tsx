import { useEffect, useState, useSyncExternalStore } from 'react';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { formsInSight } from '@/design/page/floatingClearance';
import { TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';
import { useTabNavigationOptional } from '@/navigation/tabNavigation';
import { registerClubHelpOpener } from './clubHelpOpener';
import { registerCoachHelpOpener } from './coachHelpOpener';

const lateHelp = lateComponent(async () => (await import('./help/PoleHelp')).PoleHelp);

/** So that its script doesn't compete with the first screen's. */
const FIRST_SCREEN_MS = 3000;

/**
 * The help of the pole around it: a bubble over the tabs, and its panel. Guests, clubs and coaches have no bubble; their
 * shells open the panel.
 */
export function PoleHelpChatbot({ raisedBy = 0 }: { raisedBy?: number }) {
  const { productLine } = useProductLine();
  const role = useSessionProfile()?.role;
  const navigation = useTabNavigationOptional();
  const isSigningUp = navigation?.pendingAuthIntent === 'signup' || navigation?.pendingSignupProductLine !== undefined;
  const hasBubble =
    role !== undefined && role !== 'coach' && role !== 'club' && navigation !== undefined && !isSigningUp;

  // The card would cover what people came for, so it folds once they move on.
  const activeTab = navigation?.activeTab;
  const [visit, setVisit] = useState({ tab: activeTab, hasMoved: false });

  const forms = useSyncExternalStore(formsInSight.subscribe, formsInSight.get);
  const [isOpen, setOpen] = useState(false);
  const [isSettled, setSettled] = useState(false);
  const { Component: PoleHelp } = lateHelp.useArrival(isSettled && hasBubble);
  if (activeTab !== visit.tab) setVisit({ tab: activeTab, hasMoved: visit.hasMoved || PoleHelp !== undefined });
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), FIRST_SCREEN_MS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    const open = async () => {
      if (await fetchOrTell(lateHelp)) setOpen(true);
    };
    const leaveClub = registerClubHelpOpener(open);
    const leaveCoach = registerCoachHelpOpener(open);
    return () => {
      leaveClub();
      leaveCoach();
    };
  }, []);

  if (!PoleHelp || !navigation || (!hasBubble && !isOpen)) return null;
  return (
    <PoleHelp
      line={productLine}
      role={role}
      hasBubble={hasBubble && forms === 0}
      bottom={TAB_BAR_CONTENT_INSET + 4 + raisedBy}
      isFolded={visit.hasMoved}
      isOpen={isOpen}
      onOpen={() => setOpen(true)}
      onClose={() => setOpen(false)}
    />
  );
}
