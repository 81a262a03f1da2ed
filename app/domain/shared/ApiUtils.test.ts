/*
 * Runs the shared calls against the simulated server, to hold that a successful reply without data
 * resolves instead of rejecting.
 */
import { CommentType } from '@/framework/enums';
import { startSimulator } from '~simulator/testing/openScreen';
import { ApiUtils } from './ApiUtils';
import { commonPaths } from './commonPaths';

test('no advertisement and no rating yet are answers, not failures', async () => {
  const nothing = () => ({ code: 200, data: null });
  startSimulator({
    prepare: ({ server }) =>
      server.on('GET', commonPaths.GET_LINE_AD, nothing).on('GET', commonPaths.GET_COMMENT_SUMMARY, nothing),
  });
  // `toEqual` passes over undefined properties, so `data` may be missing or undefined here, but a
  // null would fail.
  await expect(ApiUtils.getLineAd('babyPageBanner')).resolves.toEqual({ code: 200 });
  await expect(ApiUtils.getCommentSummary(CommentType.book, 5)).resolves.toEqual({ code: 200 });
});
