import type { Translation } from '../../../translate';

/** Texts that many screens share, including a guest's first screen. */
export const MODULES_ENTRANCE_EN = {
  'common.all': 'All',
  'common.login': 'Log in',
  'common.loading': 'Loading…',
  'common.resetFilters': 'Reset filters',
  'common.refresh': 'Refresh',
  'common.loadMore': 'Show more',
  'common.close': 'Close',
  'common.guest.login': 'Log in',
  'common.guest.signup': 'Create an account',
  'common.guest.loginTitle': 'Log in',
} satisfies Translation;
