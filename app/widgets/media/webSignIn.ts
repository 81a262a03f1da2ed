import { DApplication } from '@/framework';

/**
 * Answers what signs the user in on a page of the maker (see `WebPage`). The pages differ in the blanks that they
 * expect before the token.
 */
export const webSignIn = (blanks: string) => async (): Promise<string> =>
  `Bearer${blanks}${(await DApplication.getAccessToken()) ?? ''}`;
