import { execFile } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import { promisify } from 'node:util';

const FOLDER = 'dist/phone';

/** Bundles what lies in `bundled/` and answers its code. */
export async function exportBundle(name: string, platform: 'android' | 'ios' | 'web'): Promise<string> {
  mkdirSync(FOLDER, { recursive: true });
  const file = `${FOLDER}/${platform === 'ios' ? `${name}-ios` : name}.js`;
  const options = ['--platform', platform, '--dev', 'false', '--minify', 'false'];
  await promisify(execFile)(
    'expo',
    ['export:embed', '--entry-file', `tools/phone/bundled/${name}.ts`, '--bundle-output', file, ...options],
    { env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' } },
  );
  return readFileSync(file, 'utf8');
}
