import { StyleSheet } from 'react-native';
import type { BaseController } from '@/framework';
import { UploadType } from '@/framework/enums';
import { RecordNoteUploadProgressDialog } from '../widgets/RecordNoteUploadProgressDialog';
import { UploadHelper } from './UploadHelper';

/** Uploads what a parent has read aloud, under a dialog that stays until then. Answers its name in the storage. */
export async function uploadRecording(page: BaseController, path: string): Promise<string | undefined> {
  await page.showModalToggle({
    children: <RecordNoteUploadProgressDialog current={0} count={1} />,
    touchAreaEnable: true,
    backPress: () => {},
    style: styles.centred,
  });
  const key = await new Promise<string | undefined>((resolve) => {
    void UploadHelper.upload(path, UploadType.UserVoices, {
      onResult: (error, answer) => resolve(error ? undefined : answer?.key),
    });
  });
  await page.removeModalTaggle();
  return key;
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
