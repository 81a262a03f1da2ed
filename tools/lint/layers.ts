/**
 * Who may import whom. Of all rules that match a file only the last one counts, so each of them is whole:
 *
 *     areas  ->  domain  ->  widgets  ->  framework
 *     view (draws and reports)  ->  controller  ->  API object  ->  HttpWrap  ->  host
 */

import { readdirSync } from 'node:fs';
import { join } from 'node:path';

interface Pattern {
  group: string[];
  message: string;
  allowTypeImports?: boolean;
}

const APP = join(import.meta.dirname, '../../app');

/** The modules of a folder of the app, as they are imported. */
const within = (folder = '') =>
  readdirSync(join(APP, folder)).map((name) => `@/${join(folder, name).replace(/\.tsx?$/, '')}`);

const SHARED = ['@/framework', '@/resources', '@/widgets', '@/domain'];

const areas = within().filter((area) => !SHARED.includes(area));
const otherWidgets = within('widgets').filter((widget) => widget !== '@/widgets/basic');

const withContents = (...modules: string[]) => modules.flatMap((module) => [module, `${module}/**`]);

const noSimulator: Pattern = { group: ['~simulator/**'], message: "The app doesn't know the simulator." };

const noHostModules = {
  name: 'react-native',
  importNames: ['NativeModules', 'NativeEventEmitter', 'DeviceEventEmitter', 'TurboModuleRegistry'],
  message: 'Only app/framework/host reaches native modules: use its wrappers.',
};

const viewsDrawOnly: Pattern = {
  group: [
    '**/api/**',
    '**/*Api',
    '**/*Calls',
    '@/framework/http/**',
    '@/framework/mqtt/**',
    '@/framework/host',
    '@/framework/host/**',
  ],
  allowTypeImports: true,
  message: 'Views draw and report: their controller talks to the server, the host and the device.',
};

/** What each layer may not know of the rest of the app. An area reaches its own files by relative paths. */
const strangeTo = {
  areas: {
    group: withContents(...areas),
    message:
      "Areas meet in app/domain, or by opening each other's pages. Their own files they reach by relative paths.",
  },
  widgets: {
    group: withContents('@/domain', ...areas),
    message: 'Widgets know neither the areas nor the domain.',
  },
  framework: {
    group: withContents('@/domain', ...areas, ...otherWidgets),
    message: 'Of the app, the framework only uses the basic widgets.',
  },
} satisfies Record<string, Pattern>;

const layer = (files: string[], excludeFiles: string[], ...patterns: Pattern[]) => ({
  files,
  excludeFiles: [...excludeFiles, '**/*.test.ts', '**/*.test.tsx'],
  rules: {
    'no-restricted-imports': ['error' as const, { paths: [noHostModules], patterns: [noSimulator, ...patterns] }],
  },
});

/** Widgets' folders that help controllers: they ask, share, push and look for permissions, and draw nothing. */
const HELPERS = ['flows', 'facade', 'permission'].map((folder) => `app/widgets/${folder}/**`);

const SHARED_FILES = ['app/framework/**', 'app/widgets/**'];

export const layerRules = [
  layer(['app/*/**'], SHARED_FILES, strangeTo.areas),
  layer(['app/*/**/*View.tsx'], SHARED_FILES, strangeTo.areas, viewsDrawOnly),
  layer(['app/widgets/**'], HELPERS, strangeTo.widgets, viewsDrawOnly),
  layer(HELPERS, [], strangeTo.widgets),
  layer(['app/framework/**'], ['app/framework/host/phone/**'], strangeTo.framework),
];

/** Lines that break a rule, each in the file that must not have it: the check fails when one of them passes. */
export const BREAKING_LINES: [file: string, line: string][] = [
  ['app/guard/Probe.ts', "import { AccountApi } from '@/account/api/AccountApi';"],
  ['app/guard/screens/rules/Probe.ts', "import { AccountApi } from '../../../account/api/AccountApi';"],
  ['app/guard/screens/rules/Probe.ts', "import '@/settings/values/deep/SettingNetUtils';"],
  ['app/guard/Probe.ts', "import { startSimulator } from '~simulator/testing/openScreen';"],
  ['app/guard/screens/ProbeView.tsx', "import { NativeModules } from 'react-native';"],
  ['app/guard/screens/ProbeView.tsx', "import { GuardApi } from '../api/GuardApi';"],
  ['app/guard/screens/ProbeView.tsx', "import { FamilyApi } from '@/domain/families/FamilyApi';"],
  ['app/guard/screens/ProbeView.tsx', "import { VLKNativePlugin } from '@/framework/host';"],
  [
    'app/guard/screens/ProbeView.tsx',
    "import { AccountParentsView } from '@/account/screens/parents/AccountParentsView';",
  ],
  ['app/domain/albums/Probe.ts', "import { GuardApi } from '@/guard/api/GuardApi';"],
  ['app/domain/albums/ProbeView.tsx', "import { HttpWrap } from '@/framework/http/HttpWrap';"],
  ['app/widgets/lists/Probe.ts', "import { AlbumItem } from '@/domain/albums/AlbumItem';"],
  ['app/widgets/lists/Probe.tsx', "import { HttpWrap } from '@/framework/http/HttpWrap';"],
  ['app/widgets/flows/Probe.ts', "import { GuardApi } from '@/guard/api/GuardApi';"],
  ['app/framework/loading/Probe.ts', "import { GuardApi } from '@/guard/api/GuardApi';"],
  ['app/framework/loading/Probe.ts', "import { PagedList } from '@/widgets/lists/PagedList';"],
  ['app/framework/screen/Probe.ts', "import { NativeModules } from 'react-native';"],
];
