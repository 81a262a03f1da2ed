import { type BaseController, DApplication } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { type FileOfOwnVoice, type FileOfServerVoice, RecordNoteApi } from '../api/RecordNoteApi';
import { RecordNoteConsts } from '../RecordNoteConsts';

/** Makes a file to read along, and goes back to its category. When it fails, the page keeps what it has. */
export async function createFile(page: BaseController, file: FileOfServerVoice | FileOfOwnVoice): Promise<void> {
  const answer = await callOnce(page, () => RecordNoteApi.postHandNoteReadalongCreate(file));
  if (!answer) return;
  DApplication.showToast('创建成功');
  DApplication.emit(RecordNoteConsts.Event.RENAME_FILE, {});
  if (page.controllerIsActive) await page.jumpBack('RecordNoteDirectory');
}
