// Writes what the native host app brings along: the code for the phones' engine, and the pictures and sounds.
//
//   npm run build:android      dist/android/assets and dist/android/res, to be laid over those of the host's project
//   npm run build:ios          dist/ios/main.jsbundle and dist/ios/assets, to be put into the host's bundle
import { existsSync, globSync, readFileSync, rmSync } from 'node:fs';
import { embed } from './exportBundle.ts';

const OUTPUTS = {
  android: { output: 'dist/android/assets/index.android.bundle', assetFolder: 'dist/android/res' },
  ios: { output: 'dist/ios/main.jsbundle', assetFolder: 'dist/ios' },
};
/** The first one that has a value counts, as for the code itself. */
const SETTINGS = ['.env.production.local', '.env.local', '.env.production', '.env'];

const platform = process.argv[2] === 'ios' ? 'ios' : 'android';
rmSync(`dist/${platform}`, { recursive: true, force: true });
await embed({ entryFile: 'index.ts', platform, ...OUTPUTS[platform] }, '--bytecode');
console.log(`The ${platform === 'ios' ? 'iPhone' : 'Android'} app's part lies in dist/${platform}.`);

for (const file of SETTINGS) if (existsSync(file)) process.loadEnvFile(file);
const code = globSync('app/**/*.{ts,tsx}').map((file) => readFileSync(file, 'utf8'));
const names = new Set(code.flatMap((text) => text.match(/EXPO_PUBLIC_\w+/g) ?? []));
const missing = [...names].filter((name) => !process.env[name]).sort();
if (missing.length > 0) {
  console.log(`\nNot for parents yet. Samples stand in for these values of the maker:\n  ${missing.join('\n  ')}`);
}
