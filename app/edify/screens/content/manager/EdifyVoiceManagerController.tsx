import { askAboutHeard } from '@/domain/weekPlan/askAboutHeard';
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { isSameId } from '@/framework/records/Id';
import { openSheet } from '@/widgets/facade/overlays';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { EdifyApi } from '../../../api/EdifyApi';
import { announceTimetable } from '../../../flows/announceTimetable';
import { findTarget, type TargetParams } from '../../../records/CourseTarget';
import {
  ActionType,
  EdifyContentModel,
  EdifyResourceModel,
  ResourceType,
  SortType,
} from '../../../records/courseContents';
import { EdifyVoiceManagerView } from './EdifyVoiceManagerView';
import { ResourceSeletSheet } from './ResourceSeletSheet';
import { type CountedResource, ResourceSortSheet } from './ResourceSortSheet';
import { SortTypeSheet } from './SortTypeSheet';

interface VoiceManagerParams extends TargetParams {
  /** What to begin with. */
  actionType?: ActionType;
  editable?: boolean;
}

export interface CourseContents {
  resources: EdifyResourceModel[];
  contents: EdifyContentModel[];
}

const readContents = (data?: { resources?: object[]; contents?: object[] } | null): CourseContents => ({
  resources: EdifyResourceModel.entitysWithArray(data?.resources),
  contents: EdifyContentModel.entitysWithArray(data?.contents),
});

const SORT_CODES = {
  [SortType.ResourceOrder]: 'RESOURCE_ORDER_NUM',
  [SortType.ResourceMix]: 'RESOURCE_MIX',
  [SortType.Name]: 'CONTENT_NAME',
};

const CONTENTS_STAND_AFTER_MS = 500;

/** What a course plays, and in which order. */
export class EdifyVoiceManagerController extends BaseController<VoiceManagerParams, EdifyVoiceManagerView> {
  override readonly whenSwitched = 'close';

  private mode: ActionType = ActionType.Normal;
  /** As it is shown, until it is saved. */
  private shown: CourseContents = { resources: [], contents: [] };
  private isSorted = false;
  private isOpen = false;
  private sortSheetSeletedType: SortType | 0 = 0;
  /** How many of each source come in turn, as last chosen. */
  private readonly contentNumMap = new Map<string, number>();
  private readonly stored = new LoadedValue<CourseContents>(this, {
    load: async () => readContents((await EdifyApi.getEdifyCourseContents(this.target)).data),
    show: ({ value, status }) => {
      this.viewPage?.reloadData({ status });
      if (value) this.show(value);
      if (value || status === 'failed') this.begin();
    },
  });

  override async controllerMount({ resourceType, editable = false }: VoiceManagerParams): Promise<void> {
    const page = await this.initPageView(EdifyVoiceManagerView, {
      editable,
      isBaiduPan: resourceType === ResourceType.BaiduPan,
    });
    page
      .on('onReloadPress', this.stored.reload)
      .on('showSortSheet', () => this.showSortSheet())
      .on('addContent', () => void this.addContent())
      .on('selectDeleteContents', () => this.setMode(ActionType.DeleteSeleting))
      .on('deleteContents', (chosen) => void this.deleteContents(chosen))
      .on('saveContents', () => void this.saveContents())
      .on('selectByResource', () => this.selectByResource())
      .on('sortContents', (contents) => {
        this.isSorted = true;
        this.show({ ...this.shown, contents });
      });
    this.stored.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isSorted || askToLeave(this);
  }

  private get target() {
    return findTarget(this.getParams());
  }

  private get isBaiduPan(): boolean {
    return this.getParams().resourceType === ResourceType.BaiduPan;
  }

  private show(contents: CourseContents): void {
    this.shown = contents;
    this.viewPage?.reloadData(contents);
  }

  private setMode(mode: ActionType): void {
    this.mode = mode;
    this.viewPage?.onActionTypeChanged(mode);
  }

  /** The opener may want a certain step at once. */
  private begin(): void {
    if (this.isOpen) return;
    this.isOpen = true;
    const { actionType } = this.getParams();
    if (actionType === ActionType.HandSorting) this.showSortSheet();
    else if (actionType === ActionType.DeleteSeleting) this.setMode(ActionType.DeleteSeleting);
    else if (actionType === ActionType.OtherSorting) {
      this.startTimer(() => void this.addContent(), CONTENTS_STAND_AFTER_MS);
    }
  }

  private answerOpener(isChanged: boolean): void {
    this.emitCallbackListener('refreshCallback', isChanged ? { isChanged } : {});
  }

  /** A picker has added something. */
  override onJumpBack(): void {
    this.stored.refresh();
    this.tellChange(true);
  }

  override navRightButtonPress(): void {
    if (this.mode !== ActionType.DeleteSeleting && this.stored.value) this.show(this.stored.value);
    this.isSorted = false;
    this.setMode(ActionType.Normal);
  }

  // ---- Sorting ----

  private showSortSheet(): void {
    openSheet(this, (closing) => (
      <SortTypeSheet
        isBaiduPan={this.isBaiduPan}
        selectedType={this.sortSheetSeletedType}
        onDismiss={closing()}
        onPressItem={closing({ after: (type: SortType) => void this.sort(type) })}
      />
    ));
  }

  private async sort(type: SortType): Promise<void> {
    if (type === SortType.Hand) {
      this.sortSheetSeletedType = type;
      this.setMode(ActionType.HandSorting);
      return;
    }
    if (type === SortType.Name) await this.preview(type, this.shown.resources);
    else this.showResourceSheet(type);
  }

  private showResourceSheet(type: typeof SortType.ResourceOrder | typeof SortType.ResourceMix): void {
    const hasCounts = type === SortType.ResourceMix;
    const source = this.isBaiduPan ? '文件夹' : '专辑';
    const resources = this.shown.resources.map((resource) => ({
      resource,
      contentNum: this.contentNumMap.get(String(resource.uid)) ?? 1,
    }));
    const ensure = (rows: CountedResource[]): void => {
      if (hasCounts)
        for (const { resource, contentNum } of rows) this.contentNumMap.set(String(resource.uid), contentNum);
      void this.preview(
        type,
        rows.map(({ resource }) => resource),
      );
    };
    openSheet(this, (closing) => (
      <ResourceSortSheet
        title={hasCounts ? `按每个${source}设置的音频数交替排序` : `按${source}排序`}
        resources={resources}
        hasCounts={hasCounts}
        isBaiduPan={this.isBaiduPan}
        onCancel={closing()}
        onEnsure={ensure}
      />
    ));
  }

  /** The server sorts; nothing is saved yet. */
  private async preview(type: keyof typeof SORT_CODES, resources: readonly EdifyResourceModel[]): Promise<void> {
    if (resources.length === 0) {
      DApplication.showToast('暂无音频');
      return;
    }
    const datas = resources.map(({ uid, type: resourceType }) => ({
      resourceId: uid,
      resourceType,
      ...(type === SortType.ResourceMix && { contentNum: this.contentNumMap.get(String(uid)) ?? 1 }),
    }));
    const body = { ...this.target, sortType: SORT_CODES[type], datas };
    const answer = await callOnce(this, () => EdifyApi.postEdifyContentsSortPreview(body));
    if (!answer) return;
    this.sortSheetSeletedType = type;
    this.isSorted = true;
    this.show(readContents(answer.data));
    this.answerOpener(true);
    await this.removeBottomToggle(true);
    this.setMode(ActionType.OtherSorting);
  }

  private async saveContents(): Promise<void> {
    const { resources, contents } = this.shown;
    if (resources.length === 0 || contents.length === 0) {
      DApplication.showToast('暂无音频');
      return;
    }
    const forceRestart = await askAboutHeard(this, this.getParams().courseId);
    if (forceRestart === undefined) return;
    const data = {
      contentIds: contents.map(({ uid }) => uid),
      resources: resources.map(({ uid, type, name, coverUrl }) => ({ uid, type, name, coverUrl })),
    };
    if (!(await callOnce(this, () => EdifyApi.postEdifyContentsSort({ ...this.target, forceRestart, data })))) return;
    this.isSorted = false;
    this.stored.take(this.shown);
    this.setMode(ActionType.Normal);
    this.tellChange(false);
    DApplication.showToast('保存成功');
  }

  /** Courses that play already play something else from now on. */
  private tellChange(isChanged: boolean): void {
    this.answerOpener(isChanged);
    if (Number(this.getParams().courseId) > 0) announceTimetable();
  }

  // ---- Adding ----

  private async addContent(): Promise<void> {
    const { resourceType } = this.getParams();
    const open = (code: string) => void DJumpManager.doJump({ code, params: { ...this.target } }, this);
    const isShared = resourceType === ResourceType.BaiduPanShare;
    if (!this.isBaiduPan && !isShared) open('EdifyAddContent');
    else if (await DeviceUtil.isTypeOfH1()) {
      const sources = [
        { id: 1, title: '百度网盘', code: 'BaiduEdify' },
        { id: 2, title: '提取码空间', code: 'BaiduSpaceEdify' },
      ];
      UIKit.showActionSheet(this, sources, ({ code }) => open(code));
    } else open(isShared ? 'BaiduSpaceEdify' : 'BaiduEdify');
  }

  // ---- Deleting ----

  private selectByResource(): void {
    const choose = ({ uid }: EdifyResourceModel): void => {
      const ofFolder = this.shown.contents.filter(({ resourceId }) => isSameId(resourceId, uid));
      this.viewPage?.select(ofFolder);
    };
    openSheet(this, (closing) => (
      <ResourceSeletSheet
        resources={this.shown.resources}
        onCancel={closing()}
        onSelected={closing({ after: choose })}
      />
    ));
  }

  private async deleteContents(chosen: readonly EdifyContentModel[]): Promise<void> {
    const datas = chosen.map(({ uid: contentId, resourceId, resourceType }) => ({
      contentId,
      resourceId,
      resourceType,
    }));
    if (datas.length === 0) {
      DApplication.showToast('当前没有选中哦');
      return;
    }
    if (!(await confirm(this, '确定删除所选内容', { title: '提示', enterTitle: '确认' }))) return;
    const forceRestart = await askAboutHeard(this, this.getParams().courseId);
    if (forceRestart === undefined) return;
    if (!(await callOnce(this, () => EdifyApi.postEdifyContentsRemove({ ...this.target, datas, forceRestart }))))
      return;
    DApplication.showToast('删除成功');
    this.setMode(ActionType.Normal);
    this.stored.refresh();
    this.tellChange(true);
  }
}
