/*
 * Turns a chapter key into the React component that draws it. The views share one props type, so a
 * caller can render whatever chapterViewOf returns without knowing which chapter it got.
 */
import type { ComponentType } from 'react';
import { SmartBoardChapter } from './chapters/SmartBoardChapter';
import { SmartCardsChapter } from './chapters/SmartCardsChapter';
import { SmartDashboardChapter } from './chapters/SmartDashboardChapter';
import { SmartDevelopmentChapter } from './chapters/SmartDevelopmentChapter';
import { SmartHistoryChapter } from './chapters/SmartHistoryChapter';
import { SmartLiveChapter } from './chapters/SmartLiveChapter';
import { SmartPrepChapter } from './chapters/SmartPrepChapter';
import { SmartTrainingChapter } from './chapters/SmartTrainingChapter';
import { SmartVideoChapter } from './chapters/SmartVideoChapter';
import type { SmartTacticsChapter } from './portal/chapterCatalog';
import type { SmartTacticsChapterProps } from './portal/chapterProps';

type View = ComponentType<SmartTacticsChapterProps>;

/**
 * Partial lets this table leave out keys of SmartTacticsChapter without a type error. A key with
 * no entry gives undefined, which the ?? in chapterViewOf turns into SmartDashboardChapter, so a
 * newly added chapter compiles and shows the dashboard until it gets a line here.
 */
const VIEWS: Partial<Record<SmartTacticsChapter, View>> = {
  board: SmartBoardChapter,
  cards: SmartCardsChapter,
  prep: SmartPrepChapter,
  training: SmartTrainingChapter,
  development: SmartDevelopmentChapter,
  video: SmartVideoChapter,
  live: SmartLiveChapter,
  history: SmartHistoryChapter,
};

/** The players' chapters have no view of their own here. */
export const chapterViewOf = (chapter: SmartTacticsChapter): View => VIEWS[chapter] ?? SmartDashboardChapter;
