/*
 * Lists the NFC cards of one kind and removes the content bound to a card, with the card data
 * itself kept by nfcCards.
 */
import { AccountApi } from '@/account/api/AccountApi';
import { accountPaths } from '@/account/api/accountPaths';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { nfcCardsOf, unbindCard } from './nfcCards';

/** The baby's NFC cards by what they stand for. */
export function answerNfcCards(server: SimulatedServer): void {
  server
    .on(
      'GET',
      accountPaths.GET_MINE_NFC_NEW,
      answerTo(AccountApi.getMineNfcNew, ({ params: { mapType }, world }) => ({
        datas: nfcCardsOf(world).filter(({ type }) => type === mapType),
      })),
    )
    .on(
      'POST',
      accountPaths.POST_UNBIND_NFC,
      answer(({ params: { nfcId }, world }) => {
        // The id is converted to a number before the lookup. A false result from unbindCard
        // becomes a 404 refusal instead of a silent success.
        if (!unbindCard(world, Number(nfcId))) throw new Refusal('这张卡没有绑定内容', 404);
      }),
    );
}
