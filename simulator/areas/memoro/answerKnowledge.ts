/*
 * Answers the requests about a child's difficult points and readings, from filtered lists and
 * reports to additions, deletions and the Mirelo mark. Handlers fetch the library of the child
 * named in the query and work on that shared object, so a change shows in the next list. The
 * choices sent out as tags and the test in fits depend on each other: the value of a choice comes
 * back in a filter and is read there.
 */
import { KnowledgeApi } from '@/english/difficulty/api/KnowledgeApi';
import { difficultyPaths as paths } from '@/english/difficulty/api/paths';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { ServerCall, SimulatedServer } from '../../server/SimulatedServer';
import { serverTime } from '../../world/clocks';
import { vocabulary } from '../english/vocabulary';
import { libraryOf, reportPoint, reportReading, SOURCES, type StoredPoint } from './KnowledgeLibrary';

type Call = Pick<ServerCall, 'query' | 'world'>;
/** One value for each condition. */
type Filter = Partial<Record<'source' | 'status' | 'days', string[]>>;

/**
 * Names points or readings, depending on the path it is sent to.
 */
interface Uids {
  uids: number[];
}

const libraryFor = ({ query, world }: Call) => libraryOf(world, query.babyId);

/**
 * Puts the choice for everything in front, so callers give only the real conditions.
 */
const choices = (...items: [name: string, value: string][]) =>
  [['全部', ''], ...items].map(([name = '', value = '']) => ({ name, value }));
/**
 * In this and the next two, field must be a key of Filter, and the values are text that fits turns
 * into numbers.
 */
const DAYS = { name: '时间', field: 'days', items: choices(['近7天', '7'], ['近30天', '30']) };
/**
 * The values 1 and 0 are the ones that the two Mirelo requests store in a point's status.
 */
const STATUS = { name: 'Mirelo', field: 'status', items: choices(['已加入', '1'], ['未加入', '0']) };
/**
 * The value is the place in SOURCES, so '2' stands for 自定义.
 */
const SOURCE = {
  name: '来源',
  field: 'source',
  items: choices(...SOURCES.map((name, index): [string, string] => [name, String(index)])),
};

/**
 * Takes the filter first and returns the test for one entry. A field left out sets no condition;
 * of one that is present only the first value counts, and all conditions must hold. With source
 * ['1'] and days ['7'], an entry passes if it comes from 单词卡 and is less than seven days old,
 * counted back from this moment and not from midnight.
 */
const fits =
  ({ source, status, days }: Filter) =>
  (entry: Pick<StoredPoint, 'source' | 'status' | 'created'>): boolean =>
    (!source || SOURCES[Number(source[0])] === entry.source) &&
    (!status || Number(status[0]) === entry.status) &&
    (!days || serverTime(entry.created).isAfter(serverTime().subtract(Number(days[0]), 'day')));

/**
 * Replaces the single source by a list with one name in it.
 */
const describePoint = ({ source, ...point }: StoredPoint) => ({ ...point, sources: [{ name: source }] });

/**
 * The POST and GET lists share fits and describePoint; they differ in how the filter arrives, as
 * arrays in the body or as JSON text in the query.
 */
function answerPoints(server: SimulatedServer): void {
  server
    .on(
      'GET',
      paths.GET_KNOWLEDGE_INFO,
      answerTo(KnowledgeApi.getKnowledgeInfo, (call) => {
        // Both counts cover the whole library, whatever filter a list has.
        const { readings, points } = libraryFor(call);
        return {
          items: [
            { code: 'HearRead', name: '听写跟读', iconUrl: samplePicture('sign', '听写跟读'), count: readings.length },
            { code: 'Knowledge', name: '知识难点', iconUrl: samplePicture('sign', '知识难点'), count: points.length },
          ],
        };
      }),
    )
    .on(
      'GET',
      paths.GET_KNOWLEDGE_TAG,
      answerTo(KnowledgeApi.getKnowledgeTag, () => ({ items: [SOURCE, STATUS, DAYS] })),
    )
    .on<Filter>(
      'POST',
      paths.POST_KNOWLEDGE_MEMORY_LIST,
      answerTo(KnowledgeApi.postKnowledgeMemoryList, (call: ServerCall<Filter>) =>
        pageOf(libraryFor(call).points.filter(fits(call.body)).map(describePoint), call.query),
      ),
      { changes: false },
    )
    .on(
      'GET',
      paths.GET_KNOWLEDGE_LIST,
      answerTo(KnowledgeApi.getKnowledgeList, (call) => {
        const { name = '', ...query } = call.query;
        // Only fields that are present go on, because JSON.parse would throw on a missing one.
        const fields = (['source', 'status', 'days'] as const).filter((field) => query[field]);
        // A status of '["1"]' in the query becomes ['1'], the form that the POST list gets in its
        // body.
        const filter = Object.fromEntries(fields.map((field) => [field, JSON.parse(query[field]!) as string[]]));
        const found = libraryFor(call).points.filter((point) => fits(filter)(point) && point.name.includes(name));
        return pageOf(found.map(describePoint), call.query);
      }),
    )
    .on(
      'GET',
      paths.GET_MEMORY_EVALUATE,
      answerTo(KnowledgeApi.getMemoryEvaluate, (call) => {
        // The uid in the address is text, so it is turned into a number before the strict
        // comparison.
        const point = libraryFor(call).points.find(({ uid }) => uid === Number(call.params.uid));
        if (!point) throw new Refusal('没有找到这个知识点', 404);
        return reportPoint(point);
      }),
    );
}

function answerChanges(server: SimulatedServer): void {
  server
    .on(
      'GET',
      paths.GET_KNOWLEDGE_SEARCH,
      answerTo(KnowledgeApi.getSearchList, (call) => {
        // Searches the whole dictionary and not the child's library.
        const { s = '' } = call.query;
        // The term is put in lower case for the English word, so CAT finds cat; the translation is
        // compared with the term as typed.
        const found = vocabulary.filter(
          ({ word, translate }) => word.includes(s.toLowerCase()) || translate.includes(s),
        );
        // Here uid is the dictionary's own; knowledgeId is the one that adding a word and has work
        // with. isFavorite tells whether the child already has the word.
        const datas = found.map(({ uid, wordId: knowledgeId, word: name, translate: text }) => ({
          ...{ uid, knowledgeId, name, text },
          isFavorite: libraryFor(call).has(knowledgeId),
        }));
        return { datas, count: datas.length };
      }),
    )
    .on<{ knowledgeId: number }>(
      'POST',
      paths.POST_ADD_KNOWLEDGE,
      answer((call) => {
        // The library throws for an unknown word or one it already has, so true means that a point
        // was added.
        libraryFor(call).addFromDictionary(call.body.knowledgeId);
        return true;
      }),
    )
    .on<{ text: string; translate: string }>(
      'POST',
      paths.POST_ADD_CUSTOM_KNOWLEDGE,
      answer((call) => {
        // The names shift here: the text sent becomes the point's name, and its translation the
        // point's text.
        libraryFor(call).addOwn(call.body.text, call.body.translate);
        return true;
      }),
    )
    .on<Uids>(
      'DELETE',
      paths.DELETE_KNOWLEDGE_LIB,
      answer((call) => {
        const library = libraryFor(call);
        // Assigned through the library, because a new array in a local variable would not change
        // what is kept. Uids that are not found are passed over.
        library.points = library.points.filter(({ uid }) => !call.body.uids.includes(uid));
        return true;
      }),
    )
    .on<Uids>(
      'POST',
      paths.POST_MIRELO_ADD,
      answer((call) => {
        libraryFor(call).setMirelo(call.body.uids, 1);
        return true;
      }),
    )
    .on<Uids>(
      'POST',
      paths.POST_MIRELO_REMOVE,
      answer((call) => {
        libraryFor(call).setMirelo(call.body.uids, 0);
        return true;
      }),
    );
}

function answerReadings(server: SimulatedServer): void {
  server
    .on(
      'GET',
      paths.GET_HEAR_READ_TAG,
      answerTo(KnowledgeApi.getKnowledgeHearReadTag, () => ({ items: [SOURCE, DAYS] })),
    )
    .on<Filter>(
      'POST',
      paths.POST_HEAR_READ_LIST,
      answerTo(KnowledgeApi.postKnowledgeHearReadList, (call: ServerCall<Filter>) => {
        // One test is made for the whole list.
        const isFound = fits(call.body);
        // A reading keeps its source under name, so it is copied to source for the test alone.
        const found = libraryFor(call).readings.filter((reading) => isFound({ ...reading, source: reading.name }));
        // The list leaves out times and translate; the report of a single reading gives both,
        // times as its count.
        return pageOf(
          found.map(({ times: _times, translate: _translate, ...reading }) => reading),
          call.query,
        );
      }),
      { changes: false },
    )
    .on(
      'GET',
      paths.GET_HEAR_READ_EVALUATE,
      answerTo(KnowledgeApi.getHearReadEvaluate, (call) => {
        const reading = libraryFor(call).readings.find(({ uid }) => uid === Number(call.params.uid));
        if (!reading) throw new Refusal('没有找到这条记录', 404);
        return reportReading(reading);
      }),
    )
    .on<Uids>(
      'DELETE',
      paths.DELETE_HEAR_READ,
      answer((call) => {
        const library = libraryFor(call);
        // Points and readings have uids of their own, so a point's uid removes nothing here.
        library.readings = library.readings.filter(({ uid }) => !call.body.uids.includes(uid));
        return true;
      }),
    );
}

export const knowledgeAnswers = [answerPoints, answerChanges, answerReadings];
