import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readAnswer } from '@/domain/netDisk/platformAnswers';
import type { BaiduUser } from '@/domain/netDisk/platformCalls';
import { type BaseController, DJumpManager } from '@/framework';
import { type JumpRecord, VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import type { AccountParams } from '../params';

/** The parent's account of the net disk, and what opens it. */
export interface DiskAccount {
  access_token: string;
  uk: Id;
}

/** Whose account it is may have to be asked. */
type DiskToken = Pick<DiskAccount, 'access_token'> & Partial<DiskAccount>;

interface SignInOptions {
  /** The page that opens when the parent has let the app into the net disk, as a rule this one. No token goes along. */
  returnTo: () => JumpRecord;
  /** Which page of the server's list asks. */
  from?: 'bdHome' | 'slink';
  /** The server names the account together with the token; otherwise the net disk is asked. */
  takesServersAccount?: boolean;
  /** The device needs the token to play. */
  tellsDevice?: boolean;
}

const PAGE_OPENS_AFTER_MS = 500;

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
  /** Once it is known, the pages that this one opens get it. */
  account: DiskAccount | undefined;
  private signingIn: Promise<DiskAccount> | undefined;
  private findingToken: Promise<DiskToken> | undefined;
  private user: BaiduUser | undefined;

  constructor(
    private readonly page: BaseController<AccountParams>,
    private readonly options: SignInOptions,
  ) {}

  readonly get = (): Promise<DiskAccount> => {
    this.signingIn ??= this.find().then(
      (account) => (this.account = account),
      (failure: unknown) => {
        this.signingIn = undefined;
        throw failure;
      },
    );
    return this.signingIn;
  };

  /** Enough for what the net disk itself lists; whose account it is may still be on its way. */
  readonly getToken = async (): Promise<string> => (await this.findToken()).access_token;

  /** With the name and the picture of the account. */
  readonly getUser = async (): Promise<BaiduUser> => {
    const { access_token } = await this.get();
    return this.user ?? this.findUser(access_token);
  };

  /** For a page that only asks the maker's server: the opener may have handed over no token. */
  async getUk(): Promise<Id> {
    return this.page.getParams().uk || (await this.get()).uk;
  }

  private async find(): Promise<DiskAccount> {
    const { access_token, uk } = await this.findToken();
    return { access_token, uk: uk || (await this.findUser(access_token)).uk };
  }

  private findToken(): Promise<DiskToken> {
    this.findingToken ??= this.askForToken().catch((failure: unknown) => {
      this.findingToken = undefined;
      throw failure;
    });
    return this.findingToken;
  }

  private async askForToken(): Promise<DiskToken> {
    const { access_token = '', uk } = this.page.getParams();
    if (access_token) return { access_token, uk };
    const { from = 'bdHome', takesServersAccount } = this.options;
    const { data } = await BaiduApi.getBaiduToken({ from });
    if (!data) throw {};
    const { token, qrUrl, uk: known } = data;
    if (qrUrl || !token) return this.askForAccess(qrUrl ?? '');
    return { access_token: token, uk: uk || (takesServersAccount ? known : undefined) };
  }

  private async findUser(access_token: string): Promise<BaiduUser & { uk: Id }> {
    if (this.options.tellsDevice ?? true) VLKNativePlugin.sendUpgradeBaiduCloudToken({ token: access_token });
    const user = readAnswer(await BaiduApi.getBaiduUinfo({ access_token, method: 'uinfo' }));
    const { uk } = user;
    if (!uk) throw {};
    this.user = user;
    return { ...user, uk };
  }

  private async askForAccess(linkUrl: string): Promise<never> {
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
