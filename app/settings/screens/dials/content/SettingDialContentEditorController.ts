/*
 * Edits one content in a local record and hands the result back to the dial's page. Its rows open
 * further pages with the current content; what those return comes in through onJumpBack and is
 * written to the record, from which rows and preview are made. Deleting takes the same way back,
 * with the content marked as not open. Leaving with changes raises a prompt.
 */
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { confirm } from '@/widgets/flows/confirm';
import { LocalRecord } from '../../../data/LocalRecord';
import { PageData } from '../../../data/PageData';
import { DialContentOption } from '../../../options/DialContentOption';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { DialContentSetting } from '../../../records/DialContentSetting';
import type { DialContentTypeContent } from '../../../records/DialContentType';
import type { Row } from '../../../rows/Row';
import { readCollections, readContentTypes } from '../readContents';
import type { DialContentParams } from './dialContentParams';

interface EditorParams extends DialContentParams {
  canDelete?: boolean;
}

const TAG_ROWS = [
  { name: '内容主题', code: 'SettingDialContentSelector' },
  { name: '内容级别', code: 'SettingDialContentTagSelector' },
] as const;

/** One content of a flash-learning dial. The dial's page saves it. */
export class SettingDialContentEditorController extends BaseSettingController<EditorParams> {
  /**
   * Only a stand-by until initPage puts in a record of the content passed to the page. Other code
   * must therefore read this field when it runs and not keep the first record.
   */
  private setting = new LocalRecord(this, new DialContentSetting());

  /** What the preview is made of. */
  private readonly covers = new PageData<DialContentTypeContent[]>(this, async () => {
    // Read when the covers are loaded, not when the field is set up, so the record from initPage
    // is the one that counts. A dialId that matches no type gives an empty list.
    const { isCollection, dialId } = this.setting.data;
    if (isCollection) return readCollections();
    return (await readContentTypes()).find(({ uid }) => uid === dialId)?.contents ?? [];
  });

  override getTitle({ content }: SettingArgs<EditorParams>): string | undefined {
    return content?.dialName;
  }

  override getRightButton({ canDelete }: SettingArgs<EditorParams>): string | undefined {
    return canDelete ? '删除' : undefined;
  }

  override async initPage({ content = new DialContentSetting(), action }: SettingArgs<EditorParams>): Promise<void> {
    const { rows } = this;
    // Must come before rows.from, which receives the record itself and would otherwise follow the
    // empty one.
    this.setting = new LocalRecord(this, DialContentSetting.copy(content));
    this.registerCheckAndPromptChangesOnExit({ checker: () => this.setting.isChanged });
    const text = action === SettingEnums.DialContentAction.ADD ? '添加' : '保存';
    this.showButtons({ text, onPress: () => this.handOver(this.setting.data) });
    // The covers are passed apart from the record, so the other rows can appear while the preview
    // is left out.
    await rows.show(rows.from(this.setting, () => this.makeRows(), this.covers));
  }

  private makeRows(): Row[] {
    const { rows } = this;
    const { isCollection, tags, favoritePushIds = [], count } = this.setting.data;
    // No listed ids means all collections, so the row says 全选; one or more ids make it 指定.
    const collections = { name: '内容选择', value: favoritePushIds.length > 0 ? '指定' : '全选' };
    return [
      this.makePreview(),
      ...tags.flatMap(({ name: value }, index) => {
        // The first tag is the theme and all later ones are levels: three tags give 内容主题, 内容级别,
        // 内容级别. The index stays within 0 and 1, so the entry always exists.
        const { name, code } = TAG_ROWS[Math.min(index, 1)]!;
        return rows.jump({ name, value, jump: this.jumpTo(code) });
      }),
      isCollection && rows.jump({ ...collections, jump: this.jumpTo('SettingDialCollectionSelector') }),
      rows.jump({
        name: '每天数量',
        value: count,
        jump: this.jumpTo('SettingDialContentTagSelector', { selectCount: true }),
      }),
    ];
  }

  /**
   * False takes the place of the row when covers are unknown or nothing is left to show. With
   * collections 1, 2 and 3 and the ids [2], only the cover of 2 is previewed; without ids all
   * three are.
   */
  private makePreview(): Row {
    const { covers, setting } = this;
    if (!covers.isKnown) return false;
    const { isCollection, favoritePushIds: chosen = [] } = setting.data;
    const isShown = ({ clockId }: DialContentTypeContent) => chosen.length === 0 || chosen.includes(clockId);
    const contents = isCollection ? covers.data.filter(isShown) : covers.data;
    return contents.length > 0 && DialContentOption.create({ content: { contents }, showName: false });
  }

  private jumpTo<Code extends string>(code: Code, params?: object) {
    // The content is taken when the rows are made, so they have to be remade after each change to
    // pass on the newest one. Extra params are spread last.
    return { code, params: { content: this.setting.data, action: this.initArgs?.action, ...params } };
  }

  private handOver(content: DialContentSetting): void {
    void this.jumpBack('SettingDialEditor', { content });
  }

  override navRightButtonPress(): void {
    const remove = async (): Promise<void> => {
      if (!(await confirm(this, '确定删除该内容吗？'))) return;
      // No request is sent here; isOpen as false is how the dial's page learns of the removal.
      this.handOver(DialContentSetting.copy<DialContentSetting>(this.setting.data, { isOpen: false }));
    };
    void remove();
  }

  /** Another theme, level, number or collection was chosen. */
  override onJumpBack(data: unknown): void {
    // Coming back without data, or with data that holds no content, leaves the record as it was.
    const { content } = (data ?? {}) as { content?: DialContentSetting };
    if (content) void this.setting.write(content);
  }
}
