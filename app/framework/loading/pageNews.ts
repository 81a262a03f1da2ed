import { DApplication } from '../application/DApplication';
import { type Failure, isAboutContent, isLost } from '../http/Failure';
import type { Sender } from '../http/inNameOf';

/**
 * Why a page looks again whether what it shows is still true. `return`: another page has covered it. `online`: the phone
 * has found its network again. `doubt`: something may have happened that it knows nothing of, since an answer was
 * lost or a change was refused. `newDay`: what it shows of today is about yesterday by now. `switch`: another child or
 * device is in use.
 */
export type PageNews = 'return' | 'online' | 'doubt' | 'newDay' | 'switch';

/** The page whose values and lists these are. */
export interface PageOfValues {
  /** False once it has closed: answers that come later have nowhere to go. */
  readonly controllerIsActive: boolean;
  /** When it was last shown; 0 while something covers it. */
  readonly mountTime?: number;
  /** Why the server has last refused to show something: the error view that takes its place says it. */
  refusal?: string;
  on?(event: PageNews, handler: (isRefused?: boolean) => void): unknown;
  showErrorToast(failure: Failure): void;
}

/** Tells every open page. */
export function tellPages(news: 'online' | 'doubt' | 'newDay'): void {
  for (const page of DApplication.getRouteMap().values()) page.emit(news);
}

/** After a change that has failed. What was refused may be about something that is gone. */
export function tellFailure(failure: unknown): void {
  for (const page of DApplication.getRouteMap().values()) page.emit('doubt', isAboutContent(failure));
}

/** A covered page stays silent: what it can't read now it reads when it is seen again. */
export const isCovered = ({ mountTime }: PageOfValues): boolean => mountTime === 0;

/** How often this phone has changed something on the server. */
export const writes = { count: 0 };

/**
 * What one page has written the others read again as soon as they are seen, whoever has opened it. A piece that goes on
 * without a page has belonged to the one that is seen, which knows of it.
 */
export function tellOthers(writer: Sender, answer: Promise<unknown>): void {
  const tell = (): void => {
    writes.count += 1;
    const isPage = 'belongsTo' in writer;
    for (const page of DApplication.getRouteMap().values()) {
      if (page !== writer && (isPage || isCovered(page))) page.emit('doubt');
    }
  };
  answer.then(tell, (failure: unknown) => isLost(failure) && tell());
}

interface Watcher {
  /** All that is shown may have changed, or be gone: then a change has just been refused. */
  doubt: (isRefused?: boolean) => void;
  /** The parent sees the page. Where nothing was asked for, nothing is said when it fails. */
  look: (isSilent: boolean) => void;
  /** What was asked for before is about somebody else. */
  startAnew: () => void;
}

export function watchPage(page: PageOfValues, { doubt, look, startAnew }: Watcher): void {
  const lookIfSeen = (): void => {
    if (!isCovered(page)) look(true);
  };
  // What the page asks for anew by itself isn't asked for twice.
  page.on?.('return', () => queueMicrotask(() => look(false)));
  page.on?.('switch', startAnew);
  page.on?.('online', lookIfSeen);
  for (const news of ['newDay', 'doubt'] as const) {
    page.on?.(news, (isRefused) => {
      doubt(isRefused);
      lookIfSeen();
    });
  }
}
