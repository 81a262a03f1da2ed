import { VLKNativePlugin } from '@/framework/host';
import { type Id, isSameId } from '@/framework/records/Id';
import { makerCalls } from './makerCalls';

/** What has taken the place of a token that the net disk refused; nothing where the parent must let the app in again. */
const successors = new Map<string, string>();
const renewals = new Map<string, Promise<string>>();
/** Whose they are, as far as the server has told. */
const accounts = new Map<string, Id | undefined>();

/** Pages keep the token that they were opened with, and hand it on: by now there may be another one. */
export function newestToken(token: string): string {
  const successor = successors.get(token);
  return successor ? newestToken(successor) : (successor ?? token);
}

/** As the maker's server has it at this moment. With an address the parent has to let the app in first. */
export async function readAccess(from: string) {
  const { token = '', qrUrl, uk } = (await makerCalls.getBaiduToken({ from })).data;
  successors.delete(token);
  accounts.set(token, uk);
  return { token: qrUrl ? '' : token, qrUrl, uk };
}

async function renew(refused: string): Promise<string> {
  const { token, uk } = await readAccess('bdHome');
  if (token === refused) return '';
  const before = accounts.get(refused);
  if (before && uk && !isSameId(before, uk)) {
    // The family uses another account by now: an open page would mix the two.
    successors.set(refused, '');
    return '';
  }
  successors.set(refused, token);
  if (token) VLKNativePlugin.sendUpgradeBaiduCloudToken({ token });
  return token;
}

/** Exchanges a token that the net disk has refused, once for all who ask. Answers nothing where there is no other. */
export function renewToken(refused: string): Promise<string> {
  const newest = newestToken(refused);
  if (newest !== refused) return Promise.resolve(newest);
  const renewal = renewals.get(refused) ?? renew(refused).catch(() => '');
  renewals.set(refused, renewal);
  return renewal.finally(() => renewals.delete(refused));
}
