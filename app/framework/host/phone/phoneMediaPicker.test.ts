/*
 * Runs the picker's code on real files in the cache directory, with the system's picker replaced
 * by spies and the image manipulator by a mock. `offer` queues one answer of the picker, and the
 * tests then look at the names, paths and contents that come out. `Platform.OS` is set per test,
 * which works because the code reads it at each call.
 */
import { File, Paths } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';
import { NOTHING_PICKED } from '../PhoneServices';
import { phoneMediaPicker } from './phoneMediaPicker';

const writeFile = (name: string, content: string): string => {
  const file = new File(Paths.cache, name);
  file.writeSync(content);
  return file.uri;
};

// Whatever picture goes in, a real file comes out, because `settle` moves it and reads its
// extension and size.
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: () => ({
      renderAsync: async () => ({
        saveAsync: async () => ({ uri: writeFile('made.jpg', 'jpeg') }),
        release: () => {},
      }),
      release: () => {},
    }),
  },
}));

let copies = 0;

/** The picker hands over a new copy each time. */
function offer(fileName: string, assetId?: string): void {
  // `IMG_1.HEIC` becomes `copy-1.heic`: the number makes each address new, so the same path can't
  // come from the picker itself.
  const uri = writeFile(`copy-${++copies}${fileName.slice(fileName.indexOf('.')).toLowerCase()}`, 'content');
  jest
    .spyOn(ImagePicker, 'launchImageLibraryAsync')
    .mockResolvedValueOnce({ canceled: false, assets: [{ uri, fileName, assetId, width: 4, height: 3 }] });
}

const { OS } = Platform;
afterEach(() => {
  Platform.OS = OS;
  jest.restoreAllMocks();
});

test.each(['ios', 'android'] as const)(
  'the same photo of an album is known again, and everybody can see it (%s)',
  async (system) => {
    Platform.OS = system;
    const picked = [];
    // Both HEIC picks are turned into `made.jpg` and moved to `picked/A-L0.jpg`, the second over
    // the first. The PNG needs no conversion and goes to `picked/B-L0.png`. The film has no id and
    // stays where it is.
    for (const [name, id] of [
      ['IMG_1.HEIC', 'A/L0'],
      ['IMG_1.HEIC', 'A/L0'],
      ['IMG_2.PNG', 'B/L0'],
      ['film.mp4', undefined],
    ] as const) {
      offer(name, id);
      picked.push(await phoneMediaPicker.openLibrary({}));
    }
    expect(picked.flat().map(({ name }) => name)).toEqual(['IMG_1.jpg', 'IMG_1.jpg', 'IMG_2.png', 'film.mp4']);
    const [first, again, other] = picked.flat().map(({ path }) => path);
    expect([first === again, first === other]).toEqual([true, false]);
    // An iPhone's host reads a photo by its path.
    expect(first?.startsWith('file://')).toBe(system === 'android');
  },
);

test('what is picked goes on without the place where it was taken', async () => {
  // The outer box is 18 bytes long (0x12): 8 of its own header and the 10 (0x0a) of the `udta`
  // box, which has 8 of header and 2 of content.
  const uri = writeFile('film.mp4', '\0\0\0\x12moov\0\0\0\x0audta+1');
  const assets = [{ uri, assetId: 'film', width: 4, height: 3 }];
  jest.spyOn(ImagePicker, 'launchImageLibraryAsync').mockResolvedValueOnce({ canceled: false, assets });
  Platform.OS = 'android';
  const [film] = [await phoneMediaPicker.openLibrary({})].flat();
  // The inner box is renamed to `free` and its two bytes are zeroed, but both lengths stay, so
  // nothing in the file changes its place.
  expect(new File(film!.path).textSync()).toBe('\0\0\0\x12moov\0\0\0\x0afree\0\0');
});

test.each(['ios', 'android'] as const)('leaving without a file is no failure (%s)', async (system) => {
  Platform.OS = system;
  const launch = jest.spyOn(ImagePicker, 'launchImageLibraryAsync');
  let leave = (_result: ImagePicker.ImagePickerResult) => {};
  // This pick stays open until `leave` is called, so the second one meets it halfway.
  launch.mockReturnValueOnce(new Promise((resolve) => (leave = resolve)));
  const first = phoneMediaPicker.openLibrary({});
  launch.mockResolvedValueOnce({ canceled: true, assets: null });
  // An Android opens no second picker before the first has handed over its files.
  const second = system === 'ios' ? NOTHING_PICKED : { msg: '上次选择的文件还在处理中，请稍后或重启应用后再试' };
  await expect(phoneMediaPicker.openLibrary({})).rejects.toEqual(second);
  // Also lets `isCopying` fall back to false, which would otherwise refuse later picks on Android.
  leave({ canceled: true, assets: null });
  await expect(first).rejects.toBe(NOTHING_PICKED);
});

test('a camera that may not be used says so', async () => {
  jest.spyOn(ImagePicker, 'requestCameraPermissionsAsync').mockResolvedValue({ granted: false } as never);
  await expect(phoneMediaPicker.openCamera({})).rejects.toBe('cameraRefused');
});
