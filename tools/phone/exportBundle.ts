import { execFile } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { promisify } from 'node:util';

const FOLDER = 'dist/phone';

interface Bundle {
  entryFile: string;
  platform: 'android' | 'ios' | 'web';
  output: string;
  /** Where its pictures and sounds go, under the names that the phone looks for. */
  assetFolder: string;
}

/**
 * Writes code that a native app brings along. `expo export` would write it for an app that gets its updates from a
 * server: a phone finds none of its pictures.
 */
export async function embed({ entryFile, platform, output, assetFolder }: Bundle, ...options: string[]): Promise<void> {
  const where = ['--entry-file', entryFile, '--bundle-output', output, '--assets-dest', assetFolder];
  await promisify(execFile)('expo', ['export:embed', '--platform', platform, '--dev', 'false', ...where, ...options], {
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' },
  });
}

/** Where the pictures and sounds of what was bundled last for this system lie. */
export const assetFolderOf = (platform: string): string => `${FOLDER}/${platform}`;

/** Bundles what lies in `bundled/` and answers its code. */
export async function exportBundle(name: string, platform: Bundle['platform']): Promise<string> {
  const output = `${FOLDER}/${platform === 'ios' ? `${name}-ios` : name}.js`;
  const assetFolder = assetFolderOf(platform);
  rmSync(assetFolder, { recursive: true, force: true });
  await embed({ entryFile: `tools/phone/bundled/${name}.ts`, platform, output, assetFolder }, '--minify', 'false');
  return readFileSync(output, 'utf8');
}
