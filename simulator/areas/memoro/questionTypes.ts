/*
 * Holds the question types of each subject and describes them in named groups. It knows nothing of
 * the child: the caller passes isChosen, which decides what each type shows as choose.
 */
import { CHINESE, ENGLISH } from '../settings/learning/textbooks';

const NAMES: Record<string, string> = {
  picture: '看图选词',
  listen: '听音选词',
  meaning: '选择释义',
  write: '看义写词',
  dictate: '听写',
  sum: '算一算',
  judge: '判断对错',
};

/** Some stand in several groups. */
const GROUPS: Record<number, Record<string, string[]>> = {
  [ENGLISH]: { 认一认: ['picture', 'listen', 'meaning'], 写一写: ['write', 'dictate', 'listen'] },
  [CHINESE]: { 认一认: ['listen', 'meaning'], 写一写: ['dictate'] },
};
/**
 * Stands in for a subject without an entry in GROUPS, as mathematics is.
 */
const OTHERS = { 练一练: ['sum', 'judge'] };

/**
 * Keyed by the subject's name, which becomes the groupName. A type added to GROUPS belongs here
 * too.
 */
const SUBJECTS: Record<string, string[]> = {
  英语: ['picture', 'listen', 'meaning', 'write', 'dictate'],
  语文: ['listen', 'meaning', 'dictate'],
  数学: ['sum', 'judge'],
};

const describeGroups = (groups: Record<string, string[]>, isChosen: (type: string) => boolean) =>
  Object.entries(groups).map(([groupName, types]) => ({
    groupName,
    questionTypes: types.map((questionType) => ({
      questionType,
      name: NAMES[questionType] ?? '',
      choose: isChosen(questionType),
    })),
  }));

/**
 * The Set drops repeats: English lists six types in its groups, but listen twice, so five remain.
 */
export const typesOf = (subject: number): string[] => [...new Set(Object.values(GROUPS[subject] ?? OTHERS).flat())];

export const nameOfType = (type: string): string => NAMES[type] ?? '';

export const describeTypes = (subject: number, isChosen: (type: string) => boolean) =>
  describeGroups(GROUPS[subject] ?? OTHERS, isChosen);

export const describeSubjectTypes = (isChosen: (type: string) => boolean) => describeGroups(SUBJECTS, isChosen);
