import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readAnswer } from '@/domain/netDisk/platformAnswers';
import type { BaiduUser } from '@/domain/netDisk/platformCalls';
import { type BaseController, DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import type { Id } from '@/framework/records/Id';
import type { AccountParams } from '../params';

/** The parent's account of the net disk, and what opens it. */
export interface DiskAccount {
  readonly access_token: string;
  /** Nothing until the net disk has named the account. */
  uk: Id;
}

interface SignInOptions {
  /** The page that opens when the parent has let the app into the net disk, as a rule this one. No token goes along. */
  returnTo: () => PageJump;
  /** Which page of the server's list asks. */
  from?: 'bdHome' | 'slink';
  /** The server names the account together with the token; otherwise the net disk is asked. */
  takesServersAccount?: boolean;
  /** The page asks the server whatever its opener knew, and nothing is played there. */
  isPicker?: boolean;
}

const PAGE_OPENS_AFTER_MS = 500;

/** Asks once, and again after a failure. */
export function once<Answer>(ask: () => Promise<Answer>): () => Promise<Answer> {
  let asking: Promise<Answer> | undefined;
  return () => {
    asking ??= ask().catch((failure: unknown) => {
      asking = undefined;
      throw failure;
    });
    return asking;
  };
}

/**
 * Signs a page in to the net disk: with what its opener has handed over, or else anew. Whatever the page loads first asks
 * for the account, so that a failure is the list's own and its reload button tries again:
 *
 *     private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduGroupSetting' }) });
 *
 *     load: async (request) => findCircles(await this.signIn.get(), request)
 *
 * A parent who has not let the app into the net disk yet is led to the page that asks for it, and this one closes: then
 * there is never an answer.
 */
export class DiskSignIn {
  /** Once the app is let in, the pages that this one opens get it. */
  account: DiskAccount | undefined;
  /** For what only needs the token: the net disk names the account meanwhile. */
  readonly getAccess = once(() => this.findAccess());
  /** With the name and the picture of the account. */
  readonly getUser = once(() => this.findUser());

  constructor(
    private readonly page: BaseController<AccountParams>,
    private readonly options: SignInOptions,
  ) {}

  readonly get = async (): Promise<DiskAccount> => {
    const account = await this.getAccess();
    if (!account.uk) await this.getUser();
    return account;
  };

  /** For a page that only asks the maker's server: the opener may have handed over no token. */
  async getUk(): Promise<Id> {
    return this.page.getParams().uk || (await this.get()).uk;
  }

  private async findAccess(): Promise<DiskAccount> {
    const { from = 'bdHome', takesServersAccount, isPicker } = this.options;
    const { access_token, uk = '' } = this.page.getParams();
    if (access_token && !isPicker) this.account = { access_token, uk };
    else {
      const { token, qrUrl, uk: own = '' } = (await BaiduApi.getBaiduToken({ from })).data;
      if (!token || qrUrl) return this.askForAccess(qrUrl);
      this.account = { access_token: token, uk: uk || (takesServersAccount ? own : '') };
    }
    return this.account;
  }

  private async findUser(): Promise<BaiduUser> {
    const account = await this.getAccess();
    const { access_token } = account;
    if (!this.options.isPicker) VLKNativePlugin.sendUpgradeBaiduCloudToken({ token: access_token });
    const user = readAnswer(await BaiduApi.getBaiduUinfo({ access_token, method: 'uinfo' }));
    if (!user.uk) throw {};
    account.uk ||= user.uk;
    return user;
  }

  private async askForAccess(linkUrl = ''): Promise<never> {
    await new Promise((resolve) => setTimeout(resolve, PAGE_OPENS_AFTER_MS));
    const { page } = this;
    if (page.controllerIsActive) {
      const params = { title: '', linkUrl, jump: this.options.returnTo() };
      await DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params }, page);
      page.dissmissViewController();
    }
    return new Promise<never>(() => {});
  }
}
