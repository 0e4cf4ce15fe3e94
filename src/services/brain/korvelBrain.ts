/**
 * Every rule of the recommendations and of the scouting scores under one name, for tools that want them all. Screens
 * import each from its own file, so that they load no more than they use.
 */

export {
  countActiveAdvancedFilters,
  filterPlayersAdvanced,
  playerMatchesAdvancedFilters,
} from '@/core/scoring/advancedPlayerFilters';
export { buildCareerPathwayPlan } from '@/core/scoring/careerPathway';
export {
  annotationsForMedia,
  buildHighlightAnnotation,
  formatAnnotationTimestamp,
  sortAnnotations,
} from '@/core/scoring/highlightAnnotations';
export { buildOneClickRecruitmentPlan, oneClickProgress } from '@/core/scoring/oneClickPlan';
export { computeOpportunityScore, rankByOpportunityScore } from '@/core/scoring/opportunityScore';
export {
  averageAttributeRating,
  buildScoutReportDraft,
  emptyScoutAttributes,
  isScoutReportComplete,
  recommendFromOpportunityBand,
} from '@/core/scoring/scoutReports';
export {
  buildSmartMatchGraph,
  matchPlayersToAgents,
  matchPlayersToPosts,
  matchRecruitersToTalent,
} from '@/core/scoring/smartMatchGraph';
export { buildTalentRadar, talentRadarTierLabel } from '@/core/scoring/talentRadar';
export { eventBus } from '@/core/userState/eventBus';
export { computeHealthSnapshot } from '@/core/userState/health';
export { computeProgression, mergeProgression } from '@/core/userState/progression';
export { dispatchUserAction } from '@/core/userState/userActions';
export { userStateStore } from '@/core/userState/userStateStore';
export { buildActionRecommendations } from './actionRecommendations';
export { runAiCore } from './aiCore';
export { buildNotificationCandidates, rankNotifications, scoreNotification } from './brainNotices';
export { BRAIN_STATE_VERSION, fromFirestoreDoc, toFirestoreDoc } from './brainStateRecord';
export { buildDeviceCalendarDrafts, mergeCalendarEntities, onMatchJoined } from './calendarEntities';
export { rankFeedPosts } from './feedRanking';
export { buildGeoMarkers, filterByRadius, summarizeDensity } from './geoMarkers';
export { buildMatchRecommendations, validateMatchJoin } from './matchRecommendations';
export { buildMercatoPostRecommendations, mercatoScoreMap, sortPostsByMercatoFit } from './mercatoFit';
export { buildChatQuickReplies } from './quickReplies';
export { rankScore } from './ranking';
