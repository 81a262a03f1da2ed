/*
 * Serves the ready-made plans twice over, in the older answer format and in the newer one. Both
 * lists go through plansIn and pageOf and so agree on filter and paging; the older one just wraps
 * the page's datas under another key. Details differ more: the older route leaves the lookup to
 * olderPlan, the newer one searches planRecords itself.
 */
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import { pageOf } from '../../server/answers';
import { answerTo, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import type { World } from '../../world/World';
import { albumsIn } from './categories';
import { CATEGORIES, olderPlan, planRecords } from './plans';

/**
 * A plan belongs to a category as soon as one of its resources is an album of it, so it can show
 * up in several. Category 0 stands for the whole catalogue, while an unknown number such as 99
 * yields no albums and thus no plans.
 */
const plansIn = (world: World, { deviceId, categoryId }: Record<string, string>) => {
  const albums = new Set(albumsIn(categoryId).map(({ uid }) => uid));
  return planRecords(world, deviceId).filter(({ resources }) => resources.some(({ uid }) => albums.has(uid)));
};

/** Courses that a teacher has put together. */
export function answerPlans(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_CATEGORIES,
      oldAnswerTo(EdifyApi.getEdifyPlanCategories, () => ({ categories: CATEGORIES })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_LIST,
      oldAnswerTo(EdifyApi.getEdifyPlanList, ({ query }) => ({
        edifyPlans: pageOf(plansIn(world, query), query).datas,
      })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLANDETAIL,
      oldAnswerTo(EdifyApi.getEdifyPlanDetail, ({ params, query: { deviceId } }) =>
        olderPlan(world, deviceId, params.edifyPlanId),
      ),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_CATEGORIES_NEW,
      answerTo(EdifyApi.getEdifyPlanCategoriesNew, () => ({ datas: CATEGORIES })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_PAGE,
      answerTo(EdifyApi.getEdifyPlanPage, ({ query }) => pageOf(plansIn(world, query), query)),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_DETAIL,
      answerTo(EdifyApi.getEdifyPlanDetailNew, ({ params, query: { deviceId } }) => {
        // The path parameter is text, so the uid is turned into text for the comparison.
        const plan = planRecords(world, deviceId).find(({ uid }) => String(uid) === params.uid);
        if (!plan) throw new Refusal('课程已下架', 404);
        return plan;
      }),
    );
}
