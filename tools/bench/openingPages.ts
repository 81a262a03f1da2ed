import { readFileSync, writeFileSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import { type Comparison, medianRound, type Round } from './Comparison.ts';

const ROUNDS = 15;
const LONGEST_WAIT_MS = 30_000;
/** The app goes on working after its first page is there; the next page must not wait for that. */
const REST_MS = 500;

/** Writes into the page's address when a text was drawn, counted from the start of the navigation. */
const probe = (text: string) => `<script>
  new MutationObserver((_, observer) => {
    if (!document.body || !document.body.textContent.includes('${text}')) return;
    observer.disconnect();
    requestAnimationFrame(() => setTimeout(() => history.replaceState(null, '', '#shown=' + performance.now())));
  }).observe(document, { childList: true, subtree: true, characterData: true });
</script>`;

async function servePage(folder: string, address: string, text: string) {
  const index = `${folder}/index.html`;
  writeFileSync(index, readFileSync(index, 'utf8').replace('<head>', `<head>${probe(text)}`));
  const server = await serveFolder(folder);
  return { url: server.url + address, close: server.close };
}

/** Milliseconds until the text stands on the page, with empty caches. */
async function open(browser: Browser, url: string): Promise<number> {
  // Playwright's own pages have a debugger attached, and with it Chromium parses a script twice.
  const session = await browser.newBrowserCDPSession();
  const { browserContextId } = await session.send('Target.createBrowserContext');
  const { targetId } = await session.send('Target.createTarget', { url, browserContextId, newWindow: true, ...PHONE });
  try {
    for (let waited = 0; waited < LONGEST_WAIT_MS; waited += 50) {
      await sleep(50);
      const { targetInfos } = await session.send('Target.getTargets');
      const shownAfter = /#shown=([\d.]+)/.exec(targetInfos.find((target) => target.targetId === targetId)?.url ?? '');
      if (shownAfter) return Number(shownAfter[1]);
    }
    throw new Error(`${url} never showed its text.`);
  } finally {
    await sleep(REST_MS);
    await session.send('Target.disposeBrowserContext', { browserContextId });
    await session.detach();
  }
}

/** How long a parent waits for the first page, beside the least that an app on the same stack can be. */
export async function compareOpening(browser: Browser, app: string, bareApp: string): Promise<Comparison[]> {
  const ownServer = await servePage(app, '/?route=CommonTip&params={"tipText":"First page"}', 'First page');
  const bareServer = await servePage(bareApp, '/', 'Bare page');
  const rounds: Round[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    rounds.push({ ours: await open(browser, ownServer.url), theirs: await open(browser, bareServer.url) });
  }
  ownServer.close();
  bareServer.close();
  const { ours, theirs } = medianRound(rounds);
  return [
    {
      what: 'Opening a first page, all entries registered',
      ours,
      against: { what: 'a bare app of one page', theirs },
      unit: 'ms',
      aim: 1.2,
    },
  ];
}
