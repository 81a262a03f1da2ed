/*
 * Answers the requests about word, letter and phoneme cards from one log of studies for each
 * child. Each answer filters the log by day, month, kind or card and has the result described, so
 * totals, day lists and details rest on the same entries. Nothing is written here. The three
 * functions each register one group of paths on the server: today with the totals, chosen days,
 * and single cards.
 */
import { EnglishApi } from '@/english/api/EnglishApi';
import { englishPaths } from '@/english/api/paths';
import type { StudyItemKind } from '@/framework/host/contract/ContentCalls';
import { pageOf } from '../../server/answers';
import { answerTo, Refusal } from '../../server/Refusal';
import type { ServerCall, SimulatedServer } from '../../server/SimulatedServer';
import { serverTime } from '../../world/clocks';
import { describeCard, describeEvaluation, describeSource, describeStatistic } from './describeStudies';
import { isOnDay, type Study, studiesOf } from './studyLog';
import { letters, phonemes, vocabulary } from './vocabulary';

/**
 * Text, like the values of a query. The limits are spread before the query, so a limit in the
 * request wins.
 */
const WORDS_ON_A_PAGE = { limit: '20' };
const EVALUATIONS_ON_A_PAGE = { limit: '10' };

type Call = Pick<ServerCall, 'query' | 'world'>;

/** The cards of some studies, each once, with how they went. */
function cardsOf<Card extends { uid: number }>(cards: readonly Card[], studies: readonly Study[]) {
  // The cards come in the order in which they first appear among the studies.
  const uids = new Set(studies.map(({ uid }) => uid));
  return [...uids].flatMap((uid) => {
    // Studies of other kinds drop out here, because their uid isn't among these cards. That is how
    // callers can pass a whole day unsorted, and it needs uids that don't repeat between words,
    // letters and phonemes.
    const card = cards.find((each) => each.uid === uid);
    // Studies with uids 5, 7 and 5 give two cards, the first described from two studies.
    return card ? [{ ...card, ...describeCard(studies.filter((study) => study.uid === uid)) }] : [];
  });
}

/**
 * The day is that of serverTime, not of the machine's own clock.
 */
const today = ({ query, world }: Call): Study[] =>
  studiesOf(world, query.babyId).filter(isOnDay(serverTime().format('YYYY-MM-DD')));

const dayOf = ({ query, world }: Call): Study[] => studiesOf(world, query.babyId).filter(isOnDay(query.date ?? ''));

function answerToday(server: SimulatedServer): void {
  // The totals take the child's whole log, and the rest only today's part. Words are cut into
  // pages, while letters and phonemes come as full lists.
  server
    .on(
      'GET',
      englishPaths.GET_STUDY_TOTALS,
      answerTo(EnglishApi.getWholeStudyData, ({ query, world }) =>
        describeStatistic('累计学习', studiesOf(world, query.babyId)),
      ),
    )
    .on(
      'GET',
      englishPaths.GET_WORDS_TODAY,
      answerTo(EnglishApi.getWordToday, (call) =>
        pageOf(cardsOf(vocabulary, today(call)), { ...WORDS_ON_A_PAGE, ...call.query }),
      ),
    )
    .on(
      'GET',
      englishPaths.GET_LETTERS_TODAY,
      answerTo(EnglishApi.getLetterToday, (call) => cardsOf(letters, today(call))),
    )
    .on(
      'GET',
      englishPaths.GET_PHONEMES_TODAY,
      answerTo(EnglishApi.getPhonemeToday, (call) => cardsOf(phonemes, today(call))),
    );
}

function answerDays(server: SimulatedServer): void {
  // Kind and name are fixed when the path is registered; the returned function runs for each
  // request. Here the kind is compared directly, so no collection of cards is needed.
  const statistic = (kind: StudyItemKind, name: string) => (call: Call) =>
    describeStatistic(
      `当日${name}`,
      dayOf(call).filter((study) => study.kind === kind),
    );
  server
    .on(
      'GET',
      englishPaths.GET_LETTER_CARD_CALENDAR,
      answerTo(EnglishApi.getLetterCardCalendar, ({ query, world }) => {
        // The month comes as six digits without a dash and must have that form to match.
        const studies = studiesOf(world, query.babyId).filter(
          ({ at }) => serverTime(at).format('YYYYMM') === query.month,
        );
        // The day of the month is enough as a key only because the filter above has left a single
        // month.
        const days = Map.groupBy(studies, ({ at }) => serverTime(at).date());
        const count = (all: readonly Study[], kind: StudyItemKind) => all.filter((study) => study.kind === kind).length;
        // Days without studies have no entry. On a day that has one, a kind that wasn't studied
        // counts 0.
        return [...days].map(([day, all]) => ({
          day,
          wordCnt: count(all, 'word'),
          letterCnt: count(all, 'letter'),
          phonemeCnt: count(all, 'phoneme'),
        }));
      }),
    )
    .on(
      'GET',
      englishPaths.GET_WORD_HISTORY,
      answerTo(EnglishApi.getWordHistory, (call) => {
        // The source is added only to words of a chosen day; the list for today goes without.
        const words = cardsOf(vocabulary, dayOf(call)).map((word) => ({ ...word, ...describeSource(word.uid) }));
        return pageOf(words, { ...WORDS_ON_A_PAGE, ...call.query });
      }),
    )
    .on(
      'GET',
      englishPaths.GET_LETTER_HISTORY,
      answerTo(EnglishApi.getLetterHistory, (call) => cardsOf(letters, dayOf(call))),
    )
    .on(
      'GET',
      englishPaths.GET_PHONEME_HISTORY,
      answerTo(EnglishApi.getPhonemeHistory, (call) => cardsOf(phonemes, dayOf(call))),
    )
    .on('GET', englishPaths.GET_WORD_STUDY_DATA, answerTo(EnglishApi.getWordStudyData, statistic('word', '单词')))
    .on('GET', englishPaths.GET_LETTER_STUDY_DATA, answerTo(EnglishApi.getLetterStudyData, statistic('letter', '字母')))
    .on(
      'GET',
      englishPaths.GET_PHONEME_STUDY_DATA,
      answerTo(EnglishApi.getPhonemeStudyData, statistic('phoneme', '音素')),
    )
    .on(
      'GET',
      englishPaths.GET_LETTER_SHARE_DATA,
      answerTo(EnglishApi.getShareData, () => ({
        qrCodeLink: 'https://m.velko.example/fh5/letter-cards',
        qrCodeText: '扫码一起学英语',
      })),
    );
}

function answerDetails(server: SimulatedServer): void {
  // Matches kind and uid together, so a uid shared by two kinds would do no harm here. The uid in
  // the path is text and has to become a number for the comparison.
  const studiesOfCard = ({ params, query, world }: ServerCall, kind: StudyItemKind): Study[] =>
    studiesOf(world, query.babyId).filter((study) => study.kind === kind && study.uid === Number(params.uid));
  // Called in two steps: first with the kind and its cards at registration, then with each
  // request.
  const detail =
    <Card extends { uid: number }>(kind: StudyItemKind, cards: readonly Card[]) =>
    (call: ServerCall) => {
      const card = cards.find(({ uid }) => uid === Number(call.params.uid));
      // Refused only when the card itself doesn't exist. A known card that the child hasn't
      // studied is still answered, described from an empty list.
      if (!card) throw new Refusal('没有找到学习内容', 404);
      const studies = studiesOfCard(call, kind);
      // describeCard is spread last and wins where a card has a field of the same name.
      return { ...card, ...describeCard(studies), studyStat: describeStatistic('学习情况', studies) };
    };
  // Doesn't look for the card, so an unknown uid isn't refused but just matches no studies.
  const history = (kind: StudyItemKind) => (call: ServerCall) =>
    pageOf(studiesOfCard(call, kind).map(describeEvaluation), { ...EVALUATIONS_ON_A_PAGE, ...call.query });
  server
    .on('GET', englishPaths.GET_WORD_DETAIL, answerTo(EnglishApi.getWordDetail, detail('word', vocabulary)))
    .on('GET', englishPaths.GET_LETTER_DETAIL, answerTo(EnglishApi.getLetterDetail, detail('letter', letters)))
    .on('GET', englishPaths.GET_PHONEME_DETAIL, answerTo(EnglishApi.getPhonemeDetail, detail('phoneme', phonemes)))
    .on('GET', englishPaths.GET_WORD_DETAIL_HISTORY, answerTo(EnglishApi.getWordDetailHistory, history('word')))
    .on('GET', englishPaths.GET_LETTER_DETAIL_HISTORY, answerTo(EnglishApi.getLetterDetailHistory, history('letter')))
    .on(
      'GET',
      englishPaths.GET_PHONEME_DETAIL_HISTORY,
      answerTo(EnglishApi.getPhonemeDetailHistory, history('phoneme')),
    );
}

/** What the child studies with the reading device. */
export const cardAnswers = [answerToday, answerDays, answerDetails];
