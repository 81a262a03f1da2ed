const ABOVE_CARD = 100;
const BELOW_CARD = 130;
const LOWEST_PANEL = 220;

/** The card leaves room above and below; its panel begins over the end of the banner. */
export function layOutMapCard(width: number, height: number, bottomInset: number) {
  const card = height - ABOVE_CARD - BELOW_CARD - bottomInset;
  const banner = 0.65 * (width - 60);
  const panel = Math.max(card / 2, LOWEST_PANEL);
  const lowestTop = card - panel - 70;
  return { card, banner, panel, panelTop: lowestTop < banner ? lowestTop : banner - 10 };
}
