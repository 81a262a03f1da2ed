/*
 * Lets the parent pick one theme for a dial's content and hands the result on to the next page.
 * The page works on a copy of the content it was opened with, reads the themes that belong to that
 * content's `dialId`, and keeps the pressed theme in `chosen` until 下一步. Nothing is saved here:
 * the content travels on in the page arguments.
 */
import { DApplication } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { CheckableGroupOption } from '../../../options/CheckableGroupOption';
import { DialContentOption } from '../../../options/DialContentOption';
import { GroupStyle } from '../../../options/GroupOption';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { DialContentSetting } from '../../../records/DialContentSetting';
import { DialContentType } from '../../../records/DialContentType';
import type { DialContentParams } from './dialContentParams';

/** The theme of a dial's content. */
export class SettingDialContentSelectorController extends BaseSettingController<DialContentParams> {
  override readonly title = '内容选择';
  private content = new DialContentSetting();
  private chosen: number | undefined;

  /**
   * The callback reads `this.content.dialId` when it runs, so `initPage` has to set the content
   * before the rows ask for the themes.
   */
  private readonly themes = new PageData<DialContentType[]>(this, async () =>
    DialContentType.entitysWithArray((await SettingApi.getClockContentTags(this.content.dialId)).data?.list),
  );

  override async initPage({ content = new DialContentSetting() }: SettingArgs<DialContentParams>): Promise<void> {
    const { rows, themes } = this;
    this.content = DialContentSetting.copy(content);
    // Slot 0 of `tagIds` is the theme, the same slot that `onPressNext` fills. Without tags
    // `chosen` is undefined.
    [this.chosen] = this.content.tagIds;
    this.showButtons({ text: '下一步', onPress: () => this.onPressNext() });
    const makeThemes = () =>
      rows.option(CheckableGroupOption<number>, {
        viewStyle: GroupStyle.create({ itemSparator: 15 }),
        children: themes.data.map((theme) =>
          DialContentOption.create<DialContentOption<number>>({
            name: theme.name,
            value: theme.tagId,
            content: theme,
            isChecked: isSameId(theme.tagId, this.chosen),
          }),
        ),
        write: (tagId) => {
          this.chosen = tagId;
          return true;
        },
      });
    await rows.show(rows.from(themes, () => [themes.data.length > 0 ? makeThemes() : rows.nothing({})]));
  }

  onPressNext(): void {
    const { themes, content } = this;
    // False while the themes aren't known and undefined when the chosen id isn't among them; both
    // end in the toast.
    const theme = themes.isKnown && themes.data.find(({ tagId }) => isSameId(tagId, this.chosen));
    if (!theme) {
      DApplication.showToast('当前没有选中哦');
      return;
    }
    // The tag's `uid` is the theme's `tagId`: the next page finds its levels by comparing this
    // with the uids of its tag tree.
    const params = {
      content: content.withTag(0, { uid: theme.tagId, name: theme.name }),
      action: this.initArgs?.action,
    };
    this.openPage('SettingDialContentTagSelector', params);
  }
}
