/*
 * Answers the requests of the note pages: recordings, texts to read along, readings by children
 * and the sentences a child finds hard. The files lie in the record that notesOf gives for the
 * world; hard sentences lie in the library of the baby named in the query. Reading handlers find
 * files, then turn them into the shape the page needs, while writing handlers change the lists or
 * files themselves. Since each handler fetches the record anew, it sees what earlier requests
 * wrote.
 */
import { recordNotePaths as paths } from '@/recordnote/api/paths';
import { type FileOfOwnVoice, type FileOfServerVoice, RecordNoteApi } from '@/recordnote/api/RecordNoteApi';
import type { UploadTokens } from '@/recordnote/flows/UploadHelper';
import { samplePicture } from '../../media/sampleMedia';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { ServerCall, SimulatedServer } from '../../server/SimulatedServer';
import { headStartOf } from '../../world/headStart';
import type { World } from '../../world/World';
import { catalogue, tracksOf } from '../content/catalogue';
import { libraryOf } from '../memoro/KnowledgeLibrary';
import { type Line, type NoteFile, type Notes, notesOf, type Reading, soundOf, speak } from './notes';

/** How long the server looks for the sentences in a sound. */
const MAKING_MS = 8000;

const TOKENS: UploadTokens = { userVoiceToken: 'simulated-upload-token' };

/**
 * Leaves out the lines and the sound, which the sentence pages deliver. A file without readyAt
 * counts as finished, since 0 lies in the past; one with it turns from MAKING to FINISHED by the
 * clock alone, with no further write.
 */
const describeFile = ({ uid, name, created, babyName, deviceName, type, readyAt = 0 }: NoteFile) => ({
  uid,
  name,
  created,
  babyName,
  deviceName,
  type,
  status: Date.now() < readyAt ? 'MAKING' : 'FINISHED',
});

/**
 * toSorted gives a copy, so the stored list keeps its order.
 */
const newestFirst = <File extends NoteFile>(files: readonly File[]): File[] =>
  files.toSorted((one, other) => other.created - one.created);

/**
 * Offset and limit arrive as text. Sorting has to come before cutting: offset 20 and limit 10 give
 * the 21st to the 30th newest file, and past the end the page is empty.
 */
const pageOf = (files: readonly NoteFile[], { offset, limit }: Record<string, string>) => ({
  datas: newestFirst(files)
    .slice(Number(offset), Number(offset) + Number(limit))
    .map(describeFile),
});

const shareOf = ({ uid, name, babyName = '' }: NoteFile) => ({
  title: name,
  link: `https://share.velko.example/notes/${uid}`,
  description: `${babyName}的声音`,
  imageUrl: samplePicture('photo', '听故事'),
});

/**
 * A file that lies in two categories is counted in both, so the counts may add up to more than the
 * number of files.
 */
function describeCategories(categories: Notes['readAlongCategories'], files: readonly NoteFile[]) {
  return categories.map(({ uid, name }) => ({
    uid,
    name,
    iconUrl: samplePicture('sign', name),
    fileCnt: files.filter(({ categoryIds }) => categoryIds.includes(uid)).length,
  }));
}

/**
 * Compares ids as text, as they come from the address. A missing uid equals no file and so ends in
 * the same 404 as an unknown one.
 */
function find<File extends NoteFile>(files: readonly File[], uid: string | undefined): File {
  const file = files.find((other) => String(other.uid) === uid);
  if (!file) throw new Refusal('文件不存在或已被删除', 404);
  return file;
}

/** Some of them are among what the child finds hard. */
const describeSentences = (lines: readonly Line[], { query, world }: Pick<ServerCall, 'query' | 'world'>) =>
  lines.map((line) => {
    // Looked up by the uid of the line, while collectedUid is the uid of the library's own entry.
    // It is 0 when the child has not collected the sentence.
    const hard = libraryOf(world, query.babyId).findSentence(line.uid);
    return { ...line, isCollected: Boolean(hard), collectedUid: hard?.uid ?? 0 };
  });

/** An album's track can be read along, too. Until it is collected, it lies in no category. */
function findTrack(notes: Notes, uid: string): NoteFile {
  // The collected file goes first because it knows its categories. The type is compared as well,
  // so that a text of the family's own with the same uid is not taken for the track.
  const collected = notes.readAlongs.find((file) => String(file.uid) === uid && file.type === 'TRACK');
  if (collected) return collected;
  const track = catalogue.flatMap((album) => tracksOf(album.uid)).find((other) => String(other.uid) === uid);
  if (!track) throw new Refusal('音频不存在', 404);
  // Built anew at each call and not stored; the uid of the track is passed on to speak, and the
  // name is the first line.
  const lines = speak([track.name, '从前有一个地方', '那里的人每天都听故事', '今天的故事就从这里开始'], track.uid);
  const { uid: id, name } = track;
  return { uid: id, name, categoryIds: [], created: Date.now(), type: 'TRACK', audioLink: soundOf(id, lines), lines };
}

/**
 * Makes a file from the body but does not add it to readAlongs; the caller does that. The file
 * lies in the one category that was sent.
 */
function createFile(notes: Notes, body: FileOfOwnVoice | FileOfServerVoice): NoteFile {
  const texts = body.sentences.map(({ text }) => text);
  const file: NoteFile = { ...notes.create(body.name, [Number(body.categoryId)], texts), type: 'READ_ALONG' };
  // A voice made by the server keeps the lines and sound from notes.create, and the file counts as
  // MAKING for eight seconds.
  if (body.type === 'CUSTOM_AI') return { ...file, readyAt: Date.now() + MAKING_MS };
  // With a recording of one's own, the fields of each sentence sent win over those made up for the
  // line at the same index. This needs one line for each text, in the same order.
  const lines = body.sentences.map((sentence, index) => ({ ...file.lines[index]!, ...sentence }));
  return { ...file, lines, audioLink: `https://media.velko.example/notes/${body.audioKey}.mp3` };
}

function answerFiles(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'GET',
      paths.GET_HANDNOTE_CATEGORY_RECORDING_LIST,
      answerTo(RecordNoteApi.getRecordingCategoryList, () => {
        const { recordingCategories, recordings } = notesOf(world);
        return describeCategories(recordingCategories, recordings);
      }),
    )
    .on(
      'GET',
      paths.GET_HANDNOTE_CATEGORY_READALONG_LIST,
      answerTo(RecordNoteApi.getReadalongCategoryList, () => {
        const { readAlongCategories, readAlongs } = notesOf(world);
        return describeCategories(readAlongCategories, readAlongs);
      }),
    )
    .on(
      'GET',
      paths.GET_HANDNOTE_RECORDING_PAGE,
      answerTo(RecordNoteApi.getRecordingPage, ({ query }) =>
        pageOf(
          notesOf(world).recordings.filter(({ categoryIds }) => categoryIds.includes(Number(query.categoryId))),
          query,
        ),
      ),
    )
    .on(
      'GET',
      paths.GET_HANDNOTE_READALONG_PAGE,
      answerTo(RecordNoteApi.getReadalongPage, ({ params }) =>
        pageOf(
          notesOf(world).readAlongs.filter(({ categoryIds }) => categoryIds.includes(Number(params.categoryId))),
          params,
        ),
      ),
    )
    .on(
      'GET',
      paths.GET_HANDNOTE_RECORDING_SENTENCE_PAGE,
      answerTo(RecordNoteApi.getRecordingSentencePage, (call) => {
        const file = find(notesOf(world).recordings, call.params.recordingId);
        const { uid, audioLink, lines } = file;
        return { uid, audioLink, sentences: describeSentences(lines, call), shareDetail: shareOf(file) };
      }),
    )
    .on(
      'GET',
      paths.GET_HANDNOTE_READALONG_SENTENCE_PAGE,
      answerTo(RecordNoteApi.getReadalongSentencePage, (call) => {
        const { params, query } = call;
        const isTrack = query.type === 'TRACK';
        const notes = notesOf(world);
        // A track may come from an album without being collected, whereas any other file must be
        // among the readAlongs.
        const file = isTrack ? findTrack(notes, params.targetId!) : find(notes.readAlongs, params.targetId);
        const { uid, audioLink, type, categoryIds } = file;
        const sentences = describeSentences(file.lines, call);
        // Categories go along for tracks, as an empty list if the track is not collected; other
        // files get null.
        return { uid, audioLink, sentences, type, categoryIds: isTrack ? categoryIds : null };
      }),
    );
}

/** Children read on their devices. */
const readingsOf = (world: World): Reading[] => (headStartOf(world) === undefined ? [] : notesOf(world).readings);

function answerReadings(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'GET',
      paths.GET_HANDNOTE_READALONG_EVAL_RECORD_PAGE,
      answerTo(RecordNoteApi.getHandNoteReadalongEvalRecordPage, ({ query }) =>
        pageOf(
          readingsOf(world).filter(({ targetId }) => !query.targetId || String(targetId) === query.targetId),
          query,
        ),
      ),
    )
    .on(
      'GET',
      paths.GET_HANDNOTE_READALONG_EVAL_RECORD_SENTENCE_PAGE,
      answerTo(RecordNoteApi.getHandNoteReadalongEvalRecordSentencePage, ({ params }) => {
        const reading: Reading = find(notesOf(world).readings, params.recordId);
        // Scores and lines belong together by index, so neither may be reordered alone.
        const sentences = reading.lines.map((line, index) => ({ ...line, score: reading.scores[index] }));
        // One page shows the whole reading, another one each sentence with a sound of its own.
        const datas = sentences.map((sentence) => ({
          ...sentence,
          audioLink: soundOf(sentence.uid, [{ ...sentence, skipTail: sentence.skipTail - sentence.skipHead }]),
        }));
        // The sentences go with the sound of the whole reading, and datas has the same sentences
        // with a sound link for each.
        return {
          uid: reading.uid,
          evalAudioLink: reading.audioLink,
          sentences,
          shareDetail: shareOf(reading),
          datas,
        };
      }),
    );
}

/**
 * The names are keys of Notes, so that one function can serve all three lists.
 */
type List = 'recordings' | 'readAlongs' | 'readings';

function answerWrites(server: SimulatedServer): void {
  const { world } = server;
  // The second argument is the name of the parameter in the address, which differs from list to
  // list.
  const remove = (list: List, id: string) =>
    answer(({ params }) => {
      const notes = notesOf(world);
      const file = find<NoteFile>(notes[list], params[id]);
      // Puts a new array without the file in place of the old one. An unknown id has been refused
      // by find before, so exactly the file found is dropped.
      Object.assign(notes, { [list]: (notes[list] as NoteFile[]).filter((other) => other !== file) });
    });
  // Here read picks the fields to change out of the body. The body is not merged as a whole, so
  // other fields sent along do not reach the file.
  const change = (list: List, id: string, read: (body: Record<string, unknown>) => Partial<NoteFile>) =>
    answer(({ params, body }: ServerCall) => {
      Object.assign(find<NoteFile>(notesOf(world)[list], params[id]), read(body));
    });
  const rename = ({ name }: Record<string, unknown>) => ({ name: String(name) });
  // Replaces all categories by one: a track in categories 3 and 5 that is moved to 7 lies in 7
  // alone.
  const move = ({ categoryId }: Record<string, unknown>) => ({ categoryIds: [Number(categoryId)] });
  server
    .on('POST', paths.POST_HANDNOTE_RECORDING_DELETE, remove('recordings', 'recordingId'))
    .on('POST', paths.POST_HANDNOTE_READALONG_DELETE, remove('readAlongs', 'id'))
    .on('POST', paths.POST_HANDNOTE_EVAL_DELETE, remove('readings', 'recordId'))
    .on('POST', paths.POST_HANDNOTE_RECORDING_RENAME, change('recordings', 'recordingId', rename))
    .on('POST', paths.POST_HANDNOTE_READALONG_RENAME, change('readAlongs', 'uid', rename))
    .on('POST', paths.POST_HANDNOTE_RECORDING_CATEGORY_UPDATE, change('recordings', 'recordingId', move))
    .on('POST', paths.POST_HANDNOTE_READALONG_CATEGORY_UPDATE, change('readAlongs', 'uid', move))
    .on<{ trackId: number | string; categoryIds: (number | string)[] }>(
      'POST',
      paths.POST_HANDNOTE_READALONG_COLLECT,
      answer(({ body: { trackId, categoryIds } }) => {
        const notes = notesOf(world);
        // For a collected track this is the stored object itself, for any other a new one that the
        // list does not hold.
        const track = findTrack(notes, String(trackId));
        // Compares by identity, so a track collected before is taken out and one collected for the
        // first time removes nothing. That way the track is never in the list twice.
        const others = notes.readAlongs.filter((file) => file !== track);
        const isKept = categoryIds.length > 0;
        // An empty choice of categories means the track is no longer collected. Otherwise a copy
        // with the new categories goes to the end; the old categories are not kept.
        notes.readAlongs = isKept ? [...others, { ...track, categoryIds: categoryIds.map(Number) }] : others;
      }),
    )
    .on<FileOfOwnVoice | FileOfServerVoice>(
      'POST',
      paths.POST_HANDNOTE_READALONG_CREATE,
      answer(({ body }) => {
        const notes = notesOf(world);
        // Added at once, even while the server's voice is still being made, so the page can show
        // the file as MAKING.
        notes.readAlongs.push(createFile(notes, body));
      }),
    )
    .on(
      'POST',
      paths.QINIU_UPLOAD_TOKEN,
      answer(() => TOKENS),
    );
}

/**
 * Adds to and removes from the library that describeSentences asks, so the marks on the sentences
 * change with the next request.
 */
function answerHardSentences(server: SimulatedServer): void {
  server
    .on<{ audioId: number; text: string; translate?: string }>(
      'POST',
      paths.POST_KNOWLEDGE_HEAD_READ_PUSH,
      answer(({ body: { audioId, text, translate }, query, world }) =>
        libraryOf(world, query.babyId).addSentence(audioId, text, translate),
      ),
    )
    .on<{ uids: number[] }>(
      'DELETE',
      paths.POST_KNOWLEDGE_HEAD_READ_REMOVE,
      answer(({ body: { uids }, query, world }) => {
        const library = libraryOf(world, query.babyId);
        // Refuses when none of the uids is known. If one of several is known, it is removed and
        // the others are passed over.
        if (!library.readings.some(({ uid }) => uids.includes(uid))) throw new Refusal('难点不存在或已被删除', 404);
        library.readings = library.readings.filter(({ uid }) => !uids.includes(uid));
      }),
    );
}

export const answerNotes = [answerFiles, answerReadings, answerWrites, answerHardSentences];
