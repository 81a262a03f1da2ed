/*
 * Answers requests for tasks, coin records and the products of the mission store, and lets a
 * product be bought. It keeps no state of its own: products come from the mall, while records and
 * purchases are in the coin ledger. A purchase passes the check of what is left, then goes through
 * `takeOrder` to the ledger, where it lowers the number left for the next request.
 */
import type { Id } from '@/framework/records/Id';
import { MissionApi } from '@/store/api/MissionApi';
import { storePaths } from '@/store/api/paths';
import { oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { ledgerOf } from './CoinLedger';
import { MALL } from './goods';
import { takeOrder } from './orders';
import { describeTask, TASKS } from './tasks';

/** Sold by the partner's store. */
const OF_PARTNER = 6110;
/** More of what is sent by mail nobody gets. */
const MOST_OF_ONE = 2;

function findProduct(productId: Id | undefined): (typeof MALL)[number] {
  const product = MALL.find(({ uid }) => uid === Number(productId));
  if (!product) throw new Refusal('商品已经下架了', 404);
  return product;
}

/** All tasks, the coins' way, and what the mission store has: the same things as the coin mall. */
export function answerMissions(server: SimulatedServer): void {
  const { world } = server;
  // Undefined means that there is no limit, as for goods without a `publicizeId`. The others start
  // at 2 and lose one for each purchase in the ledger, so after one purchase 1 is left; out of
  // stock gives 0 whatever was bought.
  const countLeft = ({ uid, publicizeId, stocksSufficient = true }: (typeof MALL)[number]): number | undefined => {
    if (!publicizeId) return undefined;
    const had = ledgerOf(world).purchases.filter(({ type, uid: bought }) => type === 'service' && bought === uid);
    return stocksSufficient ? MOST_OF_ONE - had.length : 0;
  };
  server
    .on(
      'GET',
      storePaths.GET_MISSION_ALL_TASK_BY_TYPE,
      oldAnswerTo(MissionApi.getAllTasks, ({ params: { type = '' } }) => {
        // An unknown type gives an empty list, not a refusal.
        const tasks = world.isEmpty ? [] : (TASKS[type]?.tasks ?? []);
        const categories = [...new Set(tasks.map(({ category }) => category))];
        return {
          allTasks: categories.map((categoryName) => ({
            categoryName,
            tasks: tasks
              .filter(({ category }) => category === categoryName)
              .map((task) => describeTask(ledgerOf(world), task)),
          })),
        };
      }),
    )
    .on(
      'GET',
      storePaths.GET_MISSION_SCORE_POINTS_LIST,
      oldAnswerTo(MissionApi.getCoinRecords, ({ query: { limit } }) => ({
        records: ledgerOf(world).records.slice(0, Number(limit)),
      })),
    )
    .on(
      'GET',
      storePaths.GET_MISSION_EXCHANGE_PRODUCT_DETAIL,
      oldAnswerTo(MissionApi.getProduct, ({ params: { productId } }) => {
        const product = findProduct(productId);
        return {
          productId: product.uid,
          name: product.name,
          bannerUrl: product.icon,
          saleTag: product.saleTag,
          price: product.price,
          originPrice: product.originPrice,
          restBuyNum: countLeft(product),
          publicizeId: product.publicizeId,
          ...(product.uid === OF_PARTNER && {
            vendor: 'youzan',
            redirectUrl: `https://shop.example/products/${product.uid}`,
          }),
        };
      }),
    )
    .on(
      'POST',
      storePaths.POST_MISSION_STORE_BUY_PRODUCT,
      oldAnswerTo(MissionApi.postBuyProduct, ({ params: { productId } }) => {
        const product = findProduct(productId);
        // The partner's product is answered here, before any coins are spent or a purchase is
        // written.
        if (product.uid === OF_PARTNER) return { data: 'ok' };
        // Goods without a limit count as 1 left and pass. This has to come before the order, since
        // the ledger checks the balance but not the number bought.
        if ((countLeft(product) ?? 1) <= 0) throw new Refusal('已经兑换完了');
        const { uid, name, icon, price } = product;
        // The type must stay 'service', because `countLeft` looks for purchases of that type. The
        // ledger's `buy` refuses when the balance is too low, before it writes the purchase.
        takeOrder(world, price, () => ledgerOf(world).buy({ type: 'service', uid, name, icon, totalFee: price }));
        return { data: 'ok' };
      }),
    );
}
