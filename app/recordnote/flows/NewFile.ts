import { type BaseController, DApplication } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { type FileOfOwnVoice, type FileOfServerVoice, RecordNoteApi } from '../api/RecordNoteApi';
import { RecordNoteConsts } from '../RecordNoteConsts';
import { readFiles } from './readFiles';

const { Action, Event } = RecordNoteConsts;

/** The file to read along that a page is about to make. It comes once, however often the parent has to try. */
export class NewFile {
  /** What the category has had without it. */
  private others: Set<string> | undefined;

  constructor(private readonly page: BaseController) {}

  /** Makes it, and goes back to its category. When that fails, the page keeps what it has. */
  async create(file: FileOfServerVoice | FileOfOwnVoice): Promise<void> {
    const { page } = this;
    const readCategory = () => readFiles(Action.ECHO, file.categoryId);
    const create = async (): Promise<object> => {
      this.others ??= new Set((await readCategory()).map(({ uid }) => String(uid)));
      return page.inItsName(() => RecordNoteApi.postHandNoteReadalongCreate(file));
    };
    const find = async () => {
      const { others } = this;
      return others && (await readCategory()).find(({ uid, name }) => name === file.name && !others.has(String(uid)));
    };
    if (!(await callOnce(page, create, { find }))) return;
    DApplication.showToast('创建成功');
    DApplication.emit(Event.RENAME_FILE, {});
    if (page.controllerIsActive) await page.jumpBack('RecordNoteDirectory');
  }
}
