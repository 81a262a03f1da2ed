import type { BaseController } from '@/framework';
import { getHost, VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import type { Id } from '@/framework/records/Id';
import { GrowthMapApi } from '../../../api/GrowthMapApi';
import { OralSection } from '../../../records/OralSection';

const UNPACKED = '4';
const DOWNLOAD_FAILED = '5';

/** A host that says nothing for so long doesn't hold up the next exercise. */
const LONGEST_DOWNLOAD_MS = 60_000;

/** Ends with the download before. */
let earlier: Promise<unknown> = Promise.resolve();

/** The host says where it has put the files. */
const download = (address: string, themeId: Id): Promise<string> =>
  new Promise((resolve, reject) => {
    const hearing = listenToHost('oralComplete', ({ oralStatus, path }) => {
      if (oralStatus !== UNPACKED && oralStatus !== DOWNLOAD_FAILED) return;
      hearing.remove();
      if (oralStatus === UNPACKED && path) resolve(path.startsWith('/') ? `file://${path}` : path);
      else reject(new Error('The host could not fetch the exercise.'));
    });
    VLKNativePlugin.doDownloadOralZip(address, Math.trunc(Number(themeId)));
  });

/** The host doesn't say which exercise has come: a child that opens another one meanwhile waits for the first. */
async function fetchPackage(page: BaseController, address: string, themeId: Id): Promise<string> {
  await earlier;
  if (!page.controllerIsActive) throw new Error('The child has left.');
  const directory = download(address, themeId);
  earlier = new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, LONGEST_DOWNLOAD_MS);
    const end = (): void => {
      clearTimeout(timer);
      resolve();
    };
    directory.then(end, end);
  });
  return directory;
}

/** The sentences of a theme, with their pictures and sounds on the phone. An exercise without any is none. */
export async function loadOralPackage(page: BaseController, themeId: Id): Promise<OralSection[]> {
  const { zipQiNiuKeyUrl } = await GrowthMapApi.getOralPackage({ themeId });
  if (!zipQiNiuKeyUrl) throw new Error('There is no exercise for this theme.');
  const directory = await fetchPackage(page, zipQiNiuKeyUrl, themeId);
  const { sections } = JSON.parse(await getHost().phone.files.readText(`${directory}/res.json`)) as {
    sections?: object[];
  };
  const exercise = OralSection.inDirectory(directory, sections);
  if (exercise.length === 0) throw new Error('The exercise is empty.');
  return exercise;
}
