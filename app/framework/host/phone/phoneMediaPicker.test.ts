import { File, Paths } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';
import { phoneMediaPicker } from './phoneMediaPicker';

const writeFile = (name: string, content: string): string => {
  const file = new File(Paths.cache, name);
  file.writeSync(content);
  return file.uri;
};

jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: () => ({
      renderAsync: async () => ({ saveAsync: async () => ({ uri: writeFile('made.jpg', 'jpeg') }) }),
    }),
  },
}));

let copies = 0;

/** The picker hands over a new copy each time. */
function offer(fileName: string, assetId?: string): void {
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

test('a camera that may not be used says so', async () => {
  jest.spyOn(ImagePicker, 'requestCameraPermissionsAsync').mockResolvedValue({ granted: false } as never);
  await expect(phoneMediaPicker.openCamera({})).rejects.toBe('cameraRefused');
});
