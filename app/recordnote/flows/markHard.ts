/*
 * Marks or unmarks one sentence of a file as hard, first on the server and then in a copy of the
 * file. The copy is made after the call has been awaited, so a rejected call yields no file with
 * the new mark.
 */
import { isSameId } from '@/framework/records/Id';
import { RecordNoteApi } from '../api/RecordNoteApi';
import { RecordNoteDetailEntity } from '../records/RecordNoteDetailEntity';
import { RecordNoteSentenceEntity } from '../records/RecordNoteSentenceEntity';

/**
 * One Chinese character is enough: a mixed 'Hello 你好' is sent as 'cn'.
 */
const CHINESE = /[\u4E00-\u9FA5]/;

const push = ({ uid, text, translate, skipHead, skipTail }: RecordNoteSentenceEntity, audioUrl: string) =>
  RecordNoteApi.postKnownlegeHeadReadPush({
    audioId: uid,
    text,
    language: CHINESE.test(text) ? 'cn' : 'en',
    head: skipHead,
    tail: skipTail,
    from: 'note',
    audioUrl,
    ...(translate && { translate }),
  });

/** Puts a sentence among what the child finds hard, or takes it out. Answers the file as it is then. */
export async function markHard(
  detail: RecordNoteDetailEntity,
  { uid }: RecordNoteSentenceEntity,
  isCollected: boolean,
): Promise<RecordNoteDetailEntity> {
  const isMeant = (other: RecordNoteSentenceEntity): boolean => isSameId(other.uid, uid);
  const sentence = detail.sentences.find(isMeant);
  // The state is read from `detail`, not from the sentence passed in. When it is already as
  // wished, or the sentence isn't there, no call is made.
  if (sentence && sentence.isCollected !== isCollected) {
    await (isCollected
      ? push(sentence, detail.getLink())
      : RecordNoteApi.postKnownlegeHeadReadRemove(sentence.collectedUid));
  }
  const sentences = detail.sentences.map((other) =>
    isMeant(other) ? RecordNoteSentenceEntity.copy(other, { isCollected }) : other,
  );
  return RecordNoteDetailEntity.copy(detail, { sentences });
}
