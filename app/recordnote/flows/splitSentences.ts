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

const escape = (character: string): string => character.replace(/[-.?\\\]^]/, '\\$&');

/** Cuts a text at every chosen mark; several marks in a row are one cut. */
export function splitSentences(input: string, ends: readonly SentenceEnd[]): RecordNoteSentenceEntity[] {
  const separators = ends.flatMap(({ selected, values }) => (selected ? values : [])).map(escape);
  const pieces = separators.length > 0 ? input.split(new RegExp(`[${separators.join('')}]+`)) : [input];
  const texts = pieces.map((text) => ({ text: text.trim() })).filter(({ text }) => text);
  return RecordNoteSentenceEntity.entitysWithArray(texts);
}
