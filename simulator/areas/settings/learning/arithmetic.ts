/*
 * Serves the arithmetic exercises: the grades, their contents and the setting that each child has
 * on a device. The record stores grade and content as numbers, and their names are looked up in
 * `GRADES` when the setting is read.
 */
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { answer, answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { childRecord } from './childRecord';

const CONTENTS = ['10以内加减法', '20以内加减法', '混合运算', '应用题'];

/**
 * A content's number starts with that of its grade: the grades are 41 to 44, and 一年级, with 42, has
 * the contents 420 to 423. This leaves room for ten contents in a grade.
 */
const GRADES = ['幼儿园大班', '一年级', '二年级', '三年级'].map((grade, index) => ({
  uid: 41 + index,
  grade,
  contents: CONTENTS.map((title, place) => ({ uid: (41 + index) * 10 + place, title })),
}));

/**
 * What a child has before anything was set. 42 and 421 stand for 一年级 and 20以内加减法 and have to exist
 * in `GRADES`, or the names in the answer stay empty.
 */
export const FIRST_ARITHMETIC = {
  gradeId: 42,
  titleId: 421,
  dayTopic: 20,
  errorTopic: 3,
  dayErrorTopic: 10,
  speedTime: 10,
  specialTopic: 20,
  thinkingTopic: 5,
};

const arithmeticOf = childRecord('arithmetic', FIRST_ARITHMETIC);

export const answerArithmetic = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_ARITHMETIC_GRADE,
      answerTo(SettingApi.getArithmeticGrade, () => GRADES.map(({ uid, grade }) => ({ uid, grade }))),
    )
    .on(
      'GET',
      settingPaths.GET_ARITHMETIC_GRADE_CONTENT,
      answerTo(
        SettingApi.getArithmeticGradeContent,
        ({ params }) => GRADES.find(({ uid }) => uid === Number(params.gradeId))?.contents ?? [],
      ),
    )
    .on(
      'GET',
      settingPaths.GET_ARITHMETIC_SETTING_CONTENT,
      answerTo(SettingApi.getArithmeticSettingContent, (call) => {
        const setting = arithmeticOf(call).read();
        const grade = GRADES.find(({ uid }) => uid === setting.gradeId);
        // Looked for within the chosen grade, so a content of another grade gives an empty title.
        const content = grade?.contents.find(({ uid }) => uid === setting.titleId);
        return { ...setting, grade: grade?.grade ?? '', title: content?.title ?? '' };
      }),
    )
    .on(
      'POST',
      settingPaths.POST_ARITHMETIC_SETTING,
      answer((call) => {
        const setting = arithmeticOf(call);
        // Read before writing, to compare with. If the body repeats the setting but has 30 instead
        // of 20 for `dayTopic`, just `{ dayTopic: 30 }` is written.
        const before = new Map(Object.entries(setting.read()));
        // The app sends the whole setting; the device only hears of what is new.
        const news = Object.entries(call.body).filter(([field, value]) => value !== before.get(field));
        setting.write(Object.fromEntries(news));
      }),
    );
