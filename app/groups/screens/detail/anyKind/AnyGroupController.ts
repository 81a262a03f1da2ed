import { BaseController, type Failure, LoadedValue, reasonOf } from '@/framework';
import { isLost, isMissing } from '@/framework/http/Failure';
import type { Id } from '@/framework/records/Id';
import { groupCalls } from '../../../api/groupCalls';
import { DETAIL_ROUTES, PunchType } from '../../../GroupConsts';
import { AnyGroupView } from './AnyGroupView';

interface AnyGroupParams {
  uid?: Id;
  /** In the place of `uid`, the group as a message names it. */
  group?: { uid?: Id };
  callback?: (answer: unknown) => void;
}

/** A group whose kind nobody has said, as on NFC cards and in messages: the page of its kind takes the place of this one. */
class AnyGroupController extends BaseController<AnyGroupParams, AnyGroupView> {
  private readonly kind = new LoadedValue<PunchType>(this, {
    load: () => this.findKind(),
    show: (kind) => this.viewPage?.reloadData(kind),
    follow: (kind) => this.goOn(kind),
  });

  override async controllerMount({ uid, group }: AnyGroupParams): Promise<void> {
    this.mUid = uid || group?.uid || 0;
    const page = await this.initPageView(AnyGroupView);
    page.on('onReloadPress', this.kind.reload);
    this.kind.load();
  }

  /** The server has it under one of them. */
  private async findKind(): Promise<PunchType> {
    let refusal: Failure | undefined;
    for (const kind of [PunchType.course, PunchType.daily, PunchType.activity]) {
      try {
        await groupCalls[kind].getDetail({ mUid: this.mUid });
        return kind;
      } catch (failure) {
        if (isLost(failure)) throw failure;
        // Those of the other kinds only say that they don't have it.
        if (!reasonOf(refusal) || isMissing(refusal)) refusal = failure as Failure;
      }
    }
    throw refusal;
  }

  private goOn(kind: PunchType): Promise<void> {
    const params = { uid: this.mUid, isMain: this.MainEntryController };
    return this.openOnce(() => this.pushPage(DETAIL_ROUTES[kind], params, 'replace'));
  }
}

/** By the name that the host and the server know. */
export { AnyGroupController as GroupDetailController };
