import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

/** Builds the browser app of a project into a folder. */
export async function exportApp(project: string, folder: string, ...options: string[]): Promise<string> {
  const args = ['export', '--platform', 'web', '--output-dir', folder, ...options];
  await promisify(execFile)('expo', args, { cwd: project, env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' } });
  return folder;
}
