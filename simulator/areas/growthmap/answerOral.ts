/*
 * Answers the requests of the oral practice. Asking for a package stores it among the server's
 * uploads and returns the address it goes by. The scored sentences that come back are filed by run
 * under the child, and the list of records is read from those same runs, so a kept attempt shows
 * up there at once. The exercises themselves are looked up by theme id for both the package and
 * the records.
 */
import { GrowthMapApi } from '@/growthmap/api/GrowthMapApi';
import { growthMapPaths } from '@/growthmap/api/paths';
import { inOneLine } from '@/growthmap/records/GrowthMapContent';
import type { OralResultRecord } from '@/growthmap/records/OralResultRecord';
import { samplePicture } from '../../media/sampleMedia';
import { page } from '../../server/answers';
import { oldAnswer, oldAnswerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { remember } from '../../world/remember';
import { childOf, keepAttempt } from './childrenOnMap';
import { findExercise } from './exercises';

/** Whether what can be fetched is an exercise at all. */
export const packagesOf = remember(() => ({ areBroken: false }));

/** What the server has packed: the files by their names, each as a text or as an address of what is in it. */
function pack(themeId: unknown): Blob {
  // The id holds theme and place together: the third sentence of theme 9101 gets 910102. The list
  // of records finds the text again with sectionId % 100, here 2, so an exercise must stay below a
  // hundred sentences.
  const sentences = findExercise(themeId).sentences.map(([text, translate, word], index) => ({
    uid: Number(themeId) * 100 + index,
    text,
    translate,
    word,
    type: 1,
    imgKeyUrl: `/pictures/${index}.png`,
    audioUrl: `/sounds/${index}.mp3`,
  }));
  // The names of the files are the very paths written into the sentences, so that res.json points
  // at its neighbours in the package.
  const media = sentences.flatMap(({ uid, word, imgKeyUrl, audioUrl }) => [
    [imgKeyUrl, samplePicture('read-aloud', word)],
    [audioUrl, `https://media.velko.example/oral/${uid}.mp3?seconds=2`],
  ]);
  // The sentences are turned into JSON here and once more with the whole package, because the
  // unpacking side expects a string under every name.
  const files = { '/res.json': JSON.stringify({ sections: sentences }), ...Object.fromEntries(media) };
  return new Blob([JSON.stringify(files)]);
}

export function answerOral(server: SimulatedServer): void {
  server
    .on(
      'GET',
      growthMapPaths.GET_ORAL_PACKAGE,
      oldAnswerTo(GrowthMapApi.getOralPackage, ({ query, world }) => {
        // A missing, zero or non-numeric theme gets an empty address, and nothing is packed.
        if (!Number(query.themeId)) return { zipQiNiuKeyUrl: '' };
        const name = `exercise-${query.themeId}`;
        // In the broken state the address is still handed out, but no package is stored for it.
        if (!packagesOf(world).areBroken) server.uploads.set(name, pack(query.themeId));
        return { zipQiNiuKeyUrl: `https://media.velko.example/oral/${name}.zip` };
      }),
    )
    .on(
      'POST',
      growthMapPaths.GET_ORAL_UUID,
      oldAnswerTo(GrowthMapApi.getOralUUID, () => ({ uuid: crypto.randomUUID() })),
      { changes: false },
    )
    .on<OralResultRecord>(
      'POST',
      growthMapPaths.POST_ORAL_RESULT,
      oldAnswer(({ body, query, world }) => {
        keepAttempt(childOf(world, query.babyId), body);
        return {};
      }),
    )
    .on(
      'GET',
      growthMapPaths.GET_ORAL_RECORD,
      oldAnswerTo(GrowthMapApi.getOralRecord, ({ query, world }) => {
        const { runs } = childOf(world, query.babyId);
        // The runs stand newest first, so offset 0 begins with the latest practice.
        const wanted = page(runs, { offset: Number(query.offset), limit: Number(query.limit) });
        return {
          evaluationLogs: wanted.map(({ uuid, themeId, attempts }) => ({
            name: inOneLine(findExercise(themeId).name),
            logs: [...attempts].map(([sectionId, { overall, record }]) => ({
              _id: `${uuid}-${sectionId}`,
              text: findExercise(themeId).sentences[sectionId % 100]?.[0],
              overall,
              recordUrl: record,
            })),
          })),
        };
      }),
    );
}
