/*
 * Shows the baby's collections as a two-column grid of checkable covers and passes the selection
 * on to the page that asks for the count. The selection lives in `chosen`: the incoming content
 * fills it, the grid and the select-all button change it, and the next button reads it. Nothing is
 * sent to the server from here.
 */
import { DApplication } from '@/framework';
import { PageData } from '../../../data/PageData';
import { CheckableGroupOption } from '../../../options/CheckableGroupOption';
import { GroupStyle } from '../../../options/GroupOption';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { DialContentSetting } from '../../../records/DialContentSetting';
import type { Row } from '../../../rows/Row';
import { readCollections } from '../readContents';
import { DialCollectionOption } from './DialCollectionOption';
import type { DialContentParams } from './dialContentParams';
import { SettingDialCollectionSelectorView } from './SettingDialCollectionSelectorView';

/** Which of the baby's collections a dial offers. */
export class SettingDialCollectionSelectorController extends BaseSettingController<DialContentParams> {
  override readonly title = '内容选择';
  private readonly collections = new PageData(this, readCollections);
  /** Without a list it is all of them, also those that come later. */
  private chosen: number[] | undefined;

  override getInitPageView() {
    return SettingDialCollectionSelectorView;
  }

  override getRightButton(): string {
    return '全选';
  }

  override async initPage({ content }: SettingArgs<DialContentParams>): Promise<void> {
    const { rows, collections } = this;
    // A missing list and an empty one both become undefined, so "all" has a single form from here
    // on.
    this.chosen = content?.favoritePushIds?.length ? content.favoritePushIds : undefined;
    this.showButtons({ text: '下一步', onPress: () => this.onNext() });
    const makeRows = () => [collections.data.length > 0 ? this.makeCards() : rows.nothing({ text: '还没有收藏内容' })];
    await rows.show(rows.from(collections, makeRows));
  }

  /**
   * With `chosen` undefined every card is checked; with [3] only the card whose clockId is 3.
   */
  private makeCards(): Row {
    const { collections, chosen } = this;
    return this.rows.option(CheckableGroupOption<number[], number>, {
      isMultiMode: true,
      numColumns: 2,
      viewStyle: GroupStyle.create({ itemSparator: 15 }),
      children: collections.data.map(({ clockId, coverUrl }, index) =>
        DialCollectionOption.create({
          name: `收藏${index + 1}`,
          value: clockId,
          icon: coverUrl,
          isChecked: chosen?.includes(clockId) ?? true,
        }),
      ),
      // Of four collections, four checked ids become undefined and three stay a list. No ids at
      // all stay an empty list, which `onNext` turns down. The change is local, so it reports
      // success at once.
      write: (ids) => {
        this.chosen = ids.length === collections.data.length ? undefined : ids;
        return true;
      },
    });
  }

  override navRightButtonPress(): void {
    this.chosen = undefined;
    // `chosen` is a plain field that the cards read only while they are made, so they must be
    // redrawn to show the change.
    this.redrawRows();
  }

  /**
   * With `chosen` as [9] and collections 1 and 2, nothing matches and the toast appears, as it
   * does for an empty list. Undefined passes if there is at least one collection. An unloaded list
   * never passes.
   */
  private onNext(): void {
    const { collections, chosen } = this;
    // What was chosen earlier may be no collection any more.
    const isAnyChosen =
      collections.isKnown && collections.data.some(({ clockId }) => chosen?.includes(clockId) ?? true);
    if (!isAnyChosen) {
      DApplication.showToast('当前没有选择哦');
      return;
    }
    const { content = {}, action } = this.initArgs ?? {};
    const changed = DialContentSetting.copy<DialContentSetting>(content, { favoritePushIds: chosen });
    // The action travels on unchanged, and selectCount is the same flag the editor sends when it
    // asks for the daily count.
    const params = { content: changed, action, selectCount: true };
    this.openPage('SettingDialContentTagSelector', params);
  }
}
