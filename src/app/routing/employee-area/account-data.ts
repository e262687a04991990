import type { PageData } from '@app/frame/page-data';

/** For a page that the phone app's account page leads to. */
export const accountData = (phoneTitle: string): PageData => ({
  phoneTitle,
  phoneBack: '/mon-espace/account',
  phoneTab: 'account',
});
