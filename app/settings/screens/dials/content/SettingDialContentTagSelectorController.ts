/*
 * Asks one question per page, first for the level of the chosen theme and then for the number of
 * items a day, and opens itself again for the second. `findStep` decides from the tag tree and
 * `selectCount` which question is due, `makeRows` shows it, and the step's `goOn` either opens the
 * next page or finishes. The content is never changed in place: each step hands on a copy with its
 * answer.
 */
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { DApplication } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { recordOf } from '../../../data/readers';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { DialContentSetting } from '../../../records/DialContentSetting';
import { DialContentTagTree } from '../../../records/DialContentType';
import type { Choice } from '../../../rows/askOnPage';
import type { Row } from '../../../rows/Row';
import type { DialContentParams } from './dialContentParams';

interface TagParams extends DialContentParams {
  /** The level is chosen already, or there is none. */
  selectCount?: boolean;
}

/**
 * One question as data, so that `makeRows` can show levels and counts alike without knowing which
 * it has.
 */
interface Step {
  title: string;
  choices: Choice<number>[];
  /** What the content has so far. */
  current: number | undefined;
  /**
   * Gets the whole choice, since a level needs its name as well as its id for the tag.
   */
  goOn: (chosen: Choice<number>) => void;
}

/** The level of a dial's content, and on a second page how many items a day. */
export class SettingDialContentTagSelectorController extends BaseSettingController<TagParams> {
  private content = new DialContentSetting();
  private chosen: number | undefined;

  private readonly tree = new PageData<DialContentTagTree>(
    this,
    recordOf(DialContentTagTree, () => SettingApi.getClockContentTagTree(this.content.dialId)),
  );

  override async initPage({ content = new DialContentSetting() }: SettingArgs<TagParams>): Promise<void> {
    const { rows, tree } = this;
    this.content = DialContentSetting.copy(content);
    // The step is worked out inside the callback because it depends on the tree, which has to be
    // read first.
    await rows.show(rows.from(tree, () => this.makeRows(this.findStep())));
  }

  private makeRows({ title, choices, current, goOn }: Step): Row[] {
    const { rows } = this;
    // A level of another theme is no choice here.
    const findChosen = () => choices.find(({ value }) => isSameId(value, this.chosen ?? current));
    // The choice is looked up again at the press, so it reflects the latest `write`. With nothing
    // chosen, or a count of 0, the page stays and shows the toast.
    const onPress = (): void => {
      const chosen = findChosen();
      // None a day is no choice.
      if (chosen?.value) goOn(chosen);
      else DApplication.showToast('当前没有选中哦');
    };
    const write = (value: number): boolean => {
      this.chosen = value;
      return true;
    };
    // The title depends on the step, which is known only after the tree was read, so it can't be a
    // fixed field.
    this.reloadSettingViewObject({ navBarOption: { title } });
    this.showButtons({ text: '下一步', onPress });
    return [choices.length > 0 ? rows.choices({ choices, value: findChosen()?.value, write }) : rows.nothing({})];
  }

  private findStep(): Step {
    const { tags, pushOrder, min, max } = this.tree.data;
    const { selectCount } = this.initArgs ?? {};
    // The tree's `pushOrder` is put into the copy here, so it goes along on both ways out, with
    // the level or with the count.
    const content = DialContentSetting.copy<DialContentSetting>(this.content, { pushOrder });
    // With `selectCount` the theme isn't looked up at all; otherwise the second page would ask for
    // the level again.
    const theme = selectCount ? undefined : tags.find(({ uid }) => isSameId(uid, content.tagIds[0]));
    // A theme that isn't in the tree, or has no items, has no level to ask for, and the count
    // comes at once.
    if (theme?.items?.length) {
      return {
        title: theme.name,
        choices: theme.items.map(({ uid, name }) => ({ name, value: uid })),
        current: content.tagIds[1],
        // Slot 1 of the tags is the level. `selectCount` tells the next page that this question is
        // answered.
        goOn: ({ value: uid, name }) => this.open(content.withTag(1, { uid, name }), { selectCount: true }),
      };
    }
    // The level of an earlier theme goes with it.
    const counted = selectCount ? content : content.withoutLevel();
    // Both ends are included: min 1 and max 5 give length 5 and the counts 1 to 5. A max below min
    // gives an empty list, and the page shows its empty row.
    const counts = Array.from({ length: Math.max(0, max - min + 1) }, (_, index) => min + index);
    return {
      title: '数量',
      choices: counts.map((value) => ({ name: `每天${value}个`, value })),
      current: content.count,
      goOn: ({ value }) => this.finish(DialContentSetting.copy<DialContentSetting>(counted, { count: value })),
    };
  }

  /**
   * The `action` has to be passed on each time, since `finish` on the last page decides by it.
   */
  private open(content: DialContentSetting, params: object): void {
    const { action } = this.initArgs ?? {};
    this.openPage('SettingDialContentTagSelector', { content, action, ...params });
  }

  /** A content that the dial has already is open below; for a new one the last page comes now. */
  private finish(content: DialContentSetting): void {
    const { action } = this.initArgs ?? {};
    // Only ADD opens the editor as a new page. A missing action is treated like an update and goes
    // back.
    if (action === SettingEnums.DialContentAction.ADD) {
      this.openPage('SettingDialContentEditor', { content, action });
    } else void this.jumpBack('SettingDialContentEditor', { content });
  }
}
