/*
 * Shows the folders of one top category, narrowed by a second category and one of its tags. A
 * single loader fetches in order what each step needs: the account, the second categories, the
 * tags of the chosen one, and then a page of folders. Categories and tags are kept once read, so
 * later loads go almost straight to the folders. Choosing changes two shared indexes and reloads
 * the list.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { SpaceCategory, SpaceTag } from '@/domain/netDisk/records/customSpace';
import { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import type { SpaceCategoryDetailParams } from '../../../params';
import { PickTarget } from '../../../records/PickTarget';
import { shareOf } from '../../../records/shareOf';
import { BaiduSpaceCategoryDetailView } from './BaiduSpaceCategoryDetailView';

/**
 * Serves as the page size for folders and also as the cap on second categories, which are read by
 * one request from offset 0.
 */
const LIMIT = 100;

/** One top category of a custom space: its folders, by second categories and their tags. */
export class BaiduSpaceCategoryDetailController extends BaseController<
  SpaceCategoryDetailParams,
  BaiduSpaceCategoryDetailView
> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  /**
   * Undefined means not read yet, and an empty array means that there are none; only the first
   * makes load ask the server.
   */
  private categories: SpaceCategory[] | undefined;
  /** By category, as far as they were read. */
  private readonly tags = new Map<Id, SpaceTag[]>();
  /**
   * Positions in categories and in the chosen category's tags. They are set together, since a
   * tag's position means nothing in another category.
   */
  private categoryIndex = 0;
  private tagIndex = 0;

  /** What the folders depend on is read with them: a failure there is the list's own, and so is the way to try again. */
  private readonly folders = new PagedList<SpaceCategory>(this, {
    load: (request) => this.load(request),
    // Passes the folders alone; the tabs and tags are refreshed separately by showChoices.
    show: (paged) => this.viewPage?.reloadData({ paged }),
    limit: LIMIT,
  });

  override async controllerMount({ name = '' }: SpaceCategoryDetailParams): Promise<void> {
    const page = await this.initPageView(BaiduSpaceCategoryDetailView, { name });
    page
      .on('handlePressItem', (folder) => this.open(folder))
      .on('handlePressCategoryItem', (_category, index) => this.choose(index, 0))
      .on('handlePressTagItem', (_tag, index) => this.choose(this.categoryIndex, index))
      .on('onSearchFile', () => this.openSearch())
      .on('onLoadMore', this.folders.loadMore)
      .on('onReloadPress', this.folders.reload);
    this.folders.reload();
  }

  private choose(categoryIndex: number, tagIndex: number): void {
    Object.assign(this, { categoryIndex, tagIndex });
    // Marks the choice before any answer arrives. If the tags of this category weren't read yet,
    // the tag row is empty until load has fetched them.
    this.showChoices();
    this.folders.reload();
  }

  private get category(): SpaceCategory | undefined {
    return this.categories?.[this.categoryIndex];
  }

  private showChoices(): void {
    const { categories = [], category, categoryIndex: currentCategoryIndex, tagIndex: currentTagIndex } = this;
    const tagList = (category && this.tags.get(category.uid)) ?? [];
    this.viewPage?.reloadData({ categoryList: categories, tagList, currentCategoryIndex, currentTagIndex });
  }

  private async load({ offset, limit }: PageRequest): Promise<Page<SpaceCategory>> {
    const { uk } = await this.signIn.get();
    // Assigned only when the request succeeds. After a failure the field is still undefined, so
    // trying again also repeats this step.
    this.categories ??= await this.findCategories();
    // Held in a local from here on, so that the tags awaited below are stored under the category
    // they were asked for, even if another is chosen meanwhile.
    const { category } = this;
    // Without a second category there is nothing to ask for, and a finished empty page lets the
    // list say so.
    if (!category) return { rows: [], isOver: true };
    const { uid } = category;
    const tags =
      this.tags.get(uid) ?? SpaceTag.entitysWithArray((await BaiduApi.getBaiduSpaceCategoryTags(uid)).data?.datas);
    // An empty array is stored as well, so a category without tags is asked about just once.
    this.tags.set(uid, tags);
    // Another one may have been chosen by now: it is that one's tags that are shown.
    this.showChoices();
    const tag = tags[this.tagIndex];
    // A tag's own categoryId goes first; if it is missing, 0 or empty, the uid of the category
    // stands in. With no tag at all, the category's uid is sent with an empty tag id.
    const { data } = await BaiduApi.getBaiduSpaceCategoryTagFolders(
      tag?.categoryId || uid,
      tag?.uid ?? '',
      uk,
      offset,
      limit,
    );
    return { rows: SpaceCategory.entitysWithArray(data?.datas), total: data?.count };
  }

  private async findCategories(): Promise<SpaceCategory[]> {
    const { spaceId = '', parentId = -1 } = this.getParams();
    const query = { ...(await this.signIn.get()), level: 'SECOND', offset: 0, limit: LIMIT, parentId } as const;
    return SpaceCategory.entitysWithArray((await BaiduApi.getBaiduSpaceCategories(spaceId, query)).data?.datas);
  }

  private get handedOn() {
    const params = this.getParams();
    return { ...this.signIn.account, ...shareOf(params), ...new PickTarget(params).flags };
  }

  /**
   * Here the uid goes on as folderId, since what was pressed is a folder and no longer a category
   * to be divided.
   */
  private open({ uid: folderId, name, path: dir, fsId: fsid }: SpaceCategory): void {
    const params = { ...this.handedOn, folderId, name, dir, fsid };
    this.openPage('BaiduSpaceCategoryFiles', params);
  }

  private openSearch(): void {
    const { dir } = this.getParams();
    this.openPage('BaiduSpaceCategorySearch', { ...this.handedOn, dir });
  }
}
