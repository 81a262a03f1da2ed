import { execSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

function findChromium(): string {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    try {
      return execSync(`command -v ${name}`, { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
    } catch {
      // The next name may be there.
    }
  }
  console.error(
    'This needs Chromium. On Debian: apt-get install chromium fonts-noto-cjk. Elsewhere set CHROMIUM to its path.',
  );
  process.exit(1);
}

export function openBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-gpu', '--disable-background-networking'],
    // They take room from a page, and a parent at a desk has them.
    ignoreDefaultArgs: ['--hide-scrollbars'],
  });
}

/** The size of the phone in the design drawings. */
export const PHONE = { width: 390, height: 844 };
