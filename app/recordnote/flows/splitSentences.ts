import { RecordNoteSentenceEntity } from '../records/RecordNoteSentenceEntity';

/** A mark that ends a sentence, if the parent wants it to. */
export interface SentenceEnd {
  /** What it is called. */
  type: string;
  selected: boolean;
  values: readonly string[];
}

const mark = (type: string, selected: boolean, ...values: string[]): SentenceEnd => ({ type, selected, values });

/** A full stop also stands in an ellipsis that was typed with three of them. */
export const SENTENCE_ENDS: readonly SentenceEnd[] = [
  mark('句号', true, '.', '。'),
  mark('问号', true, '?', '？'),
  mark('感叹号', true, '!', '！'),
  mark('省略号', true, '.', '…'),
  mark('分号', true, '；', ';'),
  mark('逗号', false, ',', '，'),
  mark('顿号', false, '、'),
  mark('冒号', false, '：', ':'),
  mark('空格', false, ' '),
  mark('破折号', false, '—', '-'),
];

/** They belong to the words before them, also when the sentence has ended in between. */
const CLOSING = '”’」』）】》〉〕)]}';
/** Quotation marks and brackets with nothing in them can't be read aloud. */
const HAS_WORDS = /[^\s"'“”‘’「」『』（）【】《》〈〉〔〕()[\]{}]/;

/** Cuts a text at every chosen mark; several marks in a row are one cut. */
export function splitSentences(input: string, ends: readonly SentenceEnd[]): RecordNoteSentenceEntity[] {
  const marks = new Set(ends.flatMap(({ selected, values }) => (selected ? values : [])));
  const texts = [''];
  let lastMark = '';
  // A plain quotation mark looks the same on both sides.
  let isQuoted = false;
  for (const character of input) {
    if (marks.has(character)) {
      lastMark = character;
      continue;
    }
    const closesPlain = character === '"' ? isQuoted : character === "'" && lastMark !== ' ';
    if (character === '"') isQuoted = !isQuoted;
    if (lastMark && !closesPlain && !CLOSING.includes(character)) {
      texts.push('');
      lastMark = '';
    }
    texts[texts.length - 1] += character;
  }
  const sentences = texts.filter((text) => HAS_WORDS.test(text)).map((text) => ({ text: text.trim() }));
  return RecordNoteSentenceEntity.entitysWithArray(sentences);
}
