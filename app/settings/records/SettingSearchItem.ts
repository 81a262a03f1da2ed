import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** Where a result leads; without a page it names a place in the settings home. */
type SearchJump = Partial<JumpRecord> & { position?: unknown };

/** One page on the way to a setting. */
interface SettingSearchJumpStep {
  jump?: SearchJump;
  /** The page with the smallest level comes first. */
  level: number;
  nextLevel?: number;
  /** The place of the setting on the page. */
  position?: unknown;
}

/** The page of this level, which opens the next ones by itself. A way that leads in a circle ends where it began. */
function findJumpByLevel(level: number | undefined, steps: readonly SettingSearchJumpStep[]): SearchJump | undefined {
  const { jump, position, nextLevel } = steps.find((step) => step.level === level) ?? {};
  if (!jump) return undefined;
  const next = findJumpByLevel(
    nextLevel,
    steps.filter((step) => step.level !== level),
  );
  const params = { ...jump.params, activePosition: position, ...(next && { nextJump: JSON.stringify(next) }) };
  return { ...jump, params };
}

/** A setting that matches what the user searches for. */
export class SettingSearchItem extends Entity {
  name = '';
  iconUrl = '';
  /** Where it lies, as "设置 > 声音". */
  path = '';
  jumps: SettingSearchJumpStep[] = [];

  get jump(): SearchJump | undefined {
    const { jumps } = this;
    if (jumps.length <= 1) return jumps[0]?.jump;
    return findJumpByLevel(Math.min(...jumps.map(({ level }) => level)), jumps);
  }
}
