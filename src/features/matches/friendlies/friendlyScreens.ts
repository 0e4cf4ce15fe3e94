/** The screens that are pushed over the match home for friendlies, fetched together. */
export { MatchOrganizeScreen } from './MatchOrganizeScreen';
export { ProposeMatchScreen } from './ProposeMatchScreen';
export { SearchMatchScreen } from './SearchMatchScreen';
