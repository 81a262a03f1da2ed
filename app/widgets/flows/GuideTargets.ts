import { GuideManager } from '@/framework/host/GuideManager';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { showGuideSteps } from './guideThrough';
import { isPageSeen } from './startNoviceGuide';

interface Measured {
  measureInWindow: (tell: (x: number, y: number, width: number, height: number) => void) => void;
}

/** Points at a part of the page by its name, or at a place of the window, as that of a sheet. */
export type TargetStep = Omit<GuideStep, 'frame' | 'imageInset'> & {
  target?: string;
  /** It reaches behind these parts: what stands above it, and the bar below. */
  between?: readonly [above: string, below: string];
  frame?: GuideStep['frame'];
  /** Where the part is, if the phone doesn't tell. */
  otherwise?: GuideStep['frame'];
  /** Of a part that may be long only so much is pointed at, from its top. */
  mostHeight?: number;
  /** Where the picture stands may depend on where the part is. */
  imageInset?: GuideStep['imageInset'] | ((frame: GuideStep['frame']) => GuideStep['imageInset']);
};

type Frame = GuideStep['frame'];

const betweenFrames = (frame: Frame, above?: Frame, below?: Frame): Frame => {
  const y = Math.max(frame.y, above ? above.y + above.height : 0);
  const end = Math.min(frame.y + frame.height, below?.y ?? G_WIN_HEIGHT);
  return { ...frame, y, height: end - y };
};

/** How long a page or a sheet takes to stand still. */
const STANDS_AFTER_MS = 400;
const TELLS_WITHIN_MS = 300;

/** The parts of a page that a novice guide points at. Views name them; steps for what isn't there are left out. */
export class GuideTargets {
  private readonly views = new Map<string, Measured>();

  readonly mark =
    (name: string) =>
    (view: Measured | null): void => {
      if (view) this.views.set(name, view);
      else this.views.delete(name);
    };

  private frameOf(name = '', otherwise?: Frame): Promise<Frame | undefined> {
    const view = this.views.get(name);
    if (!view) return Promise.resolve(otherwise);
    return new Promise((resolve) => {
      if (otherwise) setTimeout(() => resolve(otherwise), TELLS_WITHIN_MS);
      view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
    });
  }

  /** Settles when the user has gone through all of them, and never where the page was left before they were shown. */
  async show(guide: Guide, steps: readonly TargetStep[]): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, STANDS_AFTER_MS));
    const framed: GuideStep[] = [];
    for (const { target, between = [], frame: place, otherwise, mostHeight = G_WIN_HEIGHT, ...shown } of steps) {
      const { imageInset, ...step } = shown;
      const found = place ?? (await this.frameOf(target, otherwise));
      if (!found) continue;
      const [above, below] = await Promise.all(between.map((name) => this.frameOf(name)));
      const seen = place ?? betweenFrames(found, above, below);
      const frame = { ...seen, height: Math.min(seen.height, mostHeight) };
      const inset = typeof imageInset === 'function' ? imageInset(frame) : imageInset;
      framed.push({ ...step, frame, ...(inset && { imageInset: inset }) });
    }
    if (framed.length === 0 && isPageSeen(guide)) GuideManager.interruptGuide();
    else await showGuideSteps(guide, framed);
  }
}
