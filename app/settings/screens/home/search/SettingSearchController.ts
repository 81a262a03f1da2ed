/*
 * Sends the typed word to the server and shows the settings that match as rows to jump to. The
 * view emits the word, getSettingSearch fetches the items and writes them to the local record, and
 * the rows made from that record follow. Pressing a row either opens the page its item names or
 * goes back to a place in 'BabySetting'.
 */
import type { BaseParams } from '@/framework';
import { LatestCall } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { SettingApi } from '../../../api/SettingApi';
import { LocalRecord } from '../../../data/LocalRecord';
import { DefStyle } from '../../../options/DefOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { SettingSearchItem } from '../../../records/SettingSearchItem';
import type { Row } from '../../../rows/Row';
import { SettingSearchView } from './SettingSearchView';

/** The keyboard would make the page's way in stutter. */
const FOCUS_MS = 500;

/** Finds a setting by a word. */
export class SettingSearchController extends BaseSettingController {
  /**
   * One instance serves the whole page: it can relate a search to the one before it only if both
   * pass through it.
   */
  private readonly call = new LatestCall(this);
  /** Nothing before the first search. */
  private readonly found = new LocalRecord<{ items?: SettingSearchItem[] }>(this, {});

  override getInitPageView(): typeof SettingSearchView {
    return SettingSearchView;
  }

  override async controllerMount(params: BaseParams): Promise<void> {
    // Must come first, because the view that is read from viewPage below is put there while the
    // base class mounts.
    await super.controllerMount(params);
    const view = this.viewPage as SettingSearchView;
    view
      .on('onSearchPress', (word) => void this.getSettingSearch(word))
      .on('onBackPress', () => this.dissmissViewController());
    this.startTimer(() => view.inputFocus(), FOCUS_MS);
  }

  override initPage(): Promise<unknown> {
    const { rows, found } = this;
    return rows.show(rows.from(found, () => this.makeRows(found.data.items)));
  }

  private async getSettingSearch(word: string): Promise<void> {
    const search = async () => SettingSearchItem.entitysWithArray((await SettingApi.getSettingSearch({ word })).data);
    const items = await this.callWithWait(() => this.call.run(search));
    // No result keeps the rows of the search before. An empty array is truthy, so a search that
    // found nothing is still written and shown.
    if (items) await this.found.write({ items });
  }

  /**
   * Undefined means no search yet and gives an empty group; an empty array means nothing was found
   * and gives the "nothing" row.
   */
  private makeRows(items: SettingSearchItem[] | undefined): Row[] {
    const { rows } = this;
    if (items?.length === 0) return [rows.nothing({})];
    const viewStyle = DefStyle.create({ iconSize: 30 });
    const makeRow = (item: SettingSearchItem) => {
      const { name, iconUrl: icon, path: subName } = item;
      return rows.jump({ name, icon, subName, viewStyle, jumpConvertor: () => this.open(item) });
    };
    return [rows.group({}, ...(items ?? []).map(makeRow))];
  }

  /**
   * A code wins over a position. The position is compared with undefined because 0 is a valid one,
   * and as jumpBack does the moving itself, the row gets no jump to follow.
   */
  private open({ jump }: SettingSearchItem): JumpRecord | undefined {
    const { code, params, position } = jump ?? {};
    // isMain stands last, so it holds even if the item's own params carry another value.
    if (code) return { code, params: { ...params, isMain: true } };
    if (position !== undefined) void this.jumpBack('BabySetting', { position });
    return undefined;
  }
}
