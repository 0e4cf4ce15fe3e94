/** The parts of a guest's home that come after the first script, in one script of their own. */
export { DiscoverActivityStrip } from './DiscoverActivityStrip';
export { DiscoverSponsorSpace } from './DiscoverSponsorSpace';
export { OnboardingPriorityScreen } from './OnboardingPriorityScreen';
