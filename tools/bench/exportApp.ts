import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

/** Builds the browser app of a project into a folder, when the first measurement asks for it. */
export function prepareApp(project: string, folder: string, ...options: string[]): () => Promise<string> {
  const args = ['export', '--platform', 'web', '--output-dir', folder, ...options];
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1' };
  let built: Promise<string> | undefined;
  return () => {
    built ??= promisify(execFile)('expo', args, { cwd: project, env }).then(() => folder);
    return built;
  };
}
