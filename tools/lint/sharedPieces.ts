/**
 * Reports imports that take a platform piece past the app's own wrapper. For each import the rule
 * walks through the table of homes, skips rows of other modules and rows whose home the file
 * belongs to, and reports when a listed name is taken, or anything at all if the row lists none.
 * The rule entry applies it to the app without its tests, and the sample lines prove that it
 * fires.
 */
interface Node {
  source?: { value?: unknown } | null;
  importKind?: string;
  specifiers?: { importKind?: string; imported?: { name?: string } }[];
}

interface Context {
  filename: string;
  report: (problem: { node: Node; message: string }) => void;
}

const inPhone = 'framework/host/phone/';
const button = 'widgets/basic/Button';

/**
 * What a phone does with these, and on both systems differently, is dealt with in one place each. Everybody else takes
 * the app's own piece from there. A module that only one piece may know has no names.
 */
const HOMES: [module: string, home: string, ...names: string[]][] = [
  ['react-native', 'framework/style/Text', 'Text'],
  ['react-native', 'framework/screen/KeyboardArea', 'KeyboardAvoidingView', 'InputAccessoryView'],
  ['react-native', 'widgets/basic/TextField', 'TextInput'],
  ['react-native', 'widgets/basic/Switch', 'Switch'],
  ['react-native', 'widgets/sheets/MenuWindow', 'Modal'],
  ['react-native', button, 'Button', 'TouchableOpacity', 'TouchableHighlight', 'TouchableWithoutFeedback'],
  ['react-native', 'widgets/lists/refresh/ListRefreshControl', 'RefreshControl'],
  ['react-native', 'framework/ or widgets/', 'Platform', 'PixelRatio', 'Pressable', 'Image', 'ImageBackground'],
  ['react-native', inPhone, 'PermissionsAndroid', 'Linking', 'BackHandler', 'Dimensions', 'AccessibilityInfo'],
  ['expo-image', 'widgets/basic/Image'],
  ['@react-native-community/slider', 'widgets/media/SeekBar'],
  ['react-native-webview', 'widgets/media/WebFrame'],
  ['expo-video', 'widgets/media/VideoSurface'],
  ...[
    'expo-audio',
    'expo-clipboard',
    'expo-contacts',
    'expo-file-system',
    'expo-image-manipulator',
    'expo-image-picker',
    'expo-keep-awake',
    'expo-media-library',
    'react-native-view-shot',
  ].map((module): [string, string] => [module, inPhone]),
];

export const sharedPieces = {
  create: ({ filename, report }: Context) => ({
    ImportDeclaration: (node: Node): void => {
      // Types vanish when the code is compiled, so they bring nothing of the platform along.
      if (node.importKind === 'type') return;
      // Names as the module exports them, so renaming with `as` doesn't hide one. A default import
      // has no such name and counts as an empty text.
      const taken = (node.specifiers ?? [])
        .filter(({ importKind }) => importKind !== 'type')
        .map(({ imported }) => imported?.name ?? '');
      // One import can break several rows: `TextInput` and `Switch` together are reported twice,
      // each with its own home.
      for (const [module, home, ...names] of HOMES) {
        // A home is the beginning of a path under `app/`, so it may be a folder or a file without
        // its ending. `framework/ or widgets/` gives two places, and either will do.
        const isAtHome = home.split(' or ').some((place) => filename.includes(`/app/${place}`));
        if (node.source?.value !== module || isAtHome) continue;
        if (names.length === 0 || names.some((name) => taken.includes(name))) {
          report({ node, message: `Only app/${home} uses this of the platform: take the app's own piece from there.` });
        }
      }
    },
  }),
};

export const sharedPiecesRule = {
  files: ['app/**'],
  excludeFiles: ['**/*.test.ts', '**/*.test.tsx'],
  rules: { 'app/no-restricted-pieces': 'error' as const },
};

/**
 * `StyleSheet` in the first line is in no row: `TextInput` alone makes it fail. `Slider` is a
 * default import, caught because its row has no names.
 */
export const LINES_AROUND_SHARED_PIECES = [
  "import { StyleSheet, TextInput } from 'react-native';",
  "import { Platform } from 'react-native';",
  "import Slider from '@react-native-community/slider';",
  "import { File } from 'expo-file-system';",
];
