/** The guide that the host has begun. It goes back to the host unchanged. */
export interface Guide {
  guide: { uid: number | string };
}

export interface GuideStep {
  /** What is highlighted, in points of the window. */
  frame: { x: number; y: number; width: number; height: number };
  /** A picture that the host brings along. */
  imageName: string;
  /** What the user taps to go on. */
  clickPosition: 'image' | 'highLight';
  imagePosition?: 'top' | 'bottom' | 'left';
  /** Where the picture stands on iPhones, if elsewhere. */
  imagePositionIOS?: 'top' | 'bottom';
  imageLayout?: 'wrap';
  imageInset?: { left?: number; right?: number; bottom?: number };
  closePosition?: 'top' | 'bottom' | 'hidden';
  isOval?: boolean;
}

/** The novice guides, which the host draws over the app. */
export interface GuideManagerModule {
  checkGuidePrecondition(guideId: number): Promise<boolean>;
  prepareGuide(guideId: number, points: number): void;
  /** Calls one of the two: a guide is due on this page, or none is. */
  executeNoviceGuide(
    pageCode: string,
    options: Record<string, unknown>,
    onGuide: (guide: Guide) => void,
    onNone: () => void,
  ): void;
  showGuideView(guide: Guide, steps: GuideStep[], onDone: () => void): void;
  showCompleteGuideView(guide: Guide): void;
  interruptGuide(): void;
}
