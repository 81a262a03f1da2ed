/*
 * Shows what a course plays and lets the user sort, add to and delete from it. The stored contents
 * come from the server; a sorted order lies over them as a draft until it is saved or dropped, and
 * the page is fed from whichever applies. Sorting by rule goes from a sheet through a server
 * preview into the draft, while sorting by hand writes the draft directly. Saving and deleting
 * first ask about tracks already heard, and both go through the stored value.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { askAboutHeard } from '@/domain/weekPlan/askAboutHeard';
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { sortEntries } from '@/framework/loading/entries';
import { isSameId } from '@/framework/records/Id';
import { openSheet } from '@/widgets/facade/overlays';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { EdifyApi } from '../../../api/EdifyApi';
import { findTarget, type TargetParams } from '../../../records/CourseTarget';
import {
  ActionType,
  EdifyContentModel,
  EdifyResourceModel,
  keyOfContent,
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
  refreshCallback?: (answer: { isChanged?: boolean }) => void;
}

export interface CourseContents {
  resources: EdifyResourceModel[];
  contents: EdifyContentModel[];
}

const readContents = (data: { resources?: object[]; contents?: object[] }): CourseContents => ({
  resources: EdifyResourceModel.entitysWithArray(data.resources),
  contents: EdifyContentModel.entitysWithArray(data.contents),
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

  /** The order that the parent has not saved yet. */
  private sorted: CourseContents | undefined;
  /**
   * Keeps begin to a single run, since the stored value reports again after each reload or
   * refresh.
   */
  private isOpen = false;
  /**
   * Handed to the sort sheet as the current choice; 0 means that none has been made yet.
   */
  private sortSheetSeletedType: SortType | 0 = 0;
  /** How many of each source come in turn, as last chosen. */
  private readonly contentNumMap = new Map<string, number>();
  private readonly stored = new LoadedValue<CourseContents>(this, {
    load: async () => readContents((await EdifyApi.getEdifyCourseContents(this.target)).data ?? {}),
    show: ({ value, status }) => {
      // Passes what is shown, not the value just loaded, so a refresh doesn't wipe an unsaved
      // order off the page.
      this.viewPage?.reloadData({ ...this.shown, status });
      // A failed load also counts as the start, so the step that the opener wanted is not held
      // back by it.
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
        // Dragging changes only the order of the contents; the resources are carried over so the
        // draft stays complete.
        this.showSorted({ ...this.shown, contents });
      });
    this.stored.load();
  }

  /**
   * Leaving is free without a draft. With one, the user is asked, and the draft stays in place if
   * they decide to go on.
   */
  override canLeave(): boolean | Promise<boolean> {
    return !this.sorted || askToLeave(this);
  }

  private get target() {
    return findTarget(this.getParams());
  }

  private get isBaiduPan(): boolean {
    return this.getParams().resourceType === ResourceType.BaiduPan;
  }

  /**
   * The draft wins over the stored contents, and before anything has loaded both lists are empty.
   * Sorting, saving and selecting by resource all start from here, so they work on what the user
   * sees.
   */
  private get shown(): CourseContents {
    return this.sorted ?? this.stored.value ?? { resources: [], contents: [] };
  }

  /**
   * Called without an argument it drops the draft, and the page falls back to the stored contents.
   */
  private showSorted(sorted?: CourseContents): void {
    this.sorted = sorted;
    this.viewPage?.reloadData(this.shown);
  }

  private setMode(mode: ActionType): void {
    this.viewPage?.onActionTypeChanged(mode);
  }

  /** The opener may want a certain step at once. */
  private begin(): void {
    // Must stand before the step is chosen, or a refresh would open the sheet or the picker again.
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
    // Without a change the opener still gets an answer, only an empty one.
    this.emitCallbackListener('refreshCallback', isChanged ? { isChanged } : {});
  }

  /** A picker has added something. */
  override onJumpBack(): void {
    this.stored.refresh();
    this.tellChange(true);
  }

  /**
   * Gives up the draft and returns to the normal mode; nothing is sent.
   */
  override navRightButtonPress(): void {
    this.showSorted();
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

  /**
   * Three ways lead on from the sheet. By hand only switches the mode, by name goes straight to
   * the preview with the resources as they stand, and the two orders by resource first ask for an
   * arrangement in a second sheet.
   */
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
    // Each resource starts with the count chosen last time, or 1.
    const resources = this.shown.resources.map((resource) => ({
      resource,
      contentNum: this.contentNumMap.get(String(resource.uid)) ?? 1,
    }));
    const ensure = (rows: CountedResource[]): void => {
      // Counts must be stored before the preview starts, because preview reads them from the map
      // and not from the rows.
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
    // Stops before the request, as there is nothing to sort.
    if (resources.length === 0) {
      DApplication.showToast('暂无音频');
      return;
    }
    // Only the mixed order carries a count. Two resources with counts 1 and 2 ask for one track of
    // the first, two of the second, and so on in turn; in the other orders the field is left out
    // altogether.
    const datas = resources.map(({ uid, type: resourceType }) => ({
      resourceId: uid,
      resourceType,
      ...(type === SortType.ResourceMix && { contentNum: this.contentNumMap.get(String(uid)) ?? 1 }),
    }));
    const body = { ...this.target, sortType: SORT_CODES[type], datas };
    const answer = await callOnce(this, () => EdifyApi.postEdifyContentsSortPreview(body));
    // Without an answer the earlier draft, the remembered type and the mode all stay as they were.
    if (!answer?.data) return;
    this.sortSheetSeletedType = type;
    this.showSorted(readContents(answer.data));
    this.answerOpener(true);
    await this.removeBottomToggle(true);
    this.setMode(ActionType.OtherSorting);
  }

  private async saveContents(): Promise<void> {
    const { shown } = this;
    if (shown.resources.length === 0 || shown.contents.length === 0) {
      DApplication.showToast('暂无音频');
      return;
    }
    const forceRestart = await askAboutHeard(this, this.getParams().courseId);
    // Compares with undefined because false is a real answer: save, but don't start again from the
    // beginning.
    if (forceRestart === undefined) return;
    // The order on the page is applied to the newest stored lists, not sent as it stands, since
    // the draft may be older than they are. Contents are matched by keyOfContent, resources by
    // uid.
    const isSaved = await this.stored.change(async (newest) => {
      const resources = sortEntries(newest.resources, shown.resources, ({ uid }) => uid);
      const contents = sortEntries(newest.contents, shown.contents, keyOfContent);
      const data = {
        contentIds: contents.map(({ uid }) => uid),
        resources: resources.map(({ uid, type, name, coverUrl }) => ({ uid, type, name, coverUrl })),
      };
      await EdifyApi.postEdifyContentsSort({ ...this.target, forceRestart, data });
      return { resources, contents };
    });
    // A save that didn't go through ends here with the draft intact, so it can be tried again and
    // leaving still asks. Only after success is the draft dropped.
    if (!isSaved) return;
    this.showSorted();
    this.setMode(ActionType.Normal);
    this.tellChange(false);
    DApplication.showToast('保存成功');
  }

  /** Courses that play already play something else from now on. */
  private tellChange(isChanged: boolean): void {
    this.answerOpener(isChanged);
    // A missing course id becomes NaN and fails the comparison just as 0 does, so only a course
    // with a positive id is announced.
    if (Number(this.getParams().courseId) > 0) announcePlan();
  }

  // ---- Adding ----

  private async addContent(): Promise<void> {
    const { resourceType } = this.getParams();
    const open = (code: 'EdifyAddContent' | 'BaiduEdify' | 'BaiduSpaceEdify') =>
      this.openPage(code, { ...this.target });
    // Content that isn't from the network disk goes to the general picker. Otherwise an H1 device
    // offers both disk sources in a menu, and other devices open the one that fits the resource
    // type.
    const isShared = resourceType === ResourceType.BaiduPanShare;
    if (!this.isBaiduPan && !isShared) open('EdifyAddContent');
    else if (await DeviceUtil.isTypeOfH1()) {
      const sources = [
        { id: 1, title: '百度网盘', code: 'BaiduEdify' },
        { id: 2, title: '提取码空间', code: 'BaiduSpaceEdify' },
      ] as const;
      UIKit.showActionSheet(this, sources, ({ code }) => open(code));
    } else open(isShared ? 'BaiduSpaceEdify' : 'BaiduEdify');
  }

  // ---- Deleting ----

  private selectByResource(): void {
    const choose = ({ uid }: EdifyResourceModel): void => {
      // Ids are compared with isSameId because they may be numbers or text. The matches are only
      // selected in the view; deleting them remains a separate step.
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

  /**
   * Nothing is sent until three things hold: something is chosen, the user confirms, and the
   * question about heard tracks is answered.
   */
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
    const remove = () => EdifyApi.postEdifyContentsRemove({ ...this.target, datas, forceRestart });
    // The same key is used here and in the filter below, so exactly the chosen contents drop out
    // of the stored list.
    const removed = new Set(chosen.map(keyOfContent));
    const isRemoved = await this.stored.write(remove, ({ resources, contents }) => ({
      resources,
      contents: contents.filter((content) => !removed.has(keyOfContent(content))),
    }));
    if (!isRemoved) return;
    DApplication.showToast('删除成功');
    this.setMode(ActionType.Normal);
    // The local update removed contents but kept every resource, so the lists are fetched again to
    // match the server.
    this.stored.refresh();
    this.tellChange(true);
  }
}
